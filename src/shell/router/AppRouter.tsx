import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { memo, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { enableScreens } from 'react-native-screens';
import { setActivePane } from '@/handles/navigation';
import { device } from '@/platform/device';
import { arePressesBlocked } from '@/platform/input/blockPresses';
import { onHardwareBack } from '@/platform/input/hardwareBack';
import { onLink } from '@/platform/phone/links';
import { PaneContext } from '@/ui/panes/PaneStack';
import { common } from '@/ui/theme';
import { handleHardwareBack } from './hardwareBackPolicy';
import { mountRouter } from './mountRouter';
import { openDeepLink } from './openDeepLink';
import { captureClick, PaneStack } from './PaneStack';
import type { RouteHook } from './routeHooks';
import { ScreenOverridesContext } from './screenOverrides';
import { RouteScreen } from './screens';
import { Tabbar } from './Tabbar';
import { getSceneStyle, transitionConfig } from './transitions';
import type { RouteTable, TabStack } from './tree/routeTree';
import { prefetchScreens } from './useScreen';

const palette = common();

interface AppRouterProps {
  /** The screens for phones, for tablets or for installers. */
  routes: RouteTable;
  hooks: Record<string, RouteHook>;
}

// Hides background tabs in a browser, where they would stay visible behind the current tab. Phones do so by default.
if (device.platform === 'web') enableScreens();

/** Theme with a transparent background. The navigation library's default is light, and shows during transitions. */
const transparentTheme = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

const Root = createStackNavigator();
const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

/** The app's screens. Never re-renders, because routes and theme stay the same until the app restarts. */
export const AppRouter = memo(
  function AppRouter({ routes, hooks }: AppRouterProps) {
    const container = useRef(createNavigationContainerRef()).current;
    const unmount = useRef<() => void>(undefined);
    useEffect(() => () => unmount.current?.(), []);
    useEffect(() => onHardwareBack(() => handleHardwareBack(routes)), [routes]);
    useEffect(() => onLink(openDeepLink), []);
    useEffect(prefetchScreens, []);

    const connect = () => {
      unmount.current = mountRouter(container, routes, hooks);
    };

    const swipeBack = (key: string) => ({ gestureEnabled: !routes.withoutSwipeBack.has(key) });
    const tabContainer = () => (
      <Tabs.Navigator
        backBehavior="none"
        screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: 'transparent' } }}
        tabBar={({ state }) =>
          routes.tabStacks.length > 1 && <Tabbar state={state} tabStacks={routes.tabStacks} />
        }
      >
        {routes.tabStacks.map((stack) => (
          <Tabs.Screen key={stack.key} name={stack.key}>
            {() => tabScreens(stack)}
          </Tabs.Screen>
        ))}
      </Tabs.Navigator>
    );
    const tabScreens = ({ keys }: TabStack) => (
      <Stack.Navigator screenOptions={cardOptions}>
        {keys.map((key) => (
          <Stack.Screen key={key} name={key} component={RouteScreen} options={swipeBack(key)} />
        ))}
      </Stack.Navigator>
    );

    return (
      <PaneContext value={PaneStack}>
        <View
          // This background is visible after one screen has gone and before the next one appears.
          style={[styles.full, { backgroundColor: palette.BACKGROUND_GRADIENT2 }]}
          onStartShouldSetResponderCapture={() => {
            if (arePressesBlocked()) return true;
            setActivePane(undefined);
            return false;
          }}
          onFocus={() => setActivePane(undefined)}
          {...captureClick(() => setActivePane(undefined))}
        >
          <ScreenOverridesContext value={routes.screenOverrides}>
            <NavigationContainer
              ref={container}
              theme={transparentTheme}
              onReady={connect}
              documentTitle={{ enabled: false }}
            >
              <Root.Navigator screenOptions={cardOptions}>
                {routes.rootKeys.map((key) => (
                  <Root.Screen key={key} name={key} component={RouteScreen} options={swipeBack(key)} />
                ))}
                {routes.tabStacks.length > 0 && (
                  <Root.Screen name="tabbar" options={{ gestureEnabled: false }}>
                    {tabContainer}
                  </Root.Screen>
                )}
              </Root.Navigator>
            </NavigationContainer>
          </ScreenOverridesContext>
        </View>
      </PaneContext>
    );
  },
  () => true,
);

interface Card {
  route: { key: string; name: string; params?: object };
  navigation: { getState(): { routes: { key: string; name: string }[] } };
}

const cardOptions = ({ route, navigation }: Card): StackNavigationOptions => {
  const { routes } = navigation.getState();
  const below = routes[routes.findIndex(({ key }) => key === route.key) - 1];
  return { headerShown: false, ...getSceneStyle(), ...transitionConfig(route, below?.name) };
};

const styles = StyleSheet.create({ full: { flex: 1 } });
