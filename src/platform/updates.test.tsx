import { reloadAppAsync } from 'expo';
import { updates } from './updates';
import { updates as webUpdates } from './updates.web';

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

describe.each([
  ['on a phone', updates],
  ['in a browser', webUpdates],
])('%s', (_, service) => {
  beforeAll(() => {
    const items = new Map<string, string>();
    const sessionStorage = {
      getItem: (key: string) => items.get(key) ?? null,
      setItem: (key: string, value: string) => items.set(key, value),
      removeItem: (key: string) => items.delete(key),
    };
    Object.assign(window, { sessionStorage, location: { reload() {} } });
  });
  afterEach(() => jest.useRealTimers());

  test.each([
    [59, '7'],
    [60, null],
  ])('a start %i seconds after the restart is that of %s', async (seconds, user) => {
    jest.useFakeTimers();
    service.user = '7';
    await service.restart();
    jest.advanceTimersByTime(seconds * 1000);
    expect(await service.takeUser()).toBe(user);
  });
});
