import { act, renderHook } from '@testing-library/react-native';
import { updates } from '@/platform/updates';
import { useRestart } from './useRestart';

jest.mock('@/platform/updates', () => ({ updates: { restart: jest.fn() } }));
const restart = jest.mocked(updates.restart);
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test('several calls in quick succession cause a single restart', async () => {
  jest.useFakeTimers();
  restart.mockRejectedValue(new Error('no restart here'));
  const { result } = renderHook(useRestart);
  act(result.current.needLoading);
  await wait(300);
  act(result.current.needLoading);
  await wait(449);
  expect(result.current.isRestarting).toBe(true);
  expect(restart).not.toHaveBeenCalled();
  await wait(1);
  expect(restart).toHaveBeenCalledTimes(1);
  expect(result.current.isRestarting).toBe(false);
});
