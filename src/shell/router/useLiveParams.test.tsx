import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { statusDevicesAct } from '@/store/actions/statusActions';
import { configureStore } from '@/store/configureStore';
import { useLiveParams } from './useLiveParams';

test('a covered screen receives changes to its room when it returns to the front', () => {
  const store = configureStore(function* () {});
  const report = (cmd: string, name: string) =>
    act(() => void store.dispatch({ type: 'config-rooms', cmd, payload: [{ roomid: 1, name }] }));
  report('sync', 'Den');
  const onDone = () => {};
  const den = { room: { ...store.getState().homeConfig.rooms[0], devices: 3 }, onDone };
  let draws = 0;
  const { result, rerender } = renderHook(
    ({ params, isInFront }: { params: object; isInFront: boolean }) => {
      draws += 1;
      return useLiveParams(params, isInFront);
    },
    {
      initialProps: { params: den, isInFront: true },
      wrapper: ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>,
    },
  );
  report('response', 'Study');
  const study = result.current;
  expect(study).toEqual({ room: { roomid: 1, name: 'Study', devices: 3 }, onDone });

  const before = draws;
  act(
    () =>
      void store.dispatch(statusDevicesAct([{ devid: 'lamp', status: 1, states: { OnOff: { on: true } } }])),
  );
  expect(draws).toBe(before);

  rerender({ params: den, isInFront: false });
  report('response', 'Library');
  expect(result.current).toBe(study);
  rerender({ params: { room: { roomid: 2 } }, isInFront: false });
  expect(result.current).toEqual({ room: { roomid: 2 } });
  rerender({ params: den, isInFront: true });
  expect(result.current).toMatchObject({ room: { name: 'Library' } });
});
