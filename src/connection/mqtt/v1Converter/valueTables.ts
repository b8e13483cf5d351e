/** Modes of air conditioners: the app's `temperatureSetting` and the hub's `sysmod`. */
export const AIR_MODES = new Map([
  [0, 1],
  [1, 7],
  [2, 4],
  [3, 3],
  [4, 8],
]);

/** Gestures of the scene switch for which the app and the hub use different numbers: the app's, then the hub's. */
export const GESTURES = new Map([
  [1, 3],
  [2, 4],
  [3, 5],
  [4, 6],
  [5, 7],
  [6, 8],
  [7, 1],
  [8, 9],
  [9, 2],
]);

export const invertMap = <A, B>(table: Map<A, B>): Map<B, A> =>
  new Map([...table].map(([ours, theirs]) => [theirs, ours]));

interface SpeakerAct {
  trait: string;
  /** The app's parameter, for example `controller`. It contains `keyword` or, without a keyword, the hub's `info`. */
  field: string;
  keyword?: string;
  /** Whether the app has a second parameter, `value`, which contains the hub's `info`. */
  hasValue?: boolean;
  /** Whether the app only sends this command. Speakers never report it. */
  isSendOnly?: boolean;
}

const config = (keyword: string, more?: Partial<SpeakerAct>): SpeakerAct => ({
  trait: 'ConfigSpeaker',
  field: 'configCmd',
  keyword,
  ...more,
});
const player = (keyword: string, more?: Partial<SpeakerAct>): SpeakerAct => ({
  trait: 'PlayController',
  field: 'controller',
  keyword,
  ...more,
});
const SEND_ONLY = { hasValue: true, isSendOnly: true };

/** Commands and reports of speakers, by the hub's number for them. */
export const SPEAKER_ACTS = new Map<number, SpeakerAct>([
  [1, config('getPlaylistUSB')],
  [2, config('playtheUSBDisk', { hasValue: true })],
  [3, config('getSpeakerInformation')],
  [4, { trait: 'Speaker', field: 'volume' }],
  [5, { trait: 'Speaker', field: 'mute' }],
  [6, { trait: 'LoopMode', field: 'loopMode' }],
  [13, player('pause')],
  [14, player('resume')],
  [15, config('getPlaybackState')],
  [16, player('previous')],
  [17, player('next')],
  [18, { trait: 'ChangeChannel', field: 'changeChannel' }],
  [19, player('seek', { hasValue: true })],
  [20, config('renameSpeaker', SEND_ONLY)],
  [21, config('joinToGroup', SEND_ONLY)],
  [22, config('kickoutSlave', SEND_ONLY)],
  [23, config('setSlaveVolume', SEND_ONLY)],
]);
