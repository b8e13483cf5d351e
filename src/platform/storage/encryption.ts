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
  return bytesToHex(concatBytes(nonce, await aes.encrypt(await storageKey(), nonce, utf8ToBytes(text))));
}

/**
 * Decrypts a text from `encryptText`. Resolves to null when it wasn't encrypted with this phone's key. Rejects when the
 * key can't be read.
 */
export async function decryptText(sealed: string): Promise<string | null> {
  const key = await storageKey();
  try {
    const bytes = hexToBytes(sealed);
    const [nonce, text] = [bytes.subarray(0, NONCE_BYTES), bytes.subarray(NONCE_BYTES)];
    return bytesToUtf8(await aes.decrypt(key, nonce, text));
  } catch {
    return null;
  }
}

/** Reads the key while the app is still loading, because the stored settings can't be decrypted without it. */
export const preloadStorageKey = (): void => void storageKey().catch(() => {});

let storageKeyOnce: Promise<Uint8Array> | undefined;

function storageKey(): Promise<Uint8Array> {
  storageKeyOnce ??= readOrMakeStorageKey().catch((error) => {
    storageKeyOnce = undefined;
    throw error;
  });
  return storageKeyOnce;
}

async function readOrMakeStorageKey(): Promise<Uint8Array> {
  const held = await credentials.get(KEY_NAME);
  if (held) return hexToBytes(held);
  return hexToBytes(await credentials.add(KEY_NAME, bytesToHex(getRandomBytes(KEY_BYTES))));
}
