import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { BackHandler, DeviceEventEmitter } from 'react-native';
import { PanGestureHandler } from 'react-native-gesture-handler';
import { runWithLoading } from '@/handles/feedback';
import { global } from '@/handles/global';
import { navigation, type Pane, type RouteKey, setActivePane } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { blockPresses } from '@/platform/input/blockPresses';
import type { ApiResult } from '@/store/types';
import type { CustomNavBar } from '@/ui';
import { AppRouter } from './AppRouter';
import { createUserRouteHooks } from './routeHooks';
import { phoneRoutes } from './routes/phoneRoutes';

// The tests identify screens by their route keys. The real screens would need the whole app.
jest.mock('./screens', () => {
  const { CustomNavBar: Bar } = jest.requireActual<{ CustomNavBar: typeof CustomNavBar }>('@/ui');
  const { useUnsavedWarning } = jest.requireActual<typeof import('@/ui/editing/unsavedChanges')>(
    '@/ui/editing/unsavedChanges',
  );
  return {
    RouteScreen({ route }: { route: { params?: { isUnsaved?: boolean; title?: string } } }) {
      useUnsavedWarning(!!route.params?.isUnsaved);
      return <Bar {...route.params} />;
    },
  };
});
jest.mock('./tables/lazyScreens', () => ({ lazyScreens: {} }));

const device = { devid: 'lamp', type: 'SWITCH' };
const calls: string[] = [];
const recordCall = (call: string) => () => void calls.push(call);
const go = (...keys: string[]) =>
  act(() => {
    for (const key of keys) navigation.open(key as RouteKey, {} as never);
  });
const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
  overlays.customLoading = { show: recordCall('loading shown'), hide: recordCall('loading hidden') };
  overlays.speakerPannel = { show: recordCall('speaker'), hide: recordCall('no speaker') };
  render(
    <AppRouter
      routes={phoneRoutes}
      hooks={createUserRouteHooks({
        autoLogin: recordCall('auto login'),
        refreshListHome: recordCall('refresh homes'),
      })}
    />,
  );
});

test('runs the hooks of a screen when that screen appears or disappears', () => {
  expect(calls.splice(0)).toEqual(['loading shown', 'auto login']);
  go('listHome');
  expect(calls.splice(0)).toEqual(['loading hidden', 'refresh homes']);
  go('addHome');
  expect(calls.splice(0)).toEqual([]);
  act(() => navigation.back());
  expect(calls.splice(0)).toEqual(['refresh homes']);
  go('tabbar', 'tab_4', 'tab_1');
  expect(calls.splice(0)).toEqual(['loading hidden', 'speaker', 'loading hidden']);
  act(() => navigation.reset('loadingInitial'));
  expect(calls.splice(0)).toEqual(['loading shown', 'auto login']);
});

test('returning to the loading screen closes open overlays', () => {
  go('tabbar');
  global.camera = { hide: recordCall('camera') } as unknown as typeof global.camera;
  overlays.LearnIr = { alert: () => {}, close: recordCall('PIN prompt') };
  overlays.alarm = { alert: () => {}, close: recordCall('alarm') };
  overlays.overlay = { show: () => {}, hide: recordCall('panel'), forceUpdate: () => {} };
  calls.length = 0;
  act(() => navigation.reset('loadingInitial'));
  expect(calls).toEqual(expect.arrayContaining(['camera', 'PIN prompt', 'alarm', 'panel']));
});

test.each([
  [['login'], 'login', true],
  [['tabbar'], 'dashboard', false],
  [['tabbar', 'deviceInfo'], 'dashboard', false],
  [['tabbar', 'tab_2'], 'roomStack', false],
  [['tabbar', 'listHome'], 'listHome', false],
  [['tabbar', 'listHome', 'addHome'], 'listHome', false],
])("after opening %j, the phone's back button leads to %s and closes the app: %s", (keys, key, isLeft) => {
  const exit = jest.spyOn(BackHandler, 'exitApp').mockImplementation(() => {});
  go(...keys);
  pressBack();
  expect([navigation.currentKey(), exit.mock.calls.length > 0]).toEqual([key, isLeft]);
  exit.mockRestore();
});

test('the back button of the phone works like the back arrow of the visible screen', () => {
  go('tabbar');
  const onLeft = recordCall('ask whether to save');
  act(() => navigation.open('deviceInfo', { device, onLeft } as never));
  go('schedule');
  pressBack();
  expect([navigation.currentKey(), calls.includes('ask whether to save')]).toEqual(['deviceInfo', false]);
  pressBack();
  expect([navigation.currentKey(), calls.at(-1)]).toEqual(['deviceInfo', 'ask whether to save']);
  go('tab_5');
  pressBack();
  expect([navigation.currentKey(), calls.length]).toEqual([
    'setting',
    calls.indexOf('ask whether to save') + 1,
  ]);
});

test('the back button has no effect while changes are being saved', async () => {
  go('tabbar', 'deviceInfo');
  let answer = (_: ApiResult) => {};
  const saving = runWithLoading(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  pressBack();
  expect(navigation.currentKey()).toBe('deviceInfo');
  answer({ success: true, statusCode: 200 });
  await saving;
  pressBack();
  expect(navigation.currentKey()).toBe('dashboard');
});

test('TypeScript checks the parameters of each screen', () => {
  go('tabbar');
  act(() => {
    // @ts-expect-error the room is missing
    navigation.open('roomDetail');
    // @ts-expect-error the home list has no such parameter
    navigation.open('listHome', { backToMian: true });
  });
  expect(navigation.currentKey()).toBe('listHome');
});

test('a double press opens a screen once', () => {
  go('tabbar');
  act(() => {
    navigation.open('deviceInfo', { device });
    navigation.open('deviceInfo', { device });
    // @ts-expect-error there is no such route key
    navigation.open('noSuchScreen');
    navigation.back();
  });
  expect(navigation.currentKey()).toBe('dashboard');
});

test('the second tap of a double tap, which is ignored, keeps the pane of the first tap active', () => {
  go('tabbar');
  setActivePane({ isShown: () => true, currentKey: () => 'addOrEditRoom' } as Partial<Pane> as Pane);
  const touch = () => fireEvent(screen.getAllByRole('tab')[0], 'startShouldSetResponderCapture');
  blockPresses();
  touch();
  expect(navigation.currentKey()).toBe('addOrEditRoom');
  act(() => jest.advanceTimersByTime(1000));
  touch();
  expect(navigation.currentKey()).toBe('dashboard');
});

test('`hideTabBar: false` shows the tab bar on a screen that hides it by default', () => {
  go('tabbar', 'playCamera');
  expect(screen.queryByRole('tab')).toBeNull();
  act(() => navigation.refresh({ hideTabBar: false }));
  expect(screen.getAllByRole('tab')).toHaveLength(5);
});

test('pressing another tab returns to the screen that was open there', () => {
  const press = (name: string) => {
    fireEvent.press(screen.getByRole('tab', { name }));
    return navigation.currentKey();
  };
  go('tabbar', 'event', 'tab_2', 'deviceInfo');
  expect(press('Dashboard')).toBe('event');
  expect(press('Rooms')).toBe('deviceInfo');
  act(() => navigation.back());
  go('roomDetail', 'addOrEditRoom');
  expect(press('Rooms')).toBe('roomDetail');
  expect(press('Rooms')).toBe('roomStack');
  expect(press('Rooms')).toBe('roomStack');
});

test.each([
  ['pressing the selected tab', () => fireEvent.press(screen.getByRole('tab', { name: 'Settings' }))],
  ["the phone's back button", pressBack],
])('%s asks before unsaved input is discarded', (_, leave) => {
  const dialogs: AlertOptions[] = [];
  overlays.customAlert = { alert: (options) => void dialogs.push(options), close: () => {} };
  go('tabbar', 'tab_5');
  act(() => navigation.open('userInfo', { isUnsaved: true } as never));
  leave();
  expect([navigation.currentKey(), dialogs.length]).toEqual(['userInfo', 1]);
  act(() => dialogs[0].rightButton?.onPress?.());
  expect(navigation.currentKey()).toBe('setting');
});

test('the back arrow discards unsaved input without asking', () => {
  const alert = jest.fn();
  overlays.customAlert = { alert, close: () => {} };
  go('tabbar', 'tab_5');
  act(() => navigation.open('userInfo', { isUnsaved: true } as never));
  fireEvent.press(screen.getAllByRole('button', { name: 'Back' }).slice(-1)[0]);
  expect([navigation.currentKey(), alert.mock.calls]).toEqual(['setting', []]);
});

test("swiping from the edge doesn't close a screen with unsaved input", () => {
  const canSwipeBack = () => screen.UNSAFE_getAllByType(PanGestureHandler).at(-1)?.props.enabled;
  go('tabbar', 'tab_5', 'userInfo');
  expect(canSwipeBack()).toBe(true);
  act(() => navigation.refresh({ isUnsaved: true }));
  expect(canSwipeBack()).toBe(false);
  act(() => navigation.refresh({ isUnsaved: false }));
  expect(canSwipeBack()).toBe(true);
});
