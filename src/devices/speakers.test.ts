import { checkDetailPlayMusicInHC, getChannel, getMasterSlave } from './speakers';

test.each([
  ['alone', undefined, { isMaster: false, isSlave: false, inGroup: false }],
  ['left by all others', { slaveList: { slave_list: [] } }, { isMaster: false, inGroup: false }],
  [
    'that others follow',
    { slaveList: { slave_list: [{ ip: '10.0.0.6' }] } },
    { isMaster: true, inGroup: true },
  ],
  ['that follows another', { isSlave: true }, { isMaster: false, isSlave: true, inGroup: true }],
])('a speaker %s', (_case, attr, place) => expect(getMasterSlave({ attr })).toMatchObject(place));

test('a speaker plays on both sides until it tells another channel', () => {
  const states = { ChangeChannel: { changeChannel: '2' } };
  expect([getChannel(), getChannel({ states })]).toEqual(['0', '2']);
});

test('a song of a hub is known by its address, which the speaker spells in bytes', () => {
  const songs = [{}, { url: '/a.mp3' }, { url: '/đêm.mp3' }];
  const playing = (uri?: string) => checkDetailPlayMusicInHC({ uri }, songs);
  expect(playing('2FC491C3AA6D2E6D7033')).toBe(songs[2]);
  expect([playing('http://a.mp3'), playing()]).toEqual([undefined, false]);
});
