import { reloadAppAsync } from 'expo';
import * as ExpoUpdates from 'expo-updates';
import { UPDATE_STATUS } from './updateStatus';
import { updates } from './updates';
import { updates as webUpdates } from './updates.web';

jest.mock('expo', () => ({ reloadAppAsync: jest.fn(async () => {}) }));
jest.mock('expo-updates', () => ({
  isEnabled: false,
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
  reloadAsync: jest.fn(async () => {}),
  addUpdatesStateChangeListener: () => ({ remove() {} }),
}));

test('after a restart, `takeUser` returns the signed-in user only once', async () => {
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
  ])('%i seconds after a restart, `takeUser` returns %s', async (seconds, user) => {
    jest.useFakeTimers();
    service.user = '7';
    await service.restart();
    jest.advanceTimersByTime(seconds * 1000);
    expect(await service.takeUser()).toBe(user);
  });
});

describe('with an update service', () => {
  const service = jest.mocked(ExpoUpdates);
  const noProgress = () => {};
  const { upToDate, installed } = UPDATE_STATUS;
  const NOTHING = { isAvailable: false, isNew: false, isRollBackToEmbedded: false };
  const NEW = { isAvailable: true, isNew: true, isRollBackToEmbedded: false };
  const WITHDRAWN = { isAvailable: false, isNew: false, isRollBackToEmbedded: true };

  const mockFoundUpdate = (found: object, isEmbeddedLaunch = false) => {
    Object.assign(ExpoUpdates, { isEnabled: true, isEmbeddedLaunch });
    service.checkForUpdateAsync.mockResolvedValue(found as ExpoUpdates.UpdateCheckResult);
    service.fetchUpdateAsync.mockResolvedValue(found as ExpoUpdates.UpdateFetchResult);
  };
  const sync = async () => {
    const onStatus = jest.fn();
    await updates.sync(onStatus, noProgress);
    return onStatus.mock.lastCall?.[0];
  };
  const restart = async () => {
    service.reloadAsync.mockClear();
    await updates.restart();
    return service.reloadAsync.mock.calls.length ? 'next version' : 'same version';
  };

  test.each([
    ['nothing new', NOTHING, false, upToDate, 'same version'],
    ['a new update', NEW, true, installed, 'next version'],
    ['the withdrawal of the running update', WITHDRAWN, false, installed, 'next version'],
    ['the withdrawal of an update that never ran', WITHDRAWN, true, upToDate, 'same version'],
  ])(
    'restarts into the right version after the update service reports %s',
    async (_, found, isEmbedded, status, next) => {
      mockFoundUpdate(found, isEmbedded);
      expect([await sync(), await restart()]).toEqual([status, next]);
    },
  );

  test('a restart does not wait for a running download', async () => {
    mockFoundUpdate(NEW);
    await sync();
    let end = () => {};
    const download = new Promise<void>((resolve) => {
      end = resolve;
    });
    service.fetchUpdateAsync.mockImplementationOnce(() => download.then(() => service.fetchUpdateAsync()));
    const later = sync();
    expect(await restart()).toBe('same version');
    end();
    await later;
    expect(await restart()).toBe('next version');
  });
});
