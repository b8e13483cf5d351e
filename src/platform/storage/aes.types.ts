/** AES-GCM with a key of 32 bytes and a nonce of 12; the tag stands behind the text. */
export interface Aes {
  encrypt(key: Uint8Array, nonce: Uint8Array, text: Uint8Array): Promise<Uint8Array>;
  /** Rejects when the text wasn't sealed with this key. */
  decrypt(key: Uint8Array, nonce: Uint8Array, sealed: Uint8Array): Promise<Uint8Array>;
}
