import { AppState } from 'react-native';
import { UPDATE_STATUS } from '@/platform/updateStatus';
import { updates } from '@/platform/updates';
import type { AppStore } from '@/store/storeHandle';
import { watchUpdates } from './watchUpdates';

jest.mock('@/platform/updates', () => ({ updates: { sync: jest.fn(async () => {}) } }));

test('checks for updates when the app returns to the foreground', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const dispatch = jest.fn();
  watchUpdates({ dispatch } as unknown as AppStore);
  const sync = jest.mocked(updates.sync);
  listen.mock.calls[0][1]('background');
  expect(sync).toHaveBeenCalledTimes(1);
  listen.mock.calls[0][1]('active');
  expect(sync).toHaveBeenCalledTimes(2);

  const [onStatus, onProgress] = sync.mock.calls[0];
  const getLastState = () => dispatch.mock.lastCall?.[0].payload;
  onProgress({ receivedBytes: 513, totalBytes: 2048 });
  expect(getLastState()).toEqual({ status: UPDATE_STATUS.checking, progress: 25 });
  onStatus(UPDATE_STATUS.downloading);
  expect(getLastState()).toEqual({ status: UPDATE_STATUS.downloading, progress: 25 });
  onProgress({ receivedBytes: 5, totalBytes: 0 });
  expect(getLastState().progress).toBe(0);
});
