/*
 * Runs the real router with the route tables for installers and tablets, while the screens
 * themselves are stubbed out. Tests drive it through `navigation` and an emitted back press, then
 * read the current key or the calls that the overlays and start actions recorded. Panes are added
 * by hand, since no screen is there to mount them.
 */
import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { addPane, navigation, type Pane, type RouteKey } from '@/handles/navigation';
import { type AlertOptions, overlays } from '@/handles/overlays';
import { commonStrings } from '@/strings';
import { AppRouter } from './AppRouter';
import { createEngineerRouteHooks } from './routeHooks';
import { engineerRoutes } from './routes/engineerRoutes';
import { tabletRoutes } from './routes/tabletRoutes';

// Jest moves these mocks above the imports, so `AppRouter` gets the stub when it loads.
jest.mock('./screens', () => ({ RouteScreen: () => null }));
jest.mock('./tables/lazyScreens', () => ({ lazyScreens: {} }));

const calls: string[] = [];
const recordCall = (call: string) => () => void calls.push(call);
/**
 * All keys open within one `act`, so screens in between are passed through before React settles.
 */
const go = (...keys: RouteKey[]) =>
  act(() => {
    for (const key of keys) navigation.open(key, {} as never);
  });
const pressBack = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
  overlays.customLoading = { show: recordCall('loading shown'), hide: recordCall('loading hidden') };
});

test('the back button in the menu for installers asks before the app closes', () => {
  const starters = { autoLogin: recordCall('auto login'), refreshListHome: recordCall('refresh homes') };
  render(<AppRouter routes={engineerRoutes} hooks={createEngineerRouteHooks(starters)} />);
  // `splice(0)` also empties the list, so each check sees just the calls made since the last one.
  // Nothing from the loading overlay is expected here, because the installers' start hook doesn't
  // show it.
  expect(calls.splice(0)).toEqual(['auto login']);
  go('listHome', 'tabbar');
  // `tabbar` is also the first key of the installers' stack, so it is the name of the screen in
  // front.
  expect([calls.splice(0), navigation.currentKey()]).toEqual([['loading hidden'], 'tabbar']);
  expect(screen.queryByRole('tab')).toBeNull();
  overlays.customAlert = { alert: ({ message }) => void calls.push(`${message}`), close() {} };
  pressBack();
  expect(calls).toEqual([commonStrings.confirmExitApp]);
  go('roomFloor');
  pressBack();
  expect(navigation.currentKey()).toBe('tabbar');
  // The form for a new home needs the address screen.
  go('listHome', 'addHome', 'addressHome');
  expect(navigation.currentKey()).toBe('addressHome');
});

test('on a tablet, the back button closes the list of homes', () => {
  render(<AppRouter routes={tabletRoutes} hooks={{}} />);
  go('login', 'listHome');
  // Directly after sign-in, the list has to stay. Above the tabs it closes and uncovers the
  // dashboard.
  pressBack();
  expect(navigation.currentKey()).toBe('listHome');
  go('tabbar', 'listHome');
  pressBack();
  expect(navigation.currentKey()).toBe('dashboard');
});

test('on a tablet, a camera opens in the right pane of the settings', () => {
  render(<AppRouter routes={tabletRoutes} hooks={{}} />);
  const shown: unknown[] = [];
  const pane = { name: 'rightNaviagtionSetting', resetTo: (key: string) => void shown.push(key) };
  go('tabbar', 'playCamera');
  // `playCamera` exists only in panes here, so the router brings the pane's host screen to the
  // front and keeps the request for the pane.
  expect(navigation.currentKey()).toBe('setting');
  // Simulates that the settings screen mounts its pane after `playCamera` was opened.
  const remove = addPane(pane as unknown as Pane);
  remove();
  expect(shown).toEqual(['playCamera']);
});

test('closing a screen asks for confirmation if one of its panes has unsaved input', () => {
  let question: AlertOptions | undefined;
  overlays.customAlert = {
    alert: (options) => {
      question = options;
    },
    close() {},
  };
  render(<AppRouter routes={tabletRoutes} hooks={{}} />);
  go('tabbar', 'security');
  const name = 'securityStack';
  // With `canGoBack` false, the pane has no step of its own to take, so going back would close the
  // whole screen.
  const pane = { name, isShown: () => true, canGoBack: () => false, hasUnsavedChanges: () => true };
  const remove = addPane(pane as Partial<Pane> as Pane);
  act(() => navigation.back());
  expect(navigation.currentKey()).toBe('security');
  act(() => question?.rightButton?.onPress?.());
  expect(navigation.currentKey()).toBe('dashboard');
  question = undefined;
  // The pane still reports unsaved input, but the dashboard has nothing below it. Going back
  // closes nothing, so no question may appear.
  act(() => navigation.back());
  expect(question).toBeUndefined();
  remove();
});
