import type { Credentials } from './credentials.types';
import { readWithRetries } from './readWithRetries';

const DATABASE = 'credentials';
const TABLE = 'items';
const WRAPPING_KEY = 'wrapping-key';

interface SealedSecret {
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

/**
 * Secrets are encrypted with a key that the browser never exports. So they can't be read from the page's storage or
 * from a copy of the browser profile. Outside secure contexts there is no such key, and secrets are kept in memory
 * until the page closes.
 */
const memory = new Map<string, string>();
const isSecure = () => globalThis.crypto?.subtle !== undefined && globalThis.indexedDB !== undefined;

export const credentials: Credentials = {
  async get(name) {
    if (!isSecure()) return memory.get(name) ?? null;
    const [item, key] = await readWithRetries(() =>
      Promise.all([request<SealedSecret | undefined>('readonly', (table) => table.get(name)), wrappingKey()]),
    );
    if (!item) return null;
    // A secret is lost if the key it was encrypted with is gone.
    const plain = await crypto.subtle
      .decrypt({ name: 'AES-GCM', iv: item.iv }, key, item.sealed)
      .catch(() => null);
    return plain && new TextDecoder().decode(plain);
  },

  async set(name, secret) {
    if (!isSecure()) {
      memory.set(name, secret);
      return;
    }
    try {
      const item = await seal(secret);
      await request('readwrite', (table) => table.put(item, name));
    } catch {}
  },

  async add(name, secret) {
    if (!isSecure()) memory.set(name, secret);
    else {
      const item = await seal(secret);
      await request('readwrite', (table) => table.add(item, name)).catch(() => {});
    }
    return (await credentials.get(name)) ?? secret;
  },

  async remove(name) {
    memory.delete(name);
    if (isSecure()) await request('readwrite', (table) => table.delete(name)).catch(() => {});
  },
};

async function seal(secret: string): Promise<SealedSecret> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const text = new TextEncoder().encode(secret);
  return { iv, sealed: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await wrappingKey(), text) };
}

let wrappingKeyOnce: Promise<CryptoKey> | undefined;

function wrappingKey(): Promise<CryptoKey> {
  wrappingKeyOnce ??= readOrMakeWrappingKey().catch((error) => {
    wrappingKeyOnce = undefined;
    throw error;
  });
  return wrappingKeyOnce;
}

async function readOrMakeWrappingKey(): Promise<CryptoKey> {
  const read = () => request<CryptoKey | undefined>('readonly', (table) => table.get(WRAPPING_KEY));
  const held = await read();
  if (held) return held;
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Fails if another tab has created a key meanwhile. Then that key is used, because secrets may already be encrypted
  // with it.
  await request('readwrite', (table) => table.add(made, WRAPPING_KEY)).catch(() => {});
  return (await read()) ?? made;
}

async function request<T>(mode: IDBTransactionMode, act: (table: IDBObjectStore) => IDBRequest): Promise<T> {
  const database = await openDatabase();
  return settled<T>(act(database.transaction(TABLE, mode).objectStore(TABLE)));
}

let databaseOnce: Promise<IDBDatabase> | undefined;

/** Opens the database once and keeps it open, because opening takes longer than reading. */
function openDatabase(): Promise<IDBDatabase> {
  databaseOnce ??= openOnce();
  return databaseOnce;
}

async function openOnce(): Promise<IDBDatabase> {
  const forget = () => {
    databaseOnce = undefined;
  };
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(TABLE);
  try {
    const database = await settled<IDBDatabase>(opening);
    database.onclose = forget;
    // Fires when another page wants to upgrade or delete the database.
    database.onversionchange = () => {
      database.close();
      forget();
    };
    return database;
  } catch (error) {
    forget();
    throw error;
  }
}

function settled<T>(pending: IDBRequest): Promise<T> {
  return new Promise((resolve, reject) => {
    pending.onsuccess = () => resolve(pending.result as T);
    pending.onerror = () => reject(pending.error);
  });
}
