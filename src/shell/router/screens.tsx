import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadingInitial } from '@/screens/auth/LoadingInitial';
import { Login } from '@/screens/auth/Login';
import { ComingLater } from '@/screens/ComingLater';
import { ListHome } from '@/screens/homes/ListHome';
import { isTablet } from '@/store/appUtils';
import { common } from '@/ui/theme';
import { lazyScreen, type Screen } from './lazyScreen';
import { tabStacks } from './routeKeys';

/**
 * The screens by route key. A new one gets its line here:
 * `appIntro: lazyScreen(() => import('@/screens/auth/AppIntro').then(({ AppIntro }) => AppIntro)),`
 * Those that most starts lead through are there from the beginning.
 */
const screens: Record<string, Screen> = {
  loadingInitial: LoadingInitial,
  appIntro: lazyScreen(() => import('@/screens/auth/AppIntro').then(({ AppIntro }) => AppIntro)),
  login: Login,
  listHome: ListHome,
  dashboard: lazyScreen(() => import('@/screens/dashboard/Dashboard').then(({ Dashboard }) => Dashboard)),
  roomStack: lazyScreen(() =>
    isTablet
      ? import('@/screens/rooms/RoomTabletSplit').then(({ RoomTabletSplit }) => RoomTabletSplit)
      : import('@/screens/rooms/RoomStack').then(({ RoomStack }) => RoomStack),
  ),
  setting: lazyScreen(() => import('@/screens/settings/Setting').then(({ Setting }) => Setting)),
};

/** Draws the screen of a route, with the route's parameters as its properties. */
export function RouteScreen({ route: { name, params } }: { route: { name: string; params?: object } }) {
  const Screen = screens[name];
  if (!Screen) {
    const isFirstOfTab = tabStacks.some(({ keys }) => keys[0] === name);
    return <ComingLater title={titleOf(name)} back={!isFirstOfTab} />;
  }
  return (
    <Suspense fallback={<View style={[styles.full, { backgroundColor: common().BACKGROUND_GRADIENT2 }]} />}>
      <Screen {...params} />
    </Suspense>
  );
}

/** "deviceInfo" reads "Device info". */
const titleOf = (key: string): string =>
  key.charAt(0).toUpperCase() + key.slice(1).replace(/[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

const styles = StyleSheet.create({ full: { flex: 1 } });
