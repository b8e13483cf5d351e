import { gcm } from '@noble/ciphers/aes.js';
import type { Aes } from './aes.types';

export const aes: Aes = {
  encrypt: async (key, nonce, text) => gcm(key, nonce).encrypt(text),
  decrypt: async (key, nonce, sealed) => gcm(key, nonce).decrypt(sealed),
};
