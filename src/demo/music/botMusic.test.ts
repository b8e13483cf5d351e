/*
 * Sends requests to the music paths of a BotServer and checks the responses. Each test starts with
 * an empty AsyncStorage and a new server, so no playlist carries over from one test to the next.
 * The last test replaces the server halfway, to see what the first one has stored.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { API_TYPES } from '@/store/protocol/endpoints';
import type { ApiResult } from '@/store/types';
import { BotServer } from '../BotServer';
import { regions } from './musicTemplates';

let server: BotServer;

beforeEach(async () => {
  await AsyncStorage.clear();
  server = new BotServer();
});

/**
 * Works only because handlerApi calls back before it returns. A response that came later would
 * leave `result` undefined and end in the error below.
 */
async function request(path: string, body?: unknown): Promise<ApiResult> {
  let result: ApiResult | undefined;
  server.handlerApi(path, body, (response) => {
    result = response;
  });
  if (!result) throw new Error('The handler has sent no response');
  return result;
}

// The second case sends no key and expects the Vietnamese fallback.
test.each([
  ['us-uk', 'us-uk'],
  [undefined, 'vn'],
])('the playlists of the region %s contain only songs of that region', async (key, region) => {
  const { data } = await request(API_TYPES.NCT_PLAYLIST_GET_TOP20, { key });
  expect([data.totalrecords, data.items.length]).toEqual([20, 20]);
  for (const [index, { listkey, title, items }] of data.items.entries()) {
    expect(listkey).toMatch(new RegExp(`^\\d+_${index}$`));
    expect(regions[region].playlistTitles).toContain(title);
    expect(items).toHaveLength(15);
    // Song keys extend the list key and count from 0, so the fifteenth song ends in _14.
    expect(items[14].songkey).toBe(`${listkey}_14`);
    expect(regions[region].songTitles).toContain(items[14].title);
  }
});

// '(' is an invalid regular expression. No title matches /^never$/, so that case passes only with
// an empty result.
test.each([
  ['em', /em/i],
  ['', /./],
  ['(', /^never$/],
])('a search for "%s" finds only matching titles', async (keyword, pattern) => {
  const { data } = await request(API_TYPES.NCT_SONG_SEARCH, { keyword });
  expect(data.totalrecords).toBe(data.items.length);
  for (const { title } of data.items) expect(title).toMatch(pattern);
  if (keyword === '') expect(data.items).toHaveLength(20);
});

test("stores the user's own playlists", async () => {
  await request(API_TYPES.NCT_MYPLAYLIST_ADD, { name: 'Mine' });
  await request(API_TYPES.NCT_MYPLAYLIST_ADD, { name: 'Other', items: ['x'] });
  const [{ listkey }, { listkey: other }] = (await request(API_TYPES.NCT_MYPLAYLIST_GETALL)).data;
  // Adding keeps the duplicate 'a'. The removal below drops 'b' and ignores 'c', which isn't in
  // the list, so a and a remain.
  await request(API_TYPES.NCT_MYPLAYLIST_ADD_SONG, { listkey, songkeys: ['a', 'a', 'b'] });
  await request(API_TYPES.NCT_MYPLAYLIST_REMOVE_SONG, { listkey, songkeys: ['b', 'c'] });
  await request(API_TYPES.NCT_MYPLAYLIST_EDIT, { listkey, name: 'Renamed' });
  await request(API_TYPES.NCT_MYPLAYLIST_DELETE, { listkey: other });
  // Keys are compared strictly, so the text form of an existing numeric key finds no playlist.
  expect(
    await request(API_TYPES.NCT_MYPLAYLIST_ADD_SONG, { listkey: String(listkey), songkeys: [] }),
  ).toEqual({
    success: false,
    message: 'Playlist not found',
  });

  // The handlers don't wait for the save, so this gives it time to finish before the second server
  // restores the data.
  await new Promise((resolve) => setTimeout(resolve, 30));
  server = new BotServer();
  await server.restore();
  const { data } = await request(API_TYPES.NCT_MYPLAYLIST_GETALL);
  expect(data).toEqual([{ listkey, name: 'Renamed', items: [expect.anything(), expect.anything()] }]);
  expect(data[0].items.map(({ songkey }: { songkey: string }) => songkey)).toEqual(['a', 'a']);
});
