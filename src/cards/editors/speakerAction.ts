import { speaker } from '@/connection/commands/speaker';
import { getOptionPlayFromExcution, getTypePlayFromExecution, type PlayOptions } from '@/devices';
import type { DeviceCommand, Execution, Id } from '@/store/types';
import { deviceStrings } from '@/strings';

export interface SpeakerAction extends PlayOptions {
  /** Index in `deviceStrings.deviceSpeaker`, counted from 1; 0 if nothing is chosen yet. */
  type: number;
}

export const PLAY_ACTION = 1;
const PAUSE = 2;
const NEXT = 3;

export function parseSpeakerAction(execution?: Execution | ''): SpeakerAction {
  const commands = execution ? [execution].flat() : [];
  return {
    type: commands.length > 0 ? getTypePlayFromExecution(commands) : 0,
    ...getOptionPlayFromExcution(commands),
  };
}

/** Returns the commands that carry out a speaker's action. */
export function buildSpeakerCommands(devid: Id, action: SpeakerAction): DeviceCommand[] {
  if (action.type === PAUSE) return [speaker.play(devid, 'pause', true)];
  if (action.type !== PLAY_ACTION) {
    return [action.type === NEXT ? speaker.next(devid, true) : speaker.previous(devid, true)];
  }
  const { volume, volumeValue, channel, channelValue, music, musicValue } = action;
  const commands = [
    volume && speaker.changeVolume(devid, volumeValue, true),
    channel && speaker.changeChannel(devid, channelValue, true),
    music &&
      (typeof musicValue === 'object'
        ? speaker.playUrl(devid, musicValue.url, true)
        : speaker.playUsbDisk(devid, musicValue, true)),
  ].filter((command) => !!command);
  return commands.length > 0 ? commands : [speaker.play(devid, 'play', true)];
}

export const getSpeakerActionTitle = ({ type }: SpeakerAction): string | undefined =>
  deviceStrings.deviceSpeaker[type - 1];
