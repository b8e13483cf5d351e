import type { AppAction } from '@/store/appAction';
import { rootReducer } from '@/store/rootState';
import { selectNewDevices } from './deviceTabs';

test('the list of new devices starts with the device that joined last', () => {
  const config = (cmd: string, ...devids: string[]): AppAction => ({
    type: 'config-devices',
    cmd,
    payload: devids.map((devid) => ({ devid, type: 'SWITCH' })),
  });
  const before = rootReducer(undefined, config('sync', 'first', 'second'));
  const joined = rootReducer(before, config('response', 'last'));
  const fetched = rootReducer(joined, config('sync', 'first', 'second', 'last'));
  for (const state of [joined, fetched])
    expect(selectNewDevices(state)[0].devices.map(({ devid }) => devid)).toEqual(['last', 'second', 'first']);
});
