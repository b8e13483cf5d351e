import type { CameraRecord } from '@/store/types';
import { getUrl } from './cameraUrl';

const camera = (fields: Partial<CameraRecord>): CameraRecord => ({
  camid: 1,
  type: '1',
  user: ' an na ',
  pass: 'se cret ',
  ip: '10.0.0.5',
  port: '554',
  dns: 'home.example',
  port2: '8554',
  channel: '2',
  main: '1',
  ...fields,
});
const inside = 'rtsp://anna:secret@10.0.0.5:554';
const outside = 'rtsp://anna:secret@home.example:8554';

test.each<[string, Partial<CameraRecord>, 'remote' | undefined, string]>([
  ['a Dahua camera', {}, undefined, `${inside}/cam/realmonitor?channel=2&subtype=1`],
  ['a Dahua camera from outside the home', {}, 'remote', `${outside}/cam/realmonitor?channel=2&subtype=1`],
  [
    'a Dahua camera without a local address',
    { ip: ' ' },
    undefined,
    `${outside}/cam/realmonitor?channel=2&subtype=1`,
  ],
  [
    'a camera whose password contains reserved characters',
    { type: '2', channel: '', pass: 'a@b:/#?%%40' },
    undefined,
    'rtsp://anna:a%40b%3A%2F%23%3F%25%40@10.0.0.5:554',
  ],
  [
    'a camera whose password contains characters that older iPhones refuse',
    { type: '2', channel: '', pass: 'mật^"😀\ud83d' },
    undefined,
    'rtsp://anna:m%E1%BA%ADt%5E%22%F0%9F%98%80\ud83d@10.0.0.5:554',
  ],
  ['a camera whose port ends with a dot', { type: '2', channel: '', port: '554.' }, undefined, inside],
  ['a Hikvision camera', { type: '2' }, undefined, `${inside}/Streaming/Channels/202`],
  [
    'the main stream of a Hikvision camera',
    { type: '2', main: undefined },
    undefined,
    `${inside}/Streaming/Channels/201`,
  ],
  ['a Hikvision camera without a channel', { type: '2', channel: '' }, undefined, inside],
  [
    'any other camera',
    { type: '3', string: '/live' },
    undefined,
    'rtsp://10.0.0.5:554/user=anna&password=secret/live',
  ],
])('builds the live URL of %s', (_, fields, addressType, address) => {
  expect(getUrl(camera(fields), undefined, addressType)).toBe(address);
});

test('the URL of a recording covers the time from the chosen minute until now', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 6, 18, 30) });
  const start = { date: { year: 2024, month: 3, day: 5 }, time: { hour: 7, minute: 9 } };
  expect(getUrl(camera({}), start)).toBe(
    `${inside}/cam/playback?channel=2&starttime=2024_03_05_07_09_00&endtime=2024_03_06_18_30_00`,
  );
  expect(getUrl(camera({ type: '2' }), start)).toBe(
    `${inside}/Streaming/tracks/202?starttime=20240305t070900z&endtime=20240306t183000z`,
  );
  expect(getUrl(camera({ type: '0' }), start)).toBe(getUrl(camera({ type: '0' })));
  expect(getUrl(undefined, start)).toBe('');
  jest.useRealTimers();
});
