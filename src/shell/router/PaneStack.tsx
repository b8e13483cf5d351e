import {
  BaseNavigationContainer,
  createNavigationContainerRef,
  NavigationContext,
  NavigationIndependentTree,
  type NavigationState,
  useTheme,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addPane, type Pane, turnTo } from '@/handles/navigation';
import { holdPresses } from '@/platform/input/holdPresses';
import { useNewest } from '@/platform/views/useNewest';
import { tellShown } from '@/ui/panes/besideList';
import type { PaneStackProps } from '@/ui/panes/PaneStack';
import { PlaceContext } from '@/ui/panes/place';
import { common } from '@/ui/theme';
import { askToDrop } from './askToDrop';
import { onOtherHome } from './onOtherHome';
import { paneRoutes } from './routes/paneRoutes';
import { RouteScreen } from './screens';
import { paneCardOptions } from './transitions';
import { closeTop, merge, type OpenRoutes, shown } from './tree/openRoutes';
import { paneTree } from './tree/paneTree';

const palette = common();

const Stack = createStackNavigator();

/** Implements all panes. Each has its own navigation tree, because a screen may contain two panes side by side. */
export function PaneStack({ name, side = 'right', leadsBack = false, hint, onFill }: PaneStackProps) {
  const host = useContext(NavigationContext);
  const theme = useTheme();
  const [container] = useState(() => createNavigationContainerRef());
  const fill = useNewest(onFill);

  const [{ pane, startAnew, unsaved }] = useState(() => {
    const unsaved = new Set<string>();
    const tree = paneTree(paneRoutes[name]);
    const root = () => container.getRootState() as unknown as OpenRoutes;
    const go = (next: OpenRoutes) => {
      if (next === root()) return;
      holdPresses();
      container.resetRoot(next as unknown as NavigationState);
    };
    const pane: Pane = {
      name,
      takes: tree.takes,
      isShown: () => host?.isFocused() ?? true,
      canGoBack: () => root().index > 0,
      // Ignores a screen that is still sliding out, because its changes have been saved or discarded.
      hasUnsaved: () => root().routes.some(({ key }) => key && unsaved.has(key)),
      open: (key, params) => go(tree.open(root(), key, params)),
      startWith(key, params) {
        const startFrom = (routes: OpenRoutes) => go(tree.startWith(routes, key, params));
        if (pane.hasUnsaved()) askToDrop(() => startFrom(tree.renew(root())));
        else startFrom(root());
      },
      jump: (key, params) => go(tree.jump(root(), key, params)),
      back: () => go(closeTop(root())),
      refresh: (params) => go(merge(root(), params)),
      currentKey: () => shown(root()).name,
      fill: (isFull) => fill.current?.(isFull),
    };
    return { pane, startAnew: () => go(tree.startWith(root(), paneRoutes[name][0][0])), unsaved };
  });

  const remove = useRef<() => void>(undefined);
  useEffect(() => () => remove.current?.(), []);

  const keys = [...new Set<string>(paneRoutes[name].flat())];
  return (
    <View
      style={[styles.pane, { backgroundColor: palette.BACKGROUND_RIGHT_TABLET }]}
      onStartShouldSetResponderCapture={() => {
        turnTo(pane);
        return false;
      }}
      onFocus={(event) => {
        turnTo(pane);
        event.stopPropagation();
      }}
      {...whenClicked(() => turnTo(pane))}
    >
      <NavigationIndependentTree>
        <BaseNavigationContainer
          ref={container}
          theme={theme}
          onReady={() => {
            const tell = () => tellShown(name, container.getRootState()?.routes);
            const stops = [
              addPane(pane),
              onOtherHome(startAnew),
              container.addListener('state', tell),
              () => tellShown(name, undefined),
            ];
            tell();
            remove.current = () => {
              for (const stop of stops) stop();
            };
          }}
        >
          <Stack.Navigator
            screenOptions={paneCardOptions}
            screenLayout={({ route, navigation, children }) => {
              const isFirst = navigation.getState().routes[0].key === route.key;
              return (
                <PlaceContext value={{ side, hasWayBack: leadsBack || !isFirst, hint, unsaved }}>
                  {children}
                </PlaceContext>
              );
            }}
          >
            {keys.map((key) => (
              <Stack.Screen key={key} name={key} component={RouteScreen} />
            ))}
          </Stack.Navigator>
        </BaseNavigationContainer>
      </NavigationIndependentTree>
    </View>
  );
}

/**
 * Returns props that call `act` on a click. TalkBack presses cause clicks without touches. React Native supports this
 * prop, but its types lack it.
 */
export const whenClicked = (act: () => void): object => ({ onClickCapture: act });

const styles = StyleSheet.create({ pane: { flex: 1, overflow: 'hidden' } });
