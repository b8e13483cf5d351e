/*
 * Turns speaker actions into command objects and passes them to the connection. `run` is the
 * common end, which either sends a command or hands it back. `configure` packs a sub-command and
 * its value into one "ConfigSpeaker" command for `run`, while group changes go through `regroup`,
 * which calls the connection itself and has no unsent form. Nothing here remembers what was sent,
 * so two quick calls with the same current value send the same next value instead of advancing
 * twice.
 */
import { CHANNEL, PLAY_CONTROL } from '@/devices';
import { global } from '@/handles/global';
import type { ApiResult, DeviceCommand, Id } from '@/store/types';
import { connection } from '..';

/**
 * The values travel to the speaker as `configCmd`, so they have to keep their exact spelling. The
 * keys are used only in this module.
 */
const SPEAKER_CONFIG_CMD = {
  GET_PLAY_USB: 'getPlaylistUSB',
  PLAY_USB_DISK: 'playtheUSBDisk',
  PLAY_URL: 'playURL',
  SET_SLAVE_VOLUME: 'setSlaveVolume',
  SET_MATER_CHANNEL: 'setMasterChannel',
  SET_SLAVE_CHANNEL: 'setSlaveChannel',
  RENAME_SPEAKER: 'renameSpeaker',
  JOIN_TO_GROUP: 'joinToGroup',
  UNGROUP: 'unGroup',
  KICKOUT_SLAVE: 'kickoutSlave',
  GET_PLAYBACK_STATE: 'getPlaybackState',
} as const;

/**
 * Lets the compiler tell the two forms apart: a literal `true` gives the plain command, and
 * leaving the argument out gives a promise.
 */
type Outcome<ReturnOnly> = ReturnOnly extends true ? DeviceCommand : Promise<ApiResult>;

function run<ReturnOnly extends boolean = false>(
  devid: Id,
  command: string,
  params: Record<string, unknown>,
  returnOnly?: ReturnOnly,
): Outcome<ReturnOnly> {
  const step: DeviceCommand = { command, params };
  // The cast is needed because TypeScript doesn't narrow `ReturnOnly` from the runtime test of
  // `returnOnly`.
  return (returnOnly ? step : connection.controlDevices(devid, step)) as Outcome<ReturnOnly>;
}

/**
 * `value` differs in shape by sub-command: a number, a string, a list, an object or nothing at
 * all.
 */
const configure = <R extends boolean = false>(
  devid: Id,
  configCmd: string,
  value?: unknown,
  returnOnly?: R,
) => run(devid, 'ConfigSpeaker', { configCmd, value }, returnOnly);

/** Resolves with the hub's report, which shows whether the group was changed. */
const regroup = (devid: Id, configCmd: string, value?: unknown) =>
  connection.controlDevices(
    devid,
    { command: 'ConfigSpeaker', params: { configCmd, value } },
    undefined,
    false,
  );

/**
 * Steps through the channels and wraps after `CHANNEL.right`: "0" gives 1, and "2" gives 3, which
 * is past the end and becomes stereo, 0. Text that isn't a number counts as 0 and gives 1.
 */
function nextChannel(channel: Id): number {
  const next = (Number.parseInt(String(channel), 10) || 0) + 1;
  return next > CHANNEL.right ? CHANNEL.stereo : next;
}

/**
 * Cycles through -1, 0, 1 and 2: "-1" gives 0, and 2 gives 3, which wraps to -1. The caller has to
 * pass a numeric mode.
 */
function nextLoopMode(mode: Id): number {
  const next = Number.parseInt(String(mode), 10) + 1;
  return next > 2 ? -1 : next;
}

/**
 * Commands to the multi-room speakers. Toggles and cycles start from the current value, which the caller passes.
 * With `returnOnly` nothing is sent: the command itself is returned, for the outputs of a scene or rule.
 */
export const speaker = {
  CHANNEL,
  PLAY_CONTROL,

  // `state` is the wanted action, not the current state. Anything other than "play" pauses.
  play: <R extends boolean = false>(devid: Id, state: string, returnOnly?: R) =>
    run(
      devid,
      'PlayController',
      { controller: state === 'play' ? PLAY_CONTROL.resume : PLAY_CONTROL.pause },
      returnOnly,
    ),
  next: <R extends boolean = false>(devid: Id, returnOnly?: R) =>
    run(devid, 'PlayController', { controller: PLAY_CONTROL.next }, returnOnly),
  previous: <R extends boolean = false>(devid: Id, returnOnly?: R) =>
    run(devid, 'PlayController', { controller: PLAY_CONTROL.previous }, returnOnly),
  /** `position` in seconds. */
  seek: (devid: Id, position: number) =>
    run(devid, 'PlayController', { controller: PLAY_CONTROL.seek, value: position }),

  // Only "0" leads to muting. Without a known state it sends "0", so the speaker ends up unmuted.
  mute: <R extends boolean = false>(devid: Id, currentMute?: string, returnOnly?: R) =>
    run(devid, 'Speaker', { mute: currentMute === '0' ? '1' : '0' }, returnOnly),
  changeVolume: <R extends boolean = false>(devid: Id, volume: number, returnOnly?: R) =>
    run(devid, 'Speaker', { volume }, returnOnly),
  /**
   * Sends the channel that follows `channel`. With `returnOnly` it returns `channel` itself, because a scene sets a
   * fixed channel.
   */
  changeChannel: <R extends boolean = false>(devid: Id, channel: Id, returnOnly?: R) =>
    run(
      devid,
      'ChangeChannel',
      { changeChannel: String(returnOnly ? channel : nextChannel(channel)) },
      returnOnly,
    ),
  // Has no `returnOnly`, so it always sends.
  loop: (devid: Id, currentLoopMode: Id) =>
    run(devid, 'LoopMode', { loopMode: nextLoopMode(currentLoopMode) }),

  // Sends the channel as a number, while `changeChannel` sends it as a string.
  changeChannelMaster: (devid: Id, channel: Id) =>
    configure(devid, SPEAKER_CONFIG_CMD.SET_MATER_CHANNEL, nextChannel(channel)),
  // The slave's address goes under `slaveIp` here but under `ip` in the volume command. The
  // `devid` is still the speaker that receives the command.
  changeChannelSlave: (devid: Id, slaveIp: string, channel: Id) =>
    configure(devid, SPEAKER_CONFIG_CMD.SET_SLAVE_CHANNEL, { slaveIp, changeChannel: nextChannel(channel) }),
  changeVolumeSlave: (devid: Id, ip: string, volume: number) =>
    configure(devid, SPEAKER_CONFIG_CMD.SET_SLAVE_VOLUME, { ip, speaker: { volume } }),
  // Shares the volume sub-command, with `mute` in place of `volume`. Unlike `mute`, an unknown
  // state leads to muting, because only "1" gives "0".
  muteSlave: (devid: Id, ip: string, currentMute?: string) =>
    configure(devid, SPEAKER_CONFIG_CMD.SET_SLAVE_VOLUME, {
      ip,
      speaker: { mute: currentMute === '1' ? '0' : '1' },
    }),
  rename: (devid: Id, name: string) => configure(devid, SPEAKER_CONFIG_CMD.RENAME_SPEAKER, name),

  getPlayListUSB: (devid: Id) => configure(devid, SPEAKER_CONFIG_CMD.GET_PLAY_USB),
  /** `track`: position in the USB playlist, starting at 1. */
  playUsbDisk: <R extends boolean = false>(devid: Id, track: number, returnOnly?: R) =>
    configure(devid, SPEAKER_CONFIG_CMD.PLAY_USB_DISK, track, returnOnly),
  // The address is wrapped in an object, whereas `playUsbDisk` sends the bare track number.
  playUrl: <R extends boolean = false>(devid: Id, url: string, returnOnly?: R) =>
    configure(devid, SPEAKER_CONFIG_CMD.PLAY_URL, { url }, returnOnly),
  getPlaybackState: (devid: Id) => configure(devid, SPEAKER_CONFIG_CMD.GET_PLAYBACK_STATE),

  /** `masterId` and `listSlave` are the speakers' `hash` values, not their ids. */
  joinGroup: (devid: Id, masterId: string, listSlave: string[]) =>
    regroup(devid, SPEAKER_CONFIG_CMD.JOIN_TO_GROUP, { masterId, listSlave }),
  // Goes through `configure`, so unlike `joinGroup` and `unGroup` it doesn't ask the connection
  // for the hub's report.
  kichOutSlave: (devid: Id, slaveIps: string[]) =>
    configure(devid, SPEAKER_CONFIG_CMD.KICKOUT_SLAVE, slaveIps),
  unGroup: (devid: Id) => regroup(devid, SPEAKER_CONFIG_CMD.UNGROUP),

  // The music lists are fetched by `mac` or `url` through the connection's own methods, not with a
  // device command.
  getListMusicFromHC: (mac: string) => connection.speakerGetListMusicFromHC(mac),
  getDetailMusicFromHC: (url: string) => connection.speakerGetDetailMusicFromHC(url),
};

// Runs on import, so code that reads `global.speaker` depends on this module having been loaded.
global.speaker = speaker;
