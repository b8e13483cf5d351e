import { reloadAppAsync } from 'expo';
import { updates } from './updates';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn(async () => {}) }));
jest.mock('expo-updates', () => ({ isEnabled: false }));

test('tells the next start once who was signed in, unless the restart has failed', async () => {
  expect(await updates.takeUser()).toBeNull();
  updates.user = '7';
  await updates.restart();
  expect([await updates.takeUser(), await updates.takeUser()]).toEqual(['7', null]);

  jest.mocked(reloadAppAsync).mockRejectedValueOnce(new Error('no restart here'));
  await expect(updates.restart()).rejects.toThrow('no restart here');
  expect(await updates.takeUser()).toBeNull();
});
