import { act, render } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { AppState } from 'react-native';
import { legacy_createStore as createStore } from 'redux';
import { fetchRemoteConfig } from '@/platform/network/remoteConfig';
import { setTheme, setTypeDisplay } from '@/store/actions/configActions';
import type { AppAction } from '@/store/appAction';
import { type RootState, rootReducer } from '@/store/rootState';
import { AppLifecycleView } from './AppLifecycleView';

jest.mock('./MainContainer', () => ({ MainContainer: () => null }));
jest.mock('@/platform/network/remoteConfig');
const remoteConfig = jest.mocked(fetchRemoteConfig);

async function start() {
  const actions: string[] = [];
  const store = createStore((state: RootState | undefined, action: AppAction) => {
    if (action.type === 'APP_STATE_CHANGE') actions.push(String(action.payload));
    return rootReducer(state, action);
  });
  const needLoading = jest.fn();
  const listen = jest.spyOn(AppState, 'addEventListener');
  render(<AppLifecycleView needLoading={needLoading} />, withStore(store));
  await act(async () => {});
  const change = listen.mock.lastCall?.[1] as (state: string) => void;
  return { store, actions, needLoading, change };
}

test('dispatches an action when the app moves to the foreground or background', async () => {
  remoteConfig.mockRejectedValue(new Error('offline'));
  const { actions, change } = await start();
  for (const state of ['active', 'active', 'unknown', 'active', 'inactive', 'background']) change(state);
  expect(actions).toEqual([
    'APP_STATE_FOREGROUND',
    'APP_STATE_FOREGROUND',
    'APP_STATE_INACTIVE',
    'APP_STATE_BACKGROUND',
  ]);
});

test.each([
  [{ log_config: '{"number_press":4}' }, 4],
  [{ log_config: '{"number_pr' }, 6],
  [{}, 6],
])('with the remote config %j, the log opens after %d taps', async (answer, taps) => {
  remoteConfig.mockResolvedValue(answer);
  const { store } = await start();
  expect(store.getState().config.logConfig).toEqual({ enable: true, number_press: taps, url_server: '' });
});

test('changing the theme or the icon size restarts the app', async () => {
  remoteConfig.mockResolvedValue({});
  const { store, needLoading } = await start();
  act(() => void store.dispatch({ type: 'SET_VIBRATE', payload: false }));
  expect(needLoading).not.toHaveBeenCalled();
  act(() => void store.dispatch(setTheme('light-theme')));
  expect(needLoading).toHaveBeenCalledTimes(1);
  act(() => void store.dispatch(setTypeDisplay({ iconSizeType: 'Large' })));
  expect(needLoading).toHaveBeenCalledTimes(2);
});
