/*
 * Answers the requests of the music paths, each with a function that takes the request body and
 * the server. Top 20 and search handlers make their songs and playlists on the spot from the texts
 * of a region and store nothing. Handlers that change the user's playlists compute a new list, put
 * it into the server's database and then save. Songs in those playlists are made by the same
 * function as the random ones, but keep their texts once stored.
 */
import { API_TYPES } from '@/store/protocol/endpoints';
import type { ApiResult } from '@/store/types';
import type { BotServer } from '../BotServer';
import { copyObject } from '../copyObject';
import { demoStrings } from '../demoStrings';
import { type Region, regions } from './musicTemplates';

interface Song {
  songkey: string;
  title: string;
  [field: string]: unknown;
}

/** A playlist that the user has created. The demo database stores it. */
export interface UserPlaylist {
  /**
   * A number from nextKey, compared with ===. The playlists of the top 20 and the search have text
   * keys instead.
   */
  listkey: number;
  name: string;
  items: Song[];
  [field: string]: unknown;
}

const LIST_LENGTH = 20;
const PLAYLIST_LENGTH = 15;

/**
 * The index runs from 0 to length - 1. An empty list would give undefined.
 */
const pickRandom = (choices: string[]) => choices[Math.floor(Math.random() * choices.length)];
/**
 * From 100 to 1000, both included, since the random part is 0 to 900.
 */
const randomCount = () => 100 + Math.floor(Math.random() * 901);
const times = <Item>(length: number, make: (index: number) => Item) =>
  Array.from({ length }, (_, i) => make(i));

const genre = { genrekey: 'pop', genrename: 'pop' };

/**
 * The title and singer are drawn anew on each call, so the same key can get another title.
 * `titles` and `singers` are the region's own arrays, not copies.
 */
const makeSong = ({ url, songTitles: titles, singers }: Region, songkey: string): Song => ({
  songkey,
  title: pickRandom(titles),
  singer: pickRandom(singers),
  poster: 'Demo',
  listened: randomCount(),
  liked: randomCount(),
  url,
  duration: 215,
  ...genre,
  enabledownload: true,
  downloadurl: url,
  titles,
  singers,
});

/**
 * The index keeps playlists apart that are made in the same millisecond. Song 14 of playlist 3 has
 * a key that ends in _3_14.
 */
const makePlaylist = (region: Region, index: number) => {
  const { playlistTitles: titles, images, singers } = region;
  const listkey = `${Date.now()}_${index}`;
  return {
    listkey,
    title: pickRandom(titles),
    singer: singers[0],
    image: pickRandom(images),
    poster: 'Demo',
    genre: 'Pop',
    ...genre,
    listened: randomCount(),
    liked: randomCount(),
    numofsongs: PLAYLIST_LENGTH,
    items: times(PLAYLIST_LENGTH, (song) => makeSong(region, `${listkey}_${song}`)),
    shareurl: 'https://music.example.com/playlists/demo',
    titles,
    images,
  };
};

const makeListedSong = (region: Region, index: number) => makeSong(region, `${Date.now()}_${index}`);

type Body = Record<string, unknown> | undefined;
type MusicResult = Omit<ApiResult, 'statusCode'>;

/**
 * totalrecords counts only the items of this response, so a search that keeps 4 of its 20 songs
 * reports 4.
 */
const createListResult = (items: unknown[]): MusicResult => ({
  success: true,
  data: { getmore: 'no', totalrecords: items.length, items },
});

/** Makes a handler that returns 20 songs or playlists. For an unknown region, these are Vietnamese. */
const createTop20Handler = (make: (region: Region, index: number) => unknown) => (body: Body) => {
  // A missing key becomes the text 'undefined', which is no region, and so leads to the fallback.
  const region = regions[String(body?.key)] ?? regions.vn;
  return createListResult(times(LIST_LENGTH, (index) => make(region, index)));
};

/**
 * Makes 20 Vietnamese entries and then drops those that don't match, so the result has 0 to 20
 * items and can differ for the same keyword.
 */
const createSearchHandler = (make: (region: Region, index: number) => { title: string }) => (body: Body) => {
  const matches = createTitleFilter(body?.keyword);
  return createListResult(
    times(LIST_LENGTH, (index) => make(regions.vn, index)).filter(({ title }) => matches(title)),
  );
};

/** Uses the keyword as a regular expression. An invalid expression matches nothing. */
function createTitleFilter(keyword: unknown): (title: string) => boolean {
  if (keyword === undefined) return () => true;
  try {
    // Without the g flag, the expression keeps no position between calls, so one object can test
    // all the titles.
    const pattern = new RegExp(String(keyword), 'i');
    return (title) => pattern.test(title);
  } catch {
    return () => false;
  }
}

/**
 * One object serves all successful changes, so it must not be modified.
 */
const SUCCESS: MusicResult = { success: true };

/**
 * Makes a handler that changes and stores the user's playlists. `apply` returns undefined if the playlist doesn't
 * exist.
 */
const createPlaylistsHandler =
  (apply: (playlists: UserPlaylist[], body: NonNullable<Body>) => UserPlaylist[] | undefined) =>
  (body: Body, backend: BotServer): MusicResult => {
    // `apply` gets the stored list itself and must return a new one instead of changing it. If it
    // returns undefined, the database stays as it is and nothing is saved.
    const changed = apply(backend.db.myplaylistNCT, body ?? {});
    if (!changed) return { success: false, message: demoStrings.noPlaylist };
    backend.db.myplaylistNCT = changed;
    backend.save();
    return SUCCESS;
  };

/**
 * Narrows a change to the songs of one playlist. `apply` receives that playlist's songs and the
 * requested keys, and returns the new songs.
 */
const createSongsHandler = (apply: (songs: Song[], keys: string[]) => Song[]) =>
  createPlaylistsHandler((playlists, { listkey, songkeys }) => {
    const playlist = playlists.find((one) => one.listkey === listkey);
    // Anything but an array counts as no keys, so the songs stay the same and the request still
    // succeeds.
    const keys = Array.isArray(songkeys) ? songkeys : [];
    // An unknown key makes this undefined, which createPlaylistsHandler turns into the error
    // message. Otherwise only the matching playlist is replaced, by a copy with new items.
    return (
      playlist && playlists.map((one) => (one === playlist ? { ...one, items: apply(one.items, keys) } : one))
    );
  });

/**
 * Handlers of the simulated music service, by path. The user's own playlists are stored. All other songs and playlists
 * are random and differ in every response.
 */
export const botMusic: Record<string, (body: Body, backend: BotServer) => MusicResult> = {
  [API_TYPES.NCT_PLAYLIST_GET_TOP20]: createTop20Handler(makePlaylist),
  [API_TYPES.NCT_PLAYLIST_SEARCH]: createSearchHandler(makePlaylist),
  [API_TYPES.NCT_SONG_GET_TOP20]: createTop20Handler(makeListedSong),
  [API_TYPES.NCT_SONG_SEARCH]: createSearchHandler(makeListedSong),

  // Changes nothing, so it needs neither createPlaylistsHandler nor a save.
  [API_TYPES.NCT_MYPLAYLIST_GETALL]: (_body, { db }) => ({
    success: true,
    data: copyObject(db.myplaylistNCT),
  }),
  // The handler is created for each request because it needs that request's key and songs. With
  // the key 5 and the items ['x'], the song gets the key 5_x, whereas songs added later keep the
  // key they were sent with.
  [API_TYPES.NCT_MYPLAYLIST_ADD]: (body, backend) => {
    const listkey = backend.nextKey();
    const songs = Array.isArray(body?.items) ? body.items : [];
    const items = songs.map((song) => makeSong(regions.vn, `${listkey}_${song}`));
    return createPlaylistsHandler((playlists) => [
      ...playlists,
      { listkey, name: String(body?.name ?? ''), items },
    ])(body, backend);
  },
  [API_TYPES.NCT_MYPLAYLIST_EDIT]: createPlaylistsHandler((playlists, body) =>
    playlists.map((one) => (one.listkey === body.listkey ? { ...one, ...body } : one)),
  ),
  [API_TYPES.NCT_MYPLAYLIST_DELETE]: createPlaylistsHandler((playlists, { listkey }) =>
    playlists.filter((one) => one.listkey !== listkey),
  ),
  [API_TYPES.NCT_MYPLAYLIST_ADD_SONG]: createSongsHandler((songs, keys) => [
    ...songs,
    ...keys.map((key) => makeSong(regions.vn, key)),
  ]),
  [API_TYPES.NCT_MYPLAYLIST_REMOVE_SONG]: createSongsHandler((songs, keys) =>
    songs.filter(({ songkey }) => !keys.includes(songkey)),
  ),
};
