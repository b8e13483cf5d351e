import { checkDetailPlayMusicInHC, getChannel, getMasterSlave } from './speakers';

test.each([
  [
    'without a group is neither master nor slave',
    undefined,
    { isMaster: false, isSlave: false, inGroup: false },
  ],
  [
    'whose group has no other speakers is neither master nor slave',
    { slaveList: { slave_list: [] } },
    { isMaster: false, inGroup: false },
  ],
  [
    'that others follow is the master of its group',
    { slaveList: { slave_list: [{ ip: '10.0.0.6' }] } },
    { isMaster: true, inGroup: true },
  ],
  [
    'that follows another is a slave in its group',
    { isSlave: true },
    { isMaster: false, isSlave: true, inGroup: true },
  ],
])('a speaker %s', (_case, attr, roles) => expect(getMasterSlave({ attr })).toMatchObject(roles));

test('the channel is stereo until the speaker reports another one', () => {
  const states = { ChangeChannel: { changeChannel: '2' } };
  expect([getChannel(), getChannel({ states })]).toEqual(['0', '2']);
});

test("finds a hub's song by the hexadecimal URL that the speaker reports", () => {
  const songs = [{}, { url: '/a.mp3' }, { url: '/đêm.mp3' }];
  const playing = (uri?: string) => checkDetailPlayMusicInHC({ uri }, songs);
  expect(playing('2FC491C3AA6D2E6D7033')).toBe(songs[2]);
  expect([playing('http://a.mp3'), playing()]).toEqual([undefined, false]);
});
