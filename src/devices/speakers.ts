import type { DeviceCommand, States } from '@/store/types';

/** A track on the memory card or stick of a speaker. */
export interface UsbTrack {
  Title?: string;
  filename?: string;
}

/** Known only while the speaker's last answer was its list of tracks. */
export function getListMusicUSB(speaker?: { states?: States }): (UsbTrack | null)[] {
  const { configCmd, value } = speaker?.states?.ConfigSpeaker ?? {};
  const tracks = (value as { infolist?: unknown } | undefined)?.infolist;
  return configCmd === 'getPlaylistUSB' && Array.isArray(tracks) ? tracks : [];
}

const PLAY_TYPES = ['resume', 'pause', 'next', 'previous'];

/** 1 plays, 2 pauses, 3 goes on to the next track and 4 back to the one before. */
export function getTypePlayFromExecution(steps: readonly DeviceCommand[] = []): number {
  const types = steps.map(({ command, params }) =>
    command === 'PlayController' ? PLAY_TYPES.indexOf(String(params?.controller)) + 1 : 0,
  );
  return types.findLast(Boolean) ?? 1;
}

/** What a speaker plays besides: a track's number from 1, or a hub's song. */
export type ChosenMusic = number | { url: string };

export interface PlayOptions {
  music: boolean;
  volume: boolean;
  channel: boolean;
  volumeValue: number;
  channelValue: number | string;
  musicValue: ChosenMusic;
}

/** How a speaker's action plays. An action that does something else has the options of a new one. */
export function getOptionPlayFromExcution(steps: readonly DeviceCommand[] = []): PlayOptions {
  const options: PlayOptions = {
    music: false,
    volume: false,
    channel: false,
    volumeValue: 50,
    channelValue: 0,
    musicValue: 1,
  };
  if (getTypePlayFromExecution(steps) !== 1) return options;
  for (const { command, params } of steps) {
    if (command === 'ChangeChannel')
      Object.assign(options, { channel: true, channelValue: params.changeChannel });
    if (command === 'Speaker') Object.assign(options, { volume: true, volumeValue: params.volume });
    if (command === 'ConfigSpeaker') Object.assign(options, { music: true, musicValue: params.value });
  }
  return options;
}
