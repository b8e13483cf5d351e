/** AES-GCM with a 32-byte key and a 12-byte nonce. The tag follows the encrypted text. */
export interface Aes {
  encrypt(key: Uint8Array, nonce: Uint8Array, text: Uint8Array): Promise<Uint8Array>;
  /** Rejects when the text wasn't encrypted with this key. */
  decrypt(key: Uint8Array, nonce: Uint8Array, sealed: Uint8Array): Promise<Uint8Array>;
}
