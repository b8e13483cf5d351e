import { BlurTargetView } from 'expo-blur';
import { createContext, createRef, type PropsWithChildren, type RefObject } from 'react';
import { Platform, StyleSheet, View } from 'react-native';

/** Whether the system can blur the screens behind a layer. Before Android 12, this is too slow. */
export const canBlurScreens = Platform.OS !== 'android' || Platform.Version >= 31;

const target = createRef<View>();

/**
 * The view that Android blurs behind a `Blur`. Undefined inside of that view, because Android can't blur a view in its
 * own background. Also undefined on other systems, which blur everything behind a `Blur`.
 */
export const BlurTargetContext = createContext<RefObject<View | null> | undefined>(
  Platform.OS === 'android' ? target : undefined,
);

const TargetView = canBlurScreens ? BlurTargetView : View;

/** Marks the app's screens as the view that Android blurs behind dialogs, panels and menus. */
export const BlurTarget = ({ children }: PropsWithChildren) => (
  <TargetView ref={target} style={styles.full}>
    <BlurTargetContext value={undefined}>{children}</BlurTargetContext>
  </TargetView>
);

/** Wraps a layer that a screen opens in a window of its own, so that the layer can blur the screens. */
export const OutsideBlurTarget = ({ children }: PropsWithChildren) => (
  <BlurTargetContext value={target}>{children}</BlurTargetContext>
);

const styles = StyleSheet.create({ full: { flex: 1 } });
