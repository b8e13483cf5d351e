import { decryptText, encryptText } from '@/platform/storage/encryption';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { CMD_KEY_FROM_HC } from '@/store/hcMessageKeys';
import { mergeRecords, removeRecords } from '@/store/slices/mergeRecords';
import type { HcObject, Id } from '@/store/types';
import { emitRemoteLog } from '../requests/debugLog';

/** Each kept type with the field that tells its records apart. */
const ID_FIELDS = {
  cameras: 'camid',
  devices: 'devid',
  floors: 'floorid',
  groups: 'groupid',
  hcs: 'mac',
  rooms: 'roomid',
  users: 'userid',
  rules: 'ruleid',
  versions: 'versions',
  remotes: 'remoteid',
} as const;

type CachedType = keyof typeof ID_FIELDS;
type Versions = Record<string, number | undefined>;

const CACHED_TYPES = Object.keys(ID_FIELDS) as CachedType[];
/** These hold the home's PIN and the cameras' passwords. */
const ENCRYPTED_TYPES: CachedType[] = ['users', 'cameras'];
const SAVE_DELAY_MS = 1000;
const HOME_KEYS = 'home-';

interface Entry {
  /** It differs from what the phone has stored. */
  hasChange?: boolean;
  // biome-ignore lint/suspicious/noExplicitAny: a list of records, or the versions as the peer sent them
  data: any;
}

export type HomeEntries = { [type in CachedType]?: Entry };

type MaybeId = Id | null | undefined;

/** The last configuration of every home that a user has opened, in memory and in the phone's storage. */
export class LocalData {
  readonly HOMES = new Map<string, { id: MaybeId; data: HomeEntries }>();
  saving?: ReturnType<typeof setTimeout>;

  async restoreHomes(userid: MaybeId, homeid: MaybeId): Promise<HomeEntries> {
    emitRemoteLog('local_data', { payload: `LOCAL_RESTORE_HOMES::userid=${userid} homeid=${homeid}` });
    const key = homeKey(userid, homeid);
    if (!this.HOMES.has(key)) {
      const data = await readEntries(key);
      // The home may have been dropped while its old entries were read.
      if (!this.HOMES.has(key)) this.HOMES.set(key, { id: homeid, data });
    }
    return this.HOMES.get(key)?.data ?? {};
  }

  /** Applies one object of a configuration message. */
  changeConfig(userid: MaybeId, homeid: MaybeId, cmd: string, { type, data, versions }: HcObject): void {
    emitRemoteLog('local_data', {
      payload: `LOCAL_CHANGE_CONFIG::userid=${userid} homeid=${homeid} cmd=${cmd}`,
    });
    const entries = this.HOMES.get(homeKey(userid, homeid))?.data;
    if (!entries || !isCached(type)) return;
    const merged = merge(type, cmd, entries[type]?.data, data);
    if (!merged) return;
    entries[type] = { hasChange: true, data: merged };
    if (versions !== undefined)
      entries.versions = {
        hasChange: true,
        data: { ...plainVersions(entries.versions?.data), [type]: versions },
      };
    clearTimeout(this.saving);
    this.saving = setTimeout(() => this.save(), SAVE_DELAY_MS);
  }

  /** The types whose configuration the phone lacks or holds in an older version than the server. */
  checkVersionDB(userid: MaybeId, homeid: MaybeId, serverVersions: unknown): string[] {
    emitRemoteLog('local_data', {
      payload: `LOCAL_CHECK_VERSION_DB::userid=${userid} homeid=${homeid} versions=${JSON.stringify(serverVersions)}`,
    });
    const entries = this.HOMES.get(homeKey(userid, homeid))?.data ?? {};
    const held = plainVersions(entries.versions?.data);
    const server = plainVersions(serverVersions);
    const isFresh = (type: CachedType) =>
      entries[type] !== undefined && Number(held[type] ?? Number.NaN) >= Number(server[type] ?? Number.NaN);
    return CACHED_TYPES.filter((type) => !isFresh(type));
  }

  /** Forgets a home, in memory at once. */
  deleteHomeStore(userid: MaybeId, homeid: MaybeId, done?: () => void): void {
    const key = homeKey(userid, homeid);
    this.HOMES.set(key, { id: homeid, data: {} });
    void keyValueStore.removeMany(CACHED_TYPES.map((type) => key + type)).then(done);
  }

  private save(): void {
    for (const [key, { data: entries }] of this.HOMES)
      for (const type of CACHED_TYPES) {
        const entry = entries[type];
        if (!entry?.hasChange) continue;
        entry.hasChange = false;
        void this.write(key, type, entry);
      }
  }

  private async write(key: string, type: CachedType, entry: Entry): Promise<void> {
    const text = JSON.stringify(entry.data);
    if (!ENCRYPTED_TYPES.includes(type)) return keyValueStore.set(key + type, text);
    const sealed = await encryptText(text);
    const isHeld = this.HOMES.get(key)?.data[type] === entry;
    if (isHeld) await keyValueStore.set(key + type, sealed);
  }
}

const homeKey = (userid: MaybeId, homeid: MaybeId): string => `${HOME_KEYS}${userid}${homeid}`;

/** Empties the phone's storage of all homes. What this run of the app holds in memory stays. */
export const forgetHomes = (): Promise<void> => keyValueStore.removeStartingWith(HOME_KEYS);

const isCached = (type: string): type is CachedType => type in ID_FIELDS;

/** The cloud sends a record; a G1 hub sends a list with that record in it. */
const plainVersions = (versions: unknown): Versions =>
  (Array.isArray(versions) ? versions[0] : versions) ?? {};

async function readEntries(key: string): Promise<HomeEntries> {
  const texts = await keyValueStore.getMany(CACHED_TYPES.map((type) => key + type));
  const entries: HomeEntries = {};
  for (const [index, type] of CACHED_TYPES.entries()) {
    const stored = texts[index];
    const text = stored && ENCRYPTED_TYPES.includes(type) ? await decryptText(stored) : stored;
    try {
      if (text) entries[type] = { data: JSON.parse(text) };
    } catch {
      // An unreadable entry counts as missing: the version check fetches it again.
    }
  }
  return entries;
}

/** The new data of a type, or undefined when the message changes nothing. */
function merge(type: CachedType, cmd: string, held: unknown, incoming: unknown): unknown {
  const { sync, response, delete: remove } = CMD_KEY_FROM_HC;
  if (type === 'versions') {
    if (cmd === response) return { ...plainVersions(held), ...plainVersions(incoming) };
    return cmd === sync ? incoming : undefined;
  }
  if (!Array.isArray(incoming)) return undefined;
  const records = Array.isArray(held) ? held : [];
  if (cmd === sync) return incoming;
  if (cmd === remove) return removeRecords(records, incoming, ID_FIELDS[type]);
  if (cmd === response)
    return mergeRecords(records, incoming, ID_FIELDS[type], { newFirst: true, finish: (merged) => merged });
  return undefined;
}
