/*
 * Describes the installers' routes: one stack that starts with `tabbar`, under the same root
 * screens as on phones. The overrides put other screens behind three of its keys, while navigation
 * still uses the original keys.
 */
import type { RouteTable } from '../tree/routeTree';
import { splitKeys } from './keyList';
import { phoneRoutes } from './phoneRoutes';

const tabStacks = [
  {
    key: 'engineer' as const,
    icon: '',
    keys: splitKeys(`
      tabbar roomFloor configDevices configListHC configListHcChooseTypeConnect deviceInfo configListDevices
      selectRoomAddDevice configRule configScene configSchedule
    `),
    withoutTabBar: [],
  },
];

/** Installers have a single stack of screens instead of tabs. */
export const engineerRoutes = {
  rootKeys: phoneRoutes.rootKeys,
  tabStacks,
  withoutSwipeBack: new Set(splitKeys('loadingInitial appIntro login listHome tabbar')),
  screenOverrides: {
    tabbar: 'engineerMenu',
    configListHC: 'engineerListHC',
    deviceInfo: 'engineerDeviceInfo',
  } as const,
} satisfies RouteTable;

/**
 * Includes the override targets, such as `engineerMenu`, but not the root keys.
 */
export type EngineerKey =
  | (typeof tabStacks)[number]['keys'][number]
  | (typeof engineerRoutes.screenOverrides)[keyof typeof engineerRoutes.screenOverrides];
