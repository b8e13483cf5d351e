import type { RouteTable } from '../tree/routeTree';
import { splitKeys } from './keyList';
import type { PaneKey } from './paneRoutes';
import type { PhoneKey } from './phoneRoutes';

const tabStacks = [
  {
    key: 'tab_1' as const,
    icon: 'dashboard',
    keys: splitKeys('dashboard event notifi security sortDevicesFavorite sortScenes'),
    withoutTabBar: splitKeys('sortDevicesFavorite sortScenes'),
  },
  { key: 'tab_3' as const, icon: 'view-agenda', keys: splitKeys('scene'), withoutTabBar: [] },
  {
    key: 'tab_2' as const,
    icon: 'home',
    keys: splitKeys('room sortDevicesInRoom'),
    withoutTabBar: splitKeys('sortDevicesInRoom'),
  },
  { key: 'tab_4' as const, icon: 'music-note', keys: splitKeys('speaker'), withoutTabBar: [] },
  {
    key: 'tab_5' as const,
    icon: 'menu',
    keys: splitKeys('setting security selectFloor selectFlow'),
    withoutTabBar: splitKeys('selectFloor selectFlow'),
  },
];

const rootKeys = splitKeys(`
  loadingInitial appIntro login register forgotPassword createPassword listHome addHome listHC addressHome
  setupTuts0 setupTuts1 setupTuts2 setupAddMac selectTypeConnection setupLan
`);

/** Few screens, because tablets show lists on the left and open everything else in the pane beside them. */
export const tabletRoutes = {
  rootKeys,
  tabStacks,
  withoutSwipeBack: new Set([
    ...splitKeys('loadingInitial appIntro login'),
    ...tabStacks.map(({ keys }) => keys[0]),
  ]),
  paneHosts: [
    { key: 'setting', pane: 'rightNaviagtionSetting' },
    { key: 'room', pane: 'stackRooms' },
    { key: 'scene', pane: 'scenesStack' },
  ],
} satisfies RouteTable;

/** Route keys that only phones use. Tablets show a different screen instead, or none. */
type PhoneOnlyKey =
  | 'roomStack'
  | 'selectShortcutScene'
  | 'selectShortcutDevices'
  | 'addFloor'
  | 'addRoom'
  | 'musicUSB'
  | 'chooseTemplate'
  | 'devSupport'
  | 'checkDataApp';

type TabletKey = (typeof rootKeys)[number] | (typeof tabStacks)[number]['keys'][number] | PaneKey;

/** Doesn't compile if tablets lack one of the phones' screens. Add its key above or to `paneRoutes`. */
export const missingOnTablets: Record<Exclude<PhoneKey, TabletKey | PhoneOnlyKey>, never> = {};
