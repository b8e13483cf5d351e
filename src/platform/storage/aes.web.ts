import type { Aes } from './aes.types';

const run =
  (way: 'encrypt' | 'decrypt') =>
  async (key: Uint8Array, nonce: Uint8Array, text: Uint8Array): Promise<Uint8Array> => {
    const { subtle } = crypto;
    // A page without a secure context has no cipher of its own.
    if (!subtle) return (await import('@noble/ciphers/aes.js')).gcm(key, nonce)[way](text);
    const own = await subtle.importKey('raw', key as BufferSource, 'AES-GCM', false, [way]);
    const algorithm = { name: 'AES-GCM', iv: nonce as BufferSource };
    return new Uint8Array(await subtle[way](algorithm, own, text as BufferSource));
  };

/** The browser's own, which is faster than any script. */
export const aes: Aes = { encrypt: run('encrypt'), decrypt: run('decrypt') };
