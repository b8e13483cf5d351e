/*
 * Follows links against a stubbed router and store, then checks which screens were opened and in
 * what order. `follow` installs both stubs before each link, and a link counts as ignored when
 * nothing reaches the router.
 */
import { addPane, type Pane, setActivePane, setRouter } from '@/handles/navigation';
import { type AppStore, publishStore } from '@/store/storeHandle';
import { openDeepLink } from './openDeepLink';

const opened: unknown[] = [];
/**
 * Each opening adds two entries, a key and its parameters. The returned array is shared, so check
 * it before the next call empties it.
 */
const follow = (url: string, token?: string) => {
  opened.length = 0;
  setRouter({ open: (key: string, params?: object) => opened.push(key, params) } as never);
  publishStore({ getState: () => ({ config: { token } }) } as unknown as AppStore);
  openDeepLink(url);
  return opened;
};

test.each([
  ['tavin://tabbar/tab_5/updateFirmwareHC?home_id=12&hideTabBar=1', { home_id: '12' }],
  ['tavin://tabbar/tab_5/updateFirmwareHC', {}],
])('the link %s opens the firmware screen in the settings tab', (url, params) => {
  // The tab comes first, without parameters. `home_id` stays the text "12", and `hideTabBar` is
  // dropped.
  expect(follow(url, 'token')).toEqual(['tab_5', undefined, 'updateFirmwareHC', params]);
  expect(follow(url)).toEqual([]);
});

test.each([
  'tavin://tabbar/tab_5/devSupport',
  'tavin://tabbar/tab_5/addOrEditFloor',
  'tavin://login',
  'tavin://',
  'https://tabbar/tab_5/playCamera',
])('the link %s is ignored', (url) => expect(follow(url, 'token')).toEqual([]));

test('a link replaces the screens of the active pane', () => {
  const from: string[] = [];
  const pane = {
    name: 'rightNaviagtionSetting',
    hasRoute: (key: string) => key === 'playCamera',
    isShown: () => true,
    open: () => void from.push('inside'),
    resetTo: () => void from.push('outside'),
  } as Partial<Pane> as Pane;
  const remove = addPane(pane);
  setActivePane(pane);
  // The link clears the active pane before it opens anything, so `resetTo` runs instead of `open`.
  follow('tavin://tabbar/tab_5/playCamera?camera=7', 'token');
  expect(from).toEqual(['outside']);
  remove();
});
