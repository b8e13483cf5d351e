import { bytesToHex, bytesToUtf8, concatBytes, hexToBytes, utf8ToBytes } from '@noble/ciphers/utils.js';
import { getRandomBytes } from 'expo-crypto';
import { aes } from './aes';
import { credentials } from './credentials';

const KEY_NAME = 'storage-key';
const KEY_BYTES = 32;
const NONCE_BYTES = 12;

/** Encrypts a text for the key-value store, with a key that only the credential store holds. */
export async function encryptText(text: string): Promise<string> {
  const nonce = getRandomBytes(NONCE_BYTES);
  return bytesToHex(concatBytes(nonce, await aes.encrypt(await getStorageKey(), nonce, utf8ToBytes(text))));
}

/**
 * Decrypts a text from `encryptText`. Resolves to null when it wasn't encrypted with this phone's key. Rejects when the
 * key can't be read.
 */
export async function decryptText(sealed: string): Promise<string | null> {
  const key = await getStorageKey();
  try {
    const bytes = hexToBytes(sealed);
    const [nonce, text] = [bytes.subarray(0, NONCE_BYTES), bytes.subarray(NONCE_BYTES)];
    return bytesToUtf8(await aes.decrypt(key, nonce, text));
  } catch {
    return null;
  }
}

/** Reads the key while the app is still loading, because the stored settings can't be decrypted without it. */
export const preloadStorageKey = (): void => void getStorageKey().catch(() => {});

let storageKeyPromise: Promise<Uint8Array> | undefined;

function getStorageKey(): Promise<Uint8Array> {
  storageKeyPromise ??= readOrCreateStorageKey().catch((error) => {
    storageKeyPromise = undefined;
    throw error;
  });
  return storageKeyPromise;
}

async function readOrCreateStorageKey(): Promise<Uint8Array> {
  const storedKey = await credentials.get(KEY_NAME);
  if (storedKey) return hexToBytes(storedKey);
  return hexToBytes(await credentials.add(KEY_NAME, bytesToHex(getRandomBytes(KEY_BYTES))));
}
