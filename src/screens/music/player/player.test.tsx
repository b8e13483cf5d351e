import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { pressVolumeKey } from '@tests/mocks/volumeKeys';
import { withStore } from '@tests/withStore';
import { legacy_createStore as createStore } from 'redux';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { getDetailMusicInfoPlayingSuccess, selectSpeaker } from '@/store/actions/speakerActions';
import { statusDevicesAct } from '@/store/actions/statusActions';
import { rootReducer } from '@/store/rootState';
import type { DeviceRecord, States } from '@/store/types';
import * as nowPlaying from '../useNowPlaying';
import { SpeakerPanel } from './SpeakerPanel';

const control = jest.spyOn(connection, 'controlDevices');
const getSentCommands = () => control.mock.calls.map(([, step]) => step);
const toasts: string[] = [];
overlays.toast = { show: (text) => void toasts.push(text) };

const track = (Title: string, curpos: number) => ({ Title, Artist: 'Somebody', curpos, totlen: 180_000 });
const createPlayback = (musicInfo: object, status = 'play') => ({
  PlayController: { value: { status, musicInfo } },
});

/** Opens the player of a speaker that has reported these states. */
function openPlayer(states: States) {
  jest.useFakeTimers();
  control.mockReset().mockResolvedValue({ success: true, statusCode: 200 });
  toasts.length = 0;
  const store = createStore(rootReducer);
  store.dispatch({
    type: 'config-devices',
    cmd: 'sync',
    payload: [{ devid: 'A', type: 'SPEAKER', name: 'Radio', hash: 'a' }],
  });
  const report = (changed: States, isOffline = false) =>
    act(() => void store.dispatch(statusDevicesAct([{ devid: 'A', states: changed, isOffline }])));
  report(states);
  store.dispatch(selectSpeaker('A'));
  render(<SpeakerPanel />, withStore(store));
  return { report, store };
}

const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const open = async () => {
  fireEvent.press(screen.getByLabelText(/^Open the player/));
  await wait(2000);
};

test('the track position advances without re-rendering the rest of the player', async () => {
  const { report } = openPlayer(createPlayback(track('One', 10_000)));
  await open();
  expect(getSentCommands()).toEqual([
    { command: 'ConfigSpeaker', params: { configCmd: 'getPlaybackState' } },
  ]);
  report(createPlayback(track('One', 61_000)));
  const renderSpy = jest.spyOn(nowPlaying, 'useNowPlaying');
  await wait(3000);
  expect(screen.getByText('01:04')).toBeTruthy();
  expect(renderSpy).not.toHaveBeenCalled();

  report({ ...createPlayback(track('One', 61_000)), Speaker: { volume: 20 } });
  await wait(1000);
  expect(screen.getByText('01:05')).toBeTruthy();
  report(createPlayback(track('Two', 61_000)));
  expect(screen.getByText('01:01')).toBeTruthy();
  report(createPlayback(track('Two', 70_000), 'pause'));
  await wait(5000);
  expect(screen.getByText('01:10')).toBeTruthy();
});

test('a song without a title is shown as "Unknown"', () => {
  const { report, store } = openPlayer({});
  const song = (number: number) => `http://10.0.0.9:8080/${number}.mp3`;
  act(() => {
    store.dispatch({ type: 'config-hcs', cmd: 'sync', payload: [{ mac: 'M', ip: '10.0.0.9' }] });
    const speaker = { devid: 'A', hash: 'a' } as DeviceRecord;
    store.dispatch(
      getDetailMusicInfoPlayingSuccess({ uri: song(1), musicInfo: { title: 'First' } }, speaker),
    );
  });
  report(createPlayback({ uri: song(1) }));
  expect(screen.getByLabelText('Open the player, First, Radio')).toBeTruthy();
  report(createPlayback({ uri: song(2) }));
  expect(screen.getByLabelText('Open the player, Unknown, Radio')).toBeTruthy();
});

test.each([
  [50, ['UP'], 56],
  [50, ['UP', 'UP', 'UP', 'DOWN'], 44],
  [97, ['UP'], 100],
  [3, ['DOWN'], 0],
  [undefined, ['UP'], 6],
] as const)(
  'from volume %s, pressing the volume keys %j sets the volume to %s',
  async (volume, keys, expected) => {
    const { report } = openPlayer({ Speaker: { volume } });
    for (const key of keys) {
      await wait(400);
      pressVolumeKey(key);
    }
    await wait(499);
    expect(getSentCommands()).toEqual([]);
    await wait(1);
    expect(getSentCommands()).toEqual([{ command: 'Speaker', params: { volume: expected } }]);
    expect(toasts).toEqual([`Volume changed to ${expected}`]);

    report({ Speaker: { volume } }, true);
    expect(screen.queryByLabelText(/^Open the player/)).toBeNull();
    pressVolumeKey('UP');
    await wait(1000);
    expect(getSentCommands()).toHaveLength(1);
  },
);

test.each([
  [undefined, 'Repeat one', 2],
  [0, 'Repeat all', 1],
  ['1', 'Repeat one', 2],
  [2, 'Shuffle', -1],
  [-1, 'Repeat all', 0],
])('in loop mode %s, pressing "%s" selects loop mode %s', async (loopMode, name, next) => {
  openPlayer({ LoopMode: { loopMode } });
  await open();
  fireEvent.press(screen.getByLabelText(name));
  expect(getSentCommands().at(-1)).toEqual({ command: 'LoopMode', params: { loopMode: next } });
});
