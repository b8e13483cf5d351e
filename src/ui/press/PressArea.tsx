import { createContext, type ReactNode, type Ref, useContext } from 'react';
import {
  type AccessibilityRole,
  Animated,
  type GestureResponderEvent,
  Pressable,
  type Role,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewProps,
} from 'react-native';
import { device } from '@/platform/device';
import '@/platform/input/spaceKey';
import type { AnimatedViewStyle } from '../motion/animation';
import { useActionsBehind } from './swipeActions';

/** The roles that phones also know under their old names: Android ends the app for any other. */
type PressRole = (Role & AccessibilityRole) | 'heading';

export interface PressAreaProps {
  ref?: Ref<View>;
  children?: ReactNode;
  style?: AnimatedViewStyle;
  /** A light over the whole area, or content that fades while pressed. */
  feedback?: 'ripple' | 'fade';
  activeOpacity?: number;
  onPress?: (event: GestureResponderEvent) => void;
  onLongPress?: () => void;
  delayLongPress?: number;
  /** A browser waits a moment before it shows a press, in case the finger scrolls. 0 for what has to answer at once. */
  delayPressIn?: number;
  onPressIn?: () => void;
  onPressOut?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  hitSlop?: number;
  /** A press leaves the focus where it is, so a text field beside it keeps its keyboard. */
  keepsFocus?: boolean;
  /** -1 for what a keyboard reaches in another way. */
  tabIndex?: 0 | -1;
  role?: PressRole;
  accessibilityLabel?: string;
  /** The one of a list whose content shows beside it. */
  isCurrent?: boolean;
  /** What it does is still going on. */
  'aria-busy'?: boolean;
  'aria-checked'?: boolean;
  'aria-selected'?: boolean;
  accessibilityActions?: ViewProps['accessibilityActions'];
  onAccessibilityAction?: ViewProps['onAccessibilityAction'];
}

/** Around what stands on the screen a second time: fingers reach it, the keyboard finds the other one. */
export const TwinContext = createContext(false);

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);
const RIPPLE_COLOR = 'rgba(255, 255, 255, 0.25)';

/** The one thing in the kit that takes presses. Its style may hold animated values. */
export function PressArea({
  children,
  feedback = 'ripple',
  activeOpacity,
  role = 'button',
  keepsFocus = false,
  isCurrent,
  ...handlers
}: PressAreaProps) {
  const rest = {
    ...handlers,
    ...useActionsBehind(handlers),
    ...(keepsFocus && leaveFocus),
    ...(isCurrent && current),
    ...(role === 'button' && pressedInBrowser(handlers['aria-selected'])),
    ...(useContext(TwinContext) && { tabIndex: -1 }),
    ...(device.platform === 'web' && handlers.onLongPress && takeMenuKey(handlers.onLongPress)),
  };
  if (feedback === 'fade') {
    return (
      <TouchableOpacity activeOpacity={activeOpacity} role={role} {...nativeRole(role)} {...(rest as object)}>
        {children}
      </TouchableOpacity>
    );
  }
  if (device.platform === 'android') {
    return (
      <AnimatedPressable
        role={role}
        android_ripple={{ color: RIPPLE_COLOR, foreground: true }}
        {...(rest as object)}
      >
        {children}
      </AnimatedPressable>
    );
  }
  return (
    <AnimatedPressable role={role} {...(rest as object)}>
      {(state: { pressed: boolean; hovered?: boolean }) => (
        <>
          {children}
          {(state.pressed || state.hovered) && (
            <View style={[StyleSheet.absoluteFill, state.pressed ? styles.pressed : styles.hovered]} />
          )}
        </>
      )}
    </AnimatedPressable>
  );
}

/** On phones `TouchableOpacity` knows the role under its old name only. */
const nativeRole = (role: PressRole): { accessibilityRole?: AccessibilityRole } =>
  device.platform === 'web' ? {} : { accessibilityRole: role === 'heading' ? 'header' : role };

/** What browsers call current, phones call selected. */
const current = device.platform === 'web' ? { 'aria-current': true } : { 'aria-selected': true };

/** Browsers call a button pressed, and only tabs and the like selected. */
const pressedInBrowser = (isLit: boolean | undefined) =>
  device.platform === 'web' && isLit !== undefined && { 'aria-pressed': isLit, 'aria-selected': undefined };

/** In a browser the pressed element would take the focus. */
const leaveFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

/** Browsers tell of no long press by keyboard. What it does is mostly a menu, and that has a key of its own. */
const takeMenuKey = (act: () => void) => ({
  onKeyDownCapture(event: KeyboardEvent) {
    const isMenuKey = event.key === 'ContextMenu' || (event.key === 'F10' && event.shiftKey);
    if (!isMenuKey || event.target !== event.currentTarget) return;
    event.preventDefault();
    act();
  },
});

const styles = StyleSheet.create({
  pressed: { backgroundColor: 'rgba(160, 160, 160, 0.3)', pointerEvents: 'none' },
  hovered: { backgroundColor: 'rgba(160, 160, 160, 0.12)', pointerEvents: 'none' },
});
