import { decryptText, encryptText } from './encryption';

test('a text comes back only from what was made with this key, and never stands in the clear', async () => {
  const sealed = await encryptText('Nhà của tôi: 1234');
  expect(sealed).not.toContain('1234');
  expect(await encryptText('Nhà của tôi: 1234')).not.toBe(sealed);
  expect(await decryptText(sealed)).toBe('Nhà của tôi: 1234');
  const changed = sealed.slice(0, -1) + (sealed.endsWith('0') ? '1' : '0');
  expect(await decryptText(changed)).toBeNull();
  expect(await decryptText('not hex')).toBeNull();
});
