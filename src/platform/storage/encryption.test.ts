import { aes } from './aes';
import { aes as browserAes } from './aes.web';
import { decryptText, encryptText } from './encryption';

test('an encrypted text cannot be decrypted after it has been changed', async () => {
  const sealed = await encryptText('Nhà của tôi: 1234');
  expect(sealed).not.toContain('tôi');
  expect(await encryptText('Nhà của tôi: 1234')).not.toBe(sealed);
  expect(await decryptText(sealed)).toBe('Nhà của tôi: 1234');
  const changed = sealed.slice(0, -1) + (sealed.endsWith('0') ? '1' : '0');
  expect(await decryptText(changed)).toBeNull();
  expect(await decryptText('not hex')).toBeNull();
});

test('the browser and the JavaScript implementation can decrypt the same texts', async () => {
  const [key, nonce, text] = [new Uint8Array(32).fill(7), new Uint8Array(12).fill(1), Uint8Array.of(1, 2, 3)];
  const sealed = await aes.encrypt(key, nonce, text);
  expect([...(await browserAes.encrypt(key, nonce, text))]).toEqual([...sealed]);
  expect([...(await browserAes.decrypt(key, nonce, sealed))]).toEqual([...text]);
  await expect(browserAes.decrypt(new Uint8Array(32), nonce, sealed)).rejects.toThrow();
});
