import { phoneRoutes } from '../routes/phoneRoutes';
import type { OpenRoutes } from './openRoutes';
import { findActiveScreen, routeTree } from './routeTree';

const { back, jump, open, refresh, reset } = routeTree(phoneRoutes);

const start: OpenRoutes = { index: 0, routes: [{ name: 'loadingInitial' }] };
const openAll = (...keys: string[]) => keys.reduce((root, key) => open(root, key), start);
const names = ({ routes }: OpenRoutes) => routes.map(({ name }) => name);
const place = (root: OpenRoutes) => [findActiveScreen(root).tab, findActiveScreen(root).route.name];

test.each([
  // the keys opened in turn, then the resulting tab and screen in front
  [
    ['login', 'register'],
    [undefined, 'register'],
  ],
  [['tabbar'], ['tab_1', 'dashboard']],
  [
    ['tabbar', 'tab_4'],
    ['tab_4', 'speaker'],
  ],
  [
    ['tabbar', 'tab_2', 'deviceInfo'],
    ['tab_2', 'deviceInfo'],
  ],
  [
    ['tabbar', 'tab_2', 'playCamera'],
    ['tab_5', 'playCamera'],
  ],
  [
    ['tabbar', 'playCamera'],
    ['tab_1', 'playCamera'],
  ],
  [
    ['tabbar', 'settingOTA'],
    [undefined, 'settingOTA'],
  ],
  [
    ['tabbar', 'tab_5', 'settingOTA'],
    ['tab_5', 'settingOTA'],
  ],
  [['notifi'], ['tab_1', 'notifi']],
  [
    ['tabbar', 'deviceInfo', 'dashboard'],
    ['tab_1', 'dashboard'],
  ],
  [
    ['tabbar', 'noSuchScreen'],
    ['tab_1', 'dashboard'],
  ],
])('after opening %j in turn, the visible tab and screen are %j', (keys, expected) => {
  expect(place(openAll(...keys))).toEqual(expected);
});

test('choosing a home again shows the first screen of each tab', () => {
  const root = openAll('tabbar', 'tab_2', 'deviceInfo', 'listHome', 'tabbar');
  expect(names(root)).toEqual(['loadingInitial', 'tabbar']);
  expect(place(root)).toEqual(['tab_1', 'dashboard']);
  expect(place(open(root, 'tab_2'))).toEqual(['tab_2', 'roomStack']);
});

test('opening the visible sign-in screen again does not add a second one', () => {
  expect(names(openAll('login', 'login'))).toEqual(['loadingInitial', 'login']);
});

test('`back` closes the top screen of the open tab', () => {
  const root = openAll('tabbar', 'tab_2', 'deviceInfo', 'deviceHistory');
  expect(place(back(root))).toEqual(['tab_2', 'deviceInfo']);
  expect(place(back(back(back(back(root)))))).toEqual(['tab_2', 'roomStack']);
  expect(place(back(openAll('tabbar', 'listHome')))).toEqual(['tab_1', 'dashboard']);
  expect(place(back(start))).toEqual([undefined, 'loadingInitial']);
});

test('`jump` closes all screens above the requested one', () => {
  const root = openAll('listHome', 'tabbar', 'tab_5', 'hcInfos', 'setupTuts1', 'setupTuts2');
  expect(place(jump(root, 'hcInfos'))).toEqual(['tab_5', 'hcInfos']);
  expect(place(jump(root, 'setupTuts1'))).toEqual([undefined, 'setupTuts1']);
  expect(names(jump(root, 'listHome'))).toEqual(['loadingInitial', 'listHome']);
  expect(place(jump(root, 'listHC'))).toEqual([undefined, 'listHC']);
});

test('`reset` leaves only the requested screen open', () => {
  expect(names(reset(openAll('login', 'tabbar'), 'loadingInitial'))).toEqual(['loadingInitial']);
});

test('`refresh` changes the parameters of the visible screen', () => {
  const root = refresh(open(openAll('tabbar'), 'playCamera', { camera: 7 }), { hideTabBar: false });
  expect(findActiveScreen(root).route.params).toEqual({ camera: 7, hideTabBar: false });
  expect(findActiveScreen(back(root)).route.params).toBeUndefined();
});
