import type { RouteTable } from '../tree/routeTree';
import { list } from './keyList';
import type { PaneKey } from './paneRoutes';
import type { PhoneKey } from './phoneRoutes';

const tabStacks = [
  {
    key: 'tab_1' as const,
    icon: 'dashboard',
    keys: list('dashboard event notifi security sortDevicesFavorite sortScenes'),
    withoutTabBar: list('sortDevicesFavorite sortScenes'),
  },
  { key: 'tab_3' as const, icon: 'view-agenda', keys: list('scene'), withoutTabBar: [] },
  {
    key: 'tab_2' as const,
    icon: 'home',
    keys: list('room sortDevicesInRoom'),
    withoutTabBar: list('sortDevicesInRoom'),
  },
  { key: 'tab_4' as const, icon: 'music-note', keys: list('speaker'), withoutTabBar: [] },
  {
    key: 'tab_5' as const,
    icon: 'menu',
    keys: list('setting security selectFloor selectFlow'),
    withoutTabBar: list('selectFloor selectFlow'),
  },
];

const rootKeys = list(`
  loadingInitial appIntro login register forgotPassword createPassword listHome addHome listHC addressHome
  setupTuts0 setupTuts1 setupTuts2 setupAddMac selectTypeConnection setupLan
`);

/** Few screens, because tablets show lists on the left and open everything else in the pane beside them. */
export const tabletRoutes = {
  rootKeys,
  tabStacks,
  withoutSwipeBack: new Set([
    ...list('loadingInitial appIntro login'),
    ...tabStacks.map(({ keys }) => keys[0]),
  ]),
  paneHosts: [
    { key: 'setting', pane: 'rightNaviagtionSetting' },
    { key: 'room', pane: 'stackRooms' },
    { key: 'scene', pane: 'scenesStack' },
  ],
} satisfies RouteTable;

/** Keys that tablets don't need: they have another screen instead, or none. */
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

/** A screen that is missing here opens on phones but does nothing on tablets. Add it above or to `paneRoutes`. */
export const missingOnTablets: Record<Exclude<PhoneKey, TabletKey | PhoneOnlyKey>, never> = {};
