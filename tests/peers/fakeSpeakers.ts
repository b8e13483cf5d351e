/*
 * Simulates speakers by turning each command into the states that the speaker reports, while
 * grouping and renaming edit the device records of the home instead. Playback lives in the
 * `PlayController` state and is read back from there for each command. No timer advances a track:
 * its position is worked out from the time passed since `updatedAt` whenever a command needs it. A
 * track therefore doesn't end by itself, and tests call `endTrack` for that.
 */
import type { PlayingTrack } from '@/devices';
import type { DeviceCommand, DeviceRecord, SlaveSpeaker, States } from '@/store/types';
import type { FakeHome } from './fakeHome';

const TRACK_MS = 180_000;

/** Tracks on the USB stick of each speaker. */
const usbTracks = ['First song', 'Second song', 'Third song'].map((Title, index) => ({
  Title,
  Artist: index === 0 ? 'The Samples' : '',
  filename: `/mnt/usb/${Title}.mp3`,
}));

interface Playback {
  status: string;
  musicInfo?: PlayingTrack;
  /** Time at which the track was at `curpos`. */
  updatedAt?: number;
}

const createTrack = (index: number): PlayingTrack => {
  // Adding the length before the modulo wraps both ends: index -1 gives (-1 + 3) % 3 = 2, the
  // third song, and index 3 gives 0, the first.
  const { Title, Artist } = usbTracks[(index + usbTracks.length) % usbTracks.length];
  return { Title, Artist, curpos: 0, totlen: TRACK_MS };
};

/** Returns the playback with the position that the track has reached by now. */
const updatePosition = (playback: Playback): Playback => {
  const { status, musicInfo, updatedAt = Date.now() } = playback;
  if (!musicInfo) return playback;
  // Only a playing track advances: with `curpos` 10000 and an update 5 seconds ago, the result is
  // 15000, while a paused one stays at 10000. The position isn't capped at `totlen`.
  const elapsedMs = status === 'play' ? Date.now() - updatedAt : 0;
  return {
    status,
    musicInfo: { ...musicInfo, curpos: Number(musicInfo.curpos) + elapsedMs },
    updatedAt: Date.now(),
  };
};

const startPlayback = (musicInfo: PlayingTrack): Playback => ({
  status: 'play',
  musicInfo,
  updatedAt: Date.now(),
});

function applyControl(playback: Playback, { controller, value }: DeviceCommand['params']): Playback {
  // Must run before the status changes. On pause it adds the time played so far, and on resume it
  // moves `updatedAt` to now, so that the paused time isn't counted as played.
  const current = updatePosition(playback);
  // This is -1 without a track or for one from a URL, which has no title, so `next` then starts
  // the first USB song.
  const index = usbTracks.findIndex(({ Title }) => Title === current.musicInfo?.Title);
  switch (controller) {
    case 'pause':
      return { ...current, status: 'pause' };
    case 'next':
      return startPlayback(createTrack(index + 1));
    case 'previous':
      return startPlayback(createTrack(index - 1));
    case 'seek':
      // The command gives seconds but `curpos` is in milliseconds: 30 becomes 30000.
      return { ...current, musicInfo: { ...current.musicInfo, curpos: Number(value) * 1000 } };
    default:
      return { ...current, status: 'play' };
  }
}

/** Ends the current track, so that the speaker starts the next one. */
export function endTrack(home: FakeHome, devid: string): void {
  home.execute(devid, { command: 'PlayController', params: { controller: 'next' } });
}

/** Returns the states that a speaker reports after a command. Returns undefined for other devices. */
export function handleSpeakerCommand(
  home: FakeHome,
  devid: unknown,
  step: DeviceCommand,
): States | undefined {
  const device = home.config.devices.find((one) => one.devid === devid);
  if (device?.type !== 'SPEAKER') return undefined;
  const { command, params } = step;
  const states = home.states.get(device.devid) ?? {};
  // A speaker that hasn't played anything yet counts as paused, without a track.
  const playback = (states.PlayController?.value ?? { status: 'pause' }) as Playback;
  if (command === 'PlayController') return { PlayController: { value: applyControl(playback, params) } };
  if (command !== 'ConfigSpeaker') return { [command]: { ...states[command], ...params } };

  const { configCmd, value } = params as { configCmd: string; value: unknown };
  // Commands without a handler, such as the playback ones below, skip this step. `device` still
  // refers to the record found before the edit.
  configHandlers[configCmd]?.(home, device, value);
  const configState = { ConfigSpeaker: { configCmd, value } };
  switch (configCmd) {
    case 'getPlaylistUSB':
      return { ConfigSpeaker: { configCmd, value: { infolist: usbTracks } } };
    case 'playtheUSBDisk':
      // Songs are numbered from 1 in the command, so value 1 plays index 0.
      return { ...configState, PlayController: { value: startPlayback(createTrack(Number(value) - 1)) } };
    case 'playURL': {
      const { url } = value as { url: string };
      return {
        ...configState,
        PlayController: { value: startPlayback({ uri: url, curpos: 0, totlen: TRACK_MS }) },
      };
    }
    case 'getPlaybackState':
      return { ...configState, PlayController: { value: updatePosition(playback) } };
    default:
      return configState;
  }
}

/** Commands that change the records of speakers, not their states. */
// biome-ignore lint/suspicious/noExplicitAny: each command carries a value of its own
const configHandlers: Record<string, (home: FakeHome, speaker: DeviceRecord, value: any) => void> = {
  renameSpeaker: (home, { devid }, name) => home.edit('devices', [{ devid, name }]),

  // The master is looked up by `masterId`, not taken from the speaker that got the command.
  // Without a known master nothing changes.
  joinToGroup(home, _speaker, { masterId, listSlave }) {
    const master = home.config.devices.find(({ hash }) => hash === masterId);
    const joining = home.config.devices.filter(({ hash }) => listSlave.includes(hash));
    if (!master) return;
    const slaves = joining.map(
      ({ hash, name }, index): SlaveSpeaker => ({
        hash,
        name,
        ip: `10.0.0.${index + 1}`,
        volume: 20,
        mute: 0,
      }),
    );
    // One edit updates both sides of the group: the master's list, which keeps its earlier slaves,
    // and the `isSlave` flag of each speaker that joins.
    home.edit('devices', [
      withSlaves(master, [...getSlaves(master), ...slaves]),
      ...joining.map(({ devid, attr }) => ({ devid, attr: { ...attr, isSlave: true } })),
    ]);
  },
  kickoutSlave: (home, speaker, ips: string[]) => ungroupSlaves(home, speaker, ({ ip }) => ips.includes(ip)),
  unGroup: (home, speaker) => ungroupSlaves(home, speaker, () => true),
  // `change` may hold just some fields, such as the volume; the slave keeps the others.
  setSlaveVolume(home, speaker, { ip, speaker: change }) {
    const slaves = getSlaves(speaker).map((slave) => (slave.ip === ip ? { ...slave, ...change } : slave));
    home.edit('devices', [withSlaves(speaker, slaves)]);
  },
};

const getSlaves = ({ attr }: DeviceRecord) => attr?.slaveList?.slave_list ?? [];

/**
 * Builds an edit that carries over the other attributes of the speaker and swaps only its slave
 * list.
 */
const withSlaves = ({ devid, attr }: DeviceRecord, slave_list: SlaveSpeaker[]) => ({
  devid,
  attr: { ...attr, slaveList: { slave_list } },
});

function ungroupSlaves(
  home: FakeHome,
  master: DeviceRecord,
  isReleased: (slave: SlaveSpeaker) => boolean,
): void {
  const releasedHashes = getSlaves(master)
    .filter(isReleased)
    .map(({ hash }) => hash);
  home.edit('devices', [
    withSlaves(
      master,
      getSlaves(master).filter((slave) => !isReleased(slave)),
    ),
    ...home.config.devices
      .filter(({ hash }) => releasedHashes.includes(hash))
      .map(({ devid, attr }) => ({ devid, attr: { ...attr, isSlave: false } })),
  ]);
}
