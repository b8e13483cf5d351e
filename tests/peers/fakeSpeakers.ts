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
  at?: number;
}

const trackOf = (index: number): PlayingTrack => {
  const { Title, Artist } = usbTracks[(index + usbTracks.length) % usbTracks.length];
  return { Title, Artist, curpos: 0, totlen: TRACK_MS };
};

/** Updates the position of the track to the current time. */
const upToNow = (playback: Playback): Playback => {
  const { status, musicInfo, at = Date.now() } = playback;
  if (!musicInfo) return playback;
  const passed = status === 'play' ? Date.now() - at : 0;
  return { status, musicInfo: { ...musicInfo, curpos: Number(musicInfo.curpos) + passed }, at: Date.now() };
};

const play = (musicInfo: PlayingTrack): Playback => ({ status: 'play', musicInfo, at: Date.now() });

function controlled(playback: Playback, { controller, value }: DeviceCommand['params']): Playback {
  const now = upToNow(playback);
  const index = usbTracks.findIndex(({ Title }) => Title === now.musicInfo?.Title);
  switch (controller) {
    case 'pause':
      return { ...now, status: 'pause' };
    case 'next':
      return play(trackOf(index + 1));
    case 'previous':
      return play(trackOf(index - 1));
    case 'seek':
      return { ...now, musicInfo: { ...now.musicInfo, curpos: Number(value) * 1000 } };
    default:
      return { ...now, status: 'play' };
  }
}

/** Ends the current track, so that the speaker starts the next one. */
export function endTrack(home: FakeHome, devid: string): void {
  home.obey(devid, { command: 'PlayController', params: { controller: 'next' } });
}

/** Returns the states that a speaker reports after a command. Returns undefined for other devices. */
export function speakerStates(home: FakeHome, devid: unknown, step: DeviceCommand): States | undefined {
  const device = home.config.devices.find((one) => one.devid === devid);
  if (device?.type !== 'SPEAKER') return undefined;
  const { command, params } = step;
  const states = home.states.get(device.devid) ?? {};
  const playback = (states.PlayController?.value ?? { status: 'pause' }) as Playback;
  if (command === 'PlayController') return { PlayController: { value: controlled(playback, params) } };
  if (command !== 'ConfigSpeaker') return { [command]: { ...states[command], ...params } };

  const { configCmd, value } = params as { configCmd: string; value: unknown };
  configure[configCmd]?.(home, device, value);
  const answer = { ConfigSpeaker: { configCmd, value } };
  switch (configCmd) {
    case 'getPlaylistUSB':
      return { ConfigSpeaker: { configCmd, value: { infolist: usbTracks } } };
    case 'playtheUSBDisk':
      return { ...answer, PlayController: { value: play(trackOf(Number(value) - 1)) } };
    case 'playURL': {
      const { url } = value as { url: string };
      return { ...answer, PlayController: { value: play({ uri: url, curpos: 0, totlen: TRACK_MS }) } };
    }
    case 'getPlaybackState':
      return { ...answer, PlayController: { value: upToNow(playback) } };
    default:
      return answer;
  }
}

/** Commands that change the records of speakers, not their states. */
// biome-ignore lint/suspicious/noExplicitAny: each command carries a value of its own
const configure: Record<string, (home: FakeHome, speaker: DeviceRecord, value: any) => void> = {
  renameSpeaker: (home, { devid }, name) => home.edit('devices', [{ devid, name }]),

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
    home.edit('devices', [
      withSlaves(master, [...slavesOf(master), ...slaves]),
      ...joining.map(({ devid, attr }) => ({ devid, attr: { ...attr, isSlave: true } })),
    ]);
  },
  kickoutSlave: (home, speaker, ips: string[]) => release(home, speaker, ({ ip }) => ips.includes(ip)),
  unGroup: (home, speaker) => release(home, speaker, () => true),
  setSlaveVolume(home, speaker, { ip, speaker: change }) {
    const slaves = slavesOf(speaker).map((slave) => (slave.ip === ip ? { ...slave, ...change } : slave));
    home.edit('devices', [withSlaves(speaker, slaves)]);
  },
};

const slavesOf = ({ attr }: DeviceRecord) => attr?.slaveList?.slave_list ?? [];

const withSlaves = ({ devid, attr }: DeviceRecord, slave_list: SlaveSpeaker[]) => ({
  devid,
  attr: { ...attr, slaveList: { slave_list } },
});

function release(home: FakeHome, master: DeviceRecord, leaves: (slave: SlaveSpeaker) => boolean): void {
  const free = slavesOf(master)
    .filter(leaves)
    .map(({ hash }) => hash);
  home.edit('devices', [
    withSlaves(
      master,
      slavesOf(master).filter((slave) => !leaves(slave)),
    ),
    ...home.config.devices
      .filter(({ hash }) => free.includes(hash))
      .map(({ devid, attr }) => ({ devid, attr: { ...attr, isSlave: false } })),
  ]);
}
