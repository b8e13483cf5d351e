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
 * Keeps secrets until the page closes. Only used outside secure contexts, where browsers offer no encryption. In secure
 * contexts secrets are stored encrypted, with a key that scripts can use but not read. This gives no protection if
 * somebody copies the browser profile, because the profile contains the key.
 */
const memory = new Map<string, string>();
const isSecure = () => globalThis.crypto?.subtle !== undefined && globalThis.indexedDB !== undefined;

export const credentials: Credentials = {
  async get(name) {
    if (!isSecure()) return memory.get(name) ?? null;
    const [item, key] = await readWithRetries(() =>
      Promise.all([
        request<SealedSecret | undefined>('readonly', (table) => table.get(name)),
        getWrappingKey(),
      ]),
    );
    if (!item) return null;
    // Decrypting fails if the key that the secret was encrypted with is gone. The secret is lost then.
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
      const item = await encryptSecret(secret);
      await request('readwrite', (table) => table.put(item, name));
    } catch {}
  },

  async add(name, secret) {
    if (!isSecure()) memory.set(name, secret);
    else {
      const item = await encryptSecret(secret);
      await request('readwrite', (table) => table.add(item, name)).catch(() => {});
    }
    return (await credentials.get(name)) ?? secret;
  },

  async remove(name) {
    memory.delete(name);
    if (isSecure()) await request('readwrite', (table) => table.delete(name)).catch(() => {});
  },
};

async function encryptSecret(secret: string): Promise<SealedSecret> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const text = new TextEncoder().encode(secret);
  return { iv, sealed: await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getWrappingKey(), text) };
}

let wrappingKeyPromise: Promise<CryptoKey> | undefined;

function getWrappingKey(): Promise<CryptoKey> {
  wrappingKeyPromise ??= readOrCreateWrappingKey().catch((error) => {
    wrappingKeyPromise = undefined;
    throw error;
  });
  return wrappingKeyPromise;
}

async function readOrCreateWrappingKey(): Promise<CryptoKey> {
  const read = () => request<CryptoKey | undefined>('readonly', (table) => table.get(WRAPPING_KEY));
  const storedKey = await read();
  if (storedKey) return storedKey;
  const newKey = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // `add` fails if another tab has just stored its own key. This tab then uses the other tab's key, because secrets may
  // already be encrypted with it.
  await request('readwrite', (table) => table.add(newKey, WRAPPING_KEY)).catch(() => {});
  return (await read()) ?? newKey;
}

async function request<T>(
  mode: IDBTransactionMode,
  operate: (table: IDBObjectStore) => IDBRequest,
): Promise<T> {
  const database = await openDatabase();
  return toPromise<T>(operate(database.transaction(TABLE, mode).objectStore(TABLE)));
}

let databasePromise: Promise<IDBDatabase> | undefined;

/** Opens the database once and keeps it open, because opening takes longer than reading. */
function openDatabase(): Promise<IDBDatabase> {
  databasePromise ??= connectToDatabase();
  return databasePromise;
}

async function connectToDatabase(): Promise<IDBDatabase> {
  const clearPromise = () => {
    databasePromise = undefined;
  };
  const opening = indexedDB.open(DATABASE, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(TABLE);
  try {
    const database = await toPromise<IDBDatabase>(opening);
    database.onclose = clearPromise;
    // Closes the database when another page wants to upgrade or delete it, because an open connection would block that.
    database.onversionchange = () => {
      database.close();
      clearPromise();
    };
    return database;
  } catch (error) {
    clearPromise();
    throw error;
  }
}

function toPromise<T>(idbRequest: IDBRequest): Promise<T> {
  return new Promise((resolve, reject) => {
    idbRequest.onsuccess = () => resolve(idbRequest.result as T);
    idbRequest.onerror = () => reject(idbRequest.error);
  });
}
