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
import { useSwipeAccessibilityActions } from './swipeActions';

/** Roles that have an equivalent `accessibilityRole`. On Android any other role crashes the app. */
type PressRole = (Role & AccessibilityRole) | 'heading';

export interface PressAreaProps {
  ref?: Ref<View>;
  children?: ReactNode;
  style?: AnimatedViewStyle;
  /** While pressed, either a highlight covers the area or the content fades. */
  feedback?: 'ripple' | 'fade';
  activeOpacity?: number;
  onPress?: (event: GestureResponderEvent) => void;
  onLongPress?: () => void;
  delayLongPress?: number;
  /**
   * Milliseconds before the area reacts to a touch. Browsers wait by default, because the touch may start a scroll. Set
   * 0 for controls that must react at once.
   */
  delayPressIn?: number;
  onPressIn?: () => void;
  onPressOut?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  hitSlop?: number;
  /** Whether a press leaves the focus where it is, so that a text field keeps its keyboard. */
  keepsFocus?: boolean;
  /** -1 for a control whose action is available to keyboard users in another way. */
  tabIndex?: 0 | -1;
  role?: PressRole;
  accessibilityLabel?: string;
  /** Whether this is the list item whose details show beside the list. */
  isCurrent?: boolean;
  /** Whether the action is still running. */
  'aria-busy'?: boolean;
  'aria-checked'?: boolean;
  'aria-selected'?: boolean;
  accessibilityActions?: ViewProps['accessibilityActions'];
  onAccessibilityAction?: ViewProps['onAccessibilityAction'];
}

/** Whether the component is in a repeated slide of a `Carousel`. The Tab key skips such a slide, but touches work. */
export const DuplicateViewContext = createContext(false);

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);
/** Visible on dark and on white areas. */
const RIPPLE_COLOR = 'rgba(160, 160, 160, 0.4)';

/**
 * Pressable area with the app's press feedback: the base of most buttons and rows. Its style may contain animated
 * values.
 */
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
    ...useSwipeAccessibilityActions(handlers),
    ...(keepsFocus && preventFocusChange),
    ...(isCurrent && currentItemProps),
    ...(role === 'button' && toAriaPressed(handlers['aria-selected'])),
    ...(useContext(DuplicateViewContext) && { tabIndex: -1 }),
    ...(device.platform === 'web' && handlers.onLongPress && createMenuKeyHandler(handlers.onLongPress)),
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

/** On phones `TouchableOpacity` ignores `role` and needs `accessibilityRole`. */
const nativeRole = (role: PressRole): { accessibilityRole?: AccessibilityRole } =>
  device.platform === 'web' ? {} : { accessibilityRole: role === 'heading' ? 'header' : role };

/** Marks the current item. Browsers have `aria-current` for that, phones only have a selected state. */
const currentItemProps = device.platform === 'web' ? { 'aria-current': true } : { 'aria-selected': true };

/** Replaces `aria-selected` by `aria-pressed` in browsers, where `aria-selected` isn't valid for buttons. */
const toAriaPressed = (isSelected: boolean | undefined) =>
  device.platform === 'web' &&
  isSelected !== undefined && { 'aria-pressed': isSelected, 'aria-selected': undefined };

/** Keeps browsers from moving the focus to the pressed element. */
const preventFocusChange = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

/** In browsers the keyboard has no long press. Most long presses open a menu, so the menu key triggers them. */
const createMenuKeyHandler = (action: () => void) => ({
  onKeyDownCapture(event: KeyboardEvent) {
    const isMenuKey = event.key === 'ContextMenu' || (event.key === 'F10' && event.shiftKey);
    if (!isMenuKey || event.target !== event.currentTarget) return;
    event.preventDefault();
    action();
  },
});

const styles = StyleSheet.create({
  pressed: { backgroundColor: 'rgba(160, 160, 160, 0.3)', pointerEvents: 'none' },
  hovered: { backgroundColor: 'rgba(160, 160, 160, 0.12)', pointerEvents: 'none' },
});
