import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { memo, useEffect, useRef } from 'react';
import { enableScreens } from 'react-native-screens';
import { global } from '@/handles/global';
import { overlays } from '@/handles/overlays';
import { device } from '@/platform/device';
import { onHardwareBack } from '@/platform/input/hardwareBack';
import { onLink } from '@/platform/phone/links';
import { followLink } from './followLink';
import { goBackByButton } from './hardwareBackPolicy';
import { mountRouter } from './mountRouter';
import { rootKeys, tabStacks, withoutSwipeBack } from './routeKeys';
import { RouteScreen } from './screens';
import { Tabbar } from './Tabbar';
import { getSceneStyle, transitionConfig } from './transitions';

interface PhoneRouterProps {
  autoLogin(): void;
  refreshListHome?(): void;
}

// Phones do so by themselves; in a browser the tabs in the background would stay visible behind the one in front.
if (device.platform === 'web') enableScreens();

const Root = createStackNavigator();
const Tabs = createBottomTabNavigator();
const Stack = createStackNavigator();

/** The screens of the app. It never draws again: what it takes from the theme holds until the next start. */
export const PhoneRouter = memo(
  function PhoneRouter({ autoLogin, refreshListHome }: PhoneRouterProps) {
    const container = useRef(createNavigationContainerRef()).current;
    const unmount = useRef<() => void>(undefined);
    useEffect(() => () => unmount.current?.(), []);
    useEffect(() => onHardwareBack(goBackByButton), []);
    useEffect(() => onLink(followLink), []);

    const connect = () => {
      unmount.current = mountRouter(container, {
        loadingInitial: {
          onEnter() {
            closeWindows();
            overlays.customLoading?.show();
            autoLogin();
          },
          onLeave: () => overlays.customLoading?.hide(),
        },
        listHome: { onEnter: refreshListHome },
        // Choosing a home leaves the veil to the dashboard.
        dashboard: { onEnter: () => overlays.customLoading?.hide() },
        speaker: { onEnter: () => overlays.speakerPannel?.show() },
      });
    };

    return (
      <NavigationContainer ref={container} onReady={connect} documentTitle={{ enabled: false }}>
        <Root.Navigator screenOptions={cardOptions}>
          {rootKeys.map((key) => (
            <Root.Screen
              key={key}
              name={key}
              component={RouteScreen}
              options={{ gestureEnabled: !withoutSwipeBack.has(key) }}
            />
          ))}
          <Root.Screen name="tabbar" component={TabContainer} options={{ gestureEnabled: false }} />
        </Root.Navigator>
      </NavigationContainer>
    );
  },
  () => true,
);

/** What floats over the screens of a session ends with it. */
function closeWindows(): void {
  global.camera?.hide();
  overlays.LearnIr?.close();
  overlays.overlay?.hide();
}

const TabContainer = () => (
  <Tabs.Navigator
    backBehavior="none"
    screenOptions={{ headerShown: false, sceneStyle: { backgroundColor: 'transparent' } }}
    tabBar={({ state }) => <Tabbar state={state} />}
  >
    {tabStacks.map(({ key, keys }) => (
      <Tabs.Screen key={key} name={key}>
        {() => <TabScreens keys={keys} />}
      </Tabs.Screen>
    ))}
  </Tabs.Navigator>
);

const TabScreens = ({ keys }: { keys: string[] }) => (
  <Stack.Navigator screenOptions={cardOptions}>
    {keys.map((key) => (
      <Stack.Screen
        key={key}
        name={key}
        component={RouteScreen}
        options={withoutSwipeBack.has(key) ? { gestureEnabled: false } : undefined}
      />
    ))}
  </Stack.Navigator>
);

const cardOptions = ({ route }: { route: { name: string; params?: object } }): StackNavigationOptions => ({
  headerShown: false,
  ...getSceneStyle(),
  ...transitionConfig(route),
});
