import type { Aes } from './aes.types';

const createCipher =
  (operation: 'encrypt' | 'decrypt') =>
  async (key: Uint8Array, nonce: Uint8Array, text: Uint8Array): Promise<Uint8Array> => {
    const { subtle } = crypto;
    // Falls back to JavaScript, because browsers offer `crypto.subtle` only in secure contexts.
    if (!subtle) return (await import('@noble/ciphers/aes.js')).gcm(key, nonce)[operation](text);
    const cryptoKey = await subtle.importKey('raw', key as BufferSource, 'AES-GCM', false, [operation]);
    const algorithm = { name: 'AES-GCM', iv: nonce as BufferSource };
    return new Uint8Array(await subtle[operation](algorithm, cryptoKey, text as BufferSource));
  };

/** The browser's native AES, which is faster than JavaScript. */
export const aes: Aes = { encrypt: createCipher('encrypt'), decrypt: createCipher('decrypt') };
