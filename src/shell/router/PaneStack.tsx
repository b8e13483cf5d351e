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
import { confirmDiscard } from '@/handles/confirmDiscard';
import { addPane, type Pane, setActivePane } from '@/handles/navigation';
import { blockPresses } from '@/platform/input/blockPresses';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { publishOpenRoutes } from '@/ui/panes/openPaneRoutes';
import type { PaneStackProps } from '@/ui/panes/PaneStack';
import { PanePositionContext } from '@/ui/panes/panePosition';
import { common } from '@/ui/theme';
import { onHomeChange } from './onHomeChange';
import { paneRoutes } from './routes/paneRoutes';
import { RouteScreen } from './screens';
import { getPaneCardOptions } from './transitions';
import { getActiveRoute, mergeParams, type OpenRoutes, popRoute } from './tree/openRoutes';
import { createPaneTree } from './tree/paneTree';

const palette = common();

const Stack = createStackNavigator();

/**
 * A pane: a part of a tablet's screen that shows screens of its own. Each pane has a separate navigation tree, because
 * a screen may contain two panes side by side.
 */
export function PaneStack({ name, side = 'right', leadsBack = false, hint, onFill }: PaneStackProps) {
  const host = useContext(NavigationContext);
  const theme = useTheme();
  const [container] = useState(() => createNavigationContainerRef());
  const fillRef = useLatestRef(onFill);

  const [{ pane, resetPane, unsaved }] = useState(() => {
    const unsaved = new Set<string>();
    const tree = createPaneTree(paneRoutes[name]);
    const root = () => container.getRootState() as unknown as OpenRoutes;
    const setRoutes = (next: OpenRoutes) => {
      if (next === root()) return;
      blockPresses();
      container.resetRoot(next as unknown as NavigationState);
    };
    const pane: Pane = {
      name,
      hasRoute: tree.hasKey,
      isShown: () => host?.isFocused() ?? true,
      canGoBack: () => root().index > 0,
      // Ignores a screen that is still fading out, because its changes have been saved or discarded.
      hasUnsavedChanges: () => root().routes.some(({ key }) => key && unsaved.has(key)),
      open: (key, params) => setRoutes(tree.open(root(), key, params)),
      resetTo(key, params) {
        const startFrom = (routes: OpenRoutes) => setRoutes(tree.startWith(routes, key, params));
        if (pane.hasUnsavedChanges()) confirmDiscard(() => startFrom(tree.resetFirstScreen(root())));
        else startFrom(root());
      },
      jump: (key, params) => setRoutes(tree.jump(root(), key, params)),
      back: () => setRoutes(popRoute(root())),
      refresh: (params) => setRoutes(mergeParams(root(), params)),
      currentKey: () => getActiveRoute(root()).name,
      isUnsaved: () => unsaved.has(getActiveRoute(root()).key ?? ''),
      setFullWindow: (isFull) => fillRef.current?.(isFull),
    };
    return { pane, resetPane: () => setRoutes(tree.startWith(root(), paneRoutes[name][0][0])), unsaved };
  });

  const cleanUp = useRef<() => void>(undefined);
  useEffect(() => () => cleanUp.current?.(), []);

  const keys = [...new Set<string>(paneRoutes[name].flat())];
  return (
    <View
      style={[styles.pane, { backgroundColor: palette.BACKGROUND_RIGHT_TABLET }]}
      onStartShouldSetResponderCapture={() => {
        setActivePane(pane);
        return false;
      }}
      onFocus={(event) => {
        setActivePane(pane);
        event.stopPropagation();
      }}
      {...captureClick(() => setActivePane(pane))}
    >
      <NavigationIndependentTree>
        <BaseNavigationContainer
          ref={container}
          theme={theme}
          onReady={() => {
            const publishRoutes = () => publishOpenRoutes(name, container.getRootState()?.routes);
            const cleanups = [
              addPane(pane),
              onHomeChange(resetPane),
              container.addListener('state', publishRoutes),
              () => publishOpenRoutes(name, undefined),
            ];
            publishRoutes();
            cleanUp.current = () => {
              for (const cleanup of cleanups) cleanup();
            };
          }}
        >
          <Stack.Navigator
            screenOptions={getPaneCardOptions}
            screenLayout={({ route, navigation, children }) => {
              const isFirst = navigation.getState().routes[0].key === route.key;
              return (
                <PanePositionContext value={{ side, hasBackButton: leadsBack || !isFirst, hint, unsaved }}>
                  {children}
                </PanePositionContext>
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
 * Returns props that call `act` on each click inside a view. Touch handlers aren't enough, because a TalkBack press
 * causes a click but no touch. `onClickCapture` is missing in React Native's types.
 */
export const captureClick = (act: () => void): object => ({ onClickCapture: act });

const styles = StyleSheet.create({ pane: { flex: 1, overflow: 'hidden' } });
