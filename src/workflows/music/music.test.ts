import { ok } from '@tests/peers/peer';
import { setUpPhoneWithCloud } from '@tests/peers/runningApp';
import { sampleDevice } from '@tests/peers/sampleHome';
import { waitUntil } from '@tests/peers/waitUntil';
import { selectHome } from '@/store/actions/homeActions';
import {
  getDetailMusicInfoPlaying,
  getListMusicFromHC,
  getListMusicUSB,
  selectSpeaker,
} from '@/store/actions/speakerActions';
import type { DeviceRecord } from '@/store/types';

const CONTROL = '/home-control/push-control-to-thing';
const DETAILS = '/hc-music/get-detail-music-file';

const phone = setUpPhoneWithCloud();

test('requests the USB playlist of the selected speaker', async () => {
  const app = await phone.signIn();
  app.dispatch(getListMusicUSB());
  expect(app.state().speakers.listMusicUSB).toEqual({ loading: false, data: [] });
  expect(phone.cloud.sentTo(CONTROL)).toEqual([]);

  app.dispatch(selectSpeaker(sampleDevice.speaker));
  const { payload } = await waitUntil(() => phone.cloud.sentTo(CONTROL)[0]);
  expect(payload.objects[0]).toMatchObject({
    data: [sampleDevice.speaker],
    execution: { command: 'ConfigSpeaker', params: { configCmd: 'getPlaylistUSB' } },
  });
});

test('a hub’s music list stays when the next request for it fails', async () => {
  const app = await phone.signIn();
  const music = () => app.state().speakers.listMusicFromHC;
  phone.cloud.answer('/hc-music/get-list-music-info', ({ query }) => ok([`Song of ${query.mac}`]), 1);
  app.dispatch(getListMusicFromHC('A'));
  await waitUntil(() => music().data.length);
  app.dispatch(getListMusicFromHC('A'));
  expect(music().loading).toBe(true);
  await waitUntil(() => !music().loading);
  expect(music().data).toEqual([{ mac: 'A', music_info: ['Song of A'] }]);
});

test('the details of a speaker’s track are requested only once', async () => {
  const app = await phone.signIn();
  const play = async (uri: string, hash: string) => {
    app.dispatch(getDetailMusicInfoPlaying(uri, { hash } as DeviceRecord));
    await phone.cloud.settle();
  };
  phone.cloud.answer(DETAILS, ok('nothing'), 1);
  await play('http://song', 'A');
  expect(app.state().speakers.infoMusicPlay).toEqual({});

  phone.cloud.answer(DETAILS, ok({ title: 'Song' }));
  await play('http://song', 'A');
  await play('http://song', 'A');
  await play('http://song', 'B');
  const details = { uri: 'http://song', musicInfo: { title: 'Song' } };
  expect(app.state().speakers.infoMusicPlay).toEqual({ A: details, B: details });
  expect(phone.cloud.sentTo(DETAILS)).toHaveLength(3);
});

test('looks up the tracks of several speakers in parallel', async () => {
  const app = await phone.signIn();
  const play = (uri: string, hash: string) =>
    app.dispatch(getDetailMusicInfoPlaying(uri, { hash } as DeviceRecord));
  const release = phone.cloud.hold(DETAILS, ok({ title: 'Late' }));
  play('http://old', 'A');
  play('http://song', 'B');
  await waitUntil(() => phone.cloud.sentTo(DETAILS).length === 2);
  play('http://song', 'B');
  play('http://new', 'A');
  release();
  phone.cloud.answer(DETAILS, ok({ title: 'Song' }));
  const titles = () =>
    Object.entries(app.state().speakers.infoMusicPlay).map(([hash, { uri }]) => `${hash} ${uri}`);
  await waitUntil(() => titles().length === 2);
  await phone.cloud.settle();
  expect(titles().sort()).toEqual(['A http://new', 'B http://song']);
  expect(phone.cloud.sentTo(DETAILS)).toHaveLength(3);
});

test('a hub’s music list that arrives late doesn’t appear in the next home', async () => {
  const app = await phone.signIn();
  const release = phone.cloud.hold('/hc-music/get-list-music-info', ok(['Song']));
  app.dispatch(getListMusicFromHC('A'));
  await waitUntil(() => phone.cloud.requests.some(({ path }) => path === '/hc-music/get-list-music-info'));
  app.dispatch(selectHome(app.state().listHome[0]));
  release();
  await phone.cloud.settle();
  expect(app.state().speakers.listMusicFromHC.data).toEqual([]);
});
