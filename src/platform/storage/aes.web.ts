import type { Aes } from './aes.types';

const run =
  (way: 'encrypt' | 'decrypt') =>
  async (key: Uint8Array, nonce: Uint8Array, text: Uint8Array): Promise<Uint8Array> => {
    const { subtle } = crypto;
    // Browsers offer `crypto.subtle` only in secure contexts.
    if (!subtle) return (await import('@noble/ciphers/aes.js')).gcm(key, nonce)[way](text);
    const own = await subtle.importKey('raw', key as BufferSource, 'AES-GCM', false, [way]);
    const algorithm = { name: 'AES-GCM', iv: nonce as BufferSource };
    return new Uint8Array(await subtle[way](algorithm, own, text as BufferSource));
  };

/** The browser's native AES, which is faster than JavaScript. */
export const aes: Aes = { encrypt: run('encrypt'), decrypt: run('decrypt') };
