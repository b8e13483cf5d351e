import { useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingInitial } from '@/screens/auth/LoadingInitial';
import { Login } from '@/screens/auth/Login';
import { ComingLater } from '@/screens/ComingLater';
import { Dashboard } from '@/screens/dashboard/Dashboard';
import { ListHome } from '@/screens/homes/ListHome';
import { Body } from '@/ui/bodies';
import { IntroduceFunction } from '@/ui/IntroduceFunction';
import { common } from '@/ui/theme';
import { automationScreens } from './automationScreens';
import { cameraScreens } from './cameraScreens';
import { type EngineerKey, engineerRoutes } from './engineerRoutes';
import { hubScreens } from './hubScreens';
import { lazyScreen, readyScreen, type Screen, useScreen } from './lazyScreen';
import { logScreens } from './logScreens';
import { musicScreens } from './musicScreens';
import { OwnScreens } from './ownScreens';
import type { PaneKey, paneRoutes } from './paneRoutes';
import { type PhoneKey, phoneRoutes } from './phoneRoutes';
import { remoteScreens } from './remoteScreens';
import { ScreenBoundary } from './ScreenBoundary';
import { securityScreens } from './securityScreens';
import { settingScreens } from './settingScreens';
import { structureScreens } from './structureScreens';
import { tabletRoutes } from './tabletRoutes';
import { voiceSpeakerScreens } from './voiceSpeakerScreens';

const palette = common();

type ScreenKey = PhoneKey | PaneKey | EngineerKey | 'room';

/**
 * The screens by route key. A new one gets its line here:
 * `appIntro: lazyScreen(() => import('@/screens/auth/AppIntro').then(({ AppIntro }) => AppIntro)),`
 * From then on `navigation.open('appIntro', …)` takes the properties of that component, and no others.
 */
const screens = {
  loadingInitial: readyScreen(() => LoadingInitial),
  appIntro: lazyScreen(() => import('@/screens/auth/AppIntro').then(({ AppIntro }) => AppIntro)),
  login: readyScreen(() => Login),
  register: lazyScreen(() => import('@/screens/auth/Register').then(({ Register }) => Register)),
  forgotPassword: lazyScreen(() =>
    import('@/screens/auth/ForgotPassword').then(({ ForgotPassword }) => ForgotPassword),
  ),
  createPassword: lazyScreen(() =>
    import('@/screens/auth/CreatePassword').then(({ CreatePassword }) => CreatePassword),
  ),
  listHome: readyScreen(() => ListHome),
  addHome: lazyScreen(() => import('@/screens/homes/form/AddHome').then(({ AddHome }) => AddHome)),
  editHome: lazyScreen(() => import('@/screens/homes/form/EditHome').then(({ EditHome }) => EditHome)),
  addressHome: lazyScreen(() =>
    import('@/screens/homes/address/AddressHome').then(({ AddressHome }) => AddressHome),
  ),
  dashboard: readyScreen(() => Dashboard),
  roomStack: lazyScreen(() => import('@/screens/rooms/RoomStack').then(({ RoomStack }) => RoomStack)),
  room: lazyScreen(() =>
    import('@/screens/rooms/RoomTabletSplit').then(({ RoomTabletSplit }) => RoomTabletSplit),
  ),
  selectShortcutScene: lazyScreen(() =>
    import('@/screens/dashboard/favourites/ShortcutScenePicker').then(
      ({ ShortcutSceneList }) => ShortcutSceneList,
    ),
  ),
  selectShortcutDevices: lazyScreen(() =>
    import('@/screens/dashboard/favourites/ShortcutDevicePicker').then(
      ({ ShortcutDeviceTabs }) => ShortcutDeviceTabs,
    ),
  ),
  sortDevicesFavorite: lazyScreen(() =>
    import('@/screens/dashboard/favourites/SortFavoriteDevices').then(
      ({ SortFavoriteDevices }) => SortFavoriteDevices,
    ),
  ),
  sortScenes: lazyScreen(() =>
    import('@/screens/dashboard/favourites/SortFavoriteScenes').then(
      ({ SortFavoriteScenes }) => SortFavoriteScenes,
    ),
  ),
  sortDevicesInRoom: lazyScreen(() =>
    import('@/screens/rooms/settings/SortRoomDevices').then(({ SortRoomDevices }) => SortRoomDevices),
  ),
  chooseSensor: lazyScreen(() =>
    import('@/screens/rooms/settings/ChooseRoomSensors').then(({ ChooseRoomSensors }) => ChooseRoomSensors),
  ),
  roomDetail: lazyScreen(() =>
    import('@/screens/rooms/detail/RoomDetailView').then(({ RoomDetailView }) => RoomDetailView),
  ),
  engineerMenu: lazyScreen(() =>
    import('@/screens/engineer/EngineerMenu').then(({ EngineerMenu }) => EngineerMenu),
  ),
  introduceSettting: readyScreen(() => IntroduceFunction),
  empty: readyScreen(() => IntroduceFunction),
  ...automationScreens,
  ...remoteScreens,
  ...musicScreens,
  ...voiceSpeakerScreens,
  ...securityScreens,
  ...settingScreens,
  ...logScreens,
  ...structureScreens,
  ...hubScreens,
  inital: readyScreen(() => EmptyPane),
  ...cameraScreens,
} satisfies Partial<Record<ScreenKey, Screen>>;

declare module '@/handles/navigation' {
  interface Routes {
    key: ScreenKey | 'tabbar' | 'tab_1' | 'tab_2' | 'tab_3' | 'tab_4' | 'tab_5';
    screens: typeof screens;
    pane: keyof typeof paneRoutes;
  }
}

const firstScreens = [phoneRoutes, tabletRoutes, engineerRoutes].flatMap(({ tabStacks }): string[] =>
  tabStacks.map(({ keys }) => keys[0]),
);

/** Draws the screen of a route, with the route's parameters as its properties. */
export function RouteScreen({ route: { name, params } }: { route: { name: string; params?: object } }) {
  const own = useContext(OwnScreens)?.[name];
  const entry = (screens as Record<string, Screen>)[own ?? name];
  const Screen = useScreen(entry);
  const isFirst = firstScreens.includes(name);
  if (!entry) return <ComingLater title={titleOf(name)} back={!isFirst} />;
  if (!Screen) return <View style={[styles.full, { backgroundColor: palette.BACKGROUND_GRADIENT2 }]} />;
  return (
    <ScreenBoundary isFirst={isFirst}>
      <Screen {...params} />
    </ScreenBoundary>
  );
}

/** "deviceInfo" reads "Device info". */
const titleOf = (key: string): string =>
  key.charAt(0).toUpperCase() + key.slice(1).replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

const EmptyPane = () => <Body rightImage paddingLeft={false} />;

const styles = StyleSheet.create({ full: { flex: 1 } });
