import {
  memo,
  type ReactNode,
  type Ref,
  useEffect,
  useId,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Animated, type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isRequestRunning } from '@/handles/feedback';
import type { AlertButton, AlertHandle, AlertOptions, Rect } from '@/handles/overlays';
import { arePressesBlocked, blockPresses } from '@/platform/input/blockPresses';
import { useFocusReturn } from '@/platform/input/focusReturn';
import { onHardwareBack } from '@/platform/input/hardwareBack';
import { keepFocusProps } from '@/platform/input/keepFocusProps';
import { trapFocus } from '@/platform/input/trapFocus';
import { dialogAccessibilityProps } from '@/platform/views/dialogAccessibilityProps';
import { ModalLayer } from '@/platform/views/ModalLayer';
import type { ModalLayerProps } from '@/platform/views/ModalLayer.types';
import { useAnnouncement } from '@/platform/views/useAnnouncement';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { KeyBoardScroll } from '../keyboard/KeyBoardScroll';
import { nativeDriver } from '../motion/animation';
import { growFromOrigin, SCREEN_CENTER } from '../motion/growFromOrigin';
import { screenSize } from '../screenSize';
import { type ButtonPosition, DialogBox } from './DialogBox';

export interface DialogHandle extends AlertHandle {
  /** Shows the content that the props describe. */
  open(): void;
  handleBackButton(): boolean;
}

export interface AlertProps {
  ref?: Ref<DialogHandle>;
  title?: string;
  message?: string;
  renderContent?: () => ReactNode;
  leftButton?: AlertButton;
  middleButton?: AlertButton;
  rightButton?: AlertButton;
  width?: number;
  /** Set if the content has a text field: the dialog then stays above the keyboard. */
  hasTextInput?: boolean;
  blurView?: boolean;
  /** False renders the dialog in place instead of in a modal, so that every modal covers it. */
  useModal?: boolean;
  /** Area of the screen that the dialog grows out of. */
  origin?: Rect;
  backgroundOverlay?: ColorValue;
  style?: StyleProp<ViewStyle>;
  /** True opens the dialog, also on the first render. False does nothing. */
  isOpen?: boolean;
  onOpen?: () => void;
  onClose?: () => void;
}

const FADE_OUT_MS = 100;
/**
 * Time from a press to the button's action. Longer than the fade-out, so that the action can open the next dialog on
 * the same instance.
 */
const ACTION_DELAY_MS = 220;

const defaultWidth = Math.min(280, screenSize.width - 16);

export const Alert = memo(function Alert({ ref, ...props }: AlertProps) {
  const { useModal = true, origin = SCREEN_CENTER, backgroundOverlay = 'black', isOpen = false } = props;
  const { shownDialog, progress, handle } = useDialog(props);
  useImperativeHandle(ref, () => handle, [handle]);
  useEffect(() => {
    if (isOpen) handle.open();
  }, [isOpen, handle]);

  const id = useId();
  const actionTimers = useRef<Partial<Record<ButtonPosition, ReturnType<typeof setTimeout>>>>({});
  useEffect(
    () => () => {
      for (const timer of Object.values(actionTimers.current)) clearTimeout(timer);
    },
    [],
  );

  if (!shownDialog) return null;
  const { options } = shownDialog;
  const hasTextInput = options?.hasTextInput || props.hasTextInput;
  const content = options ?? props;

  const press = (position: ButtonPosition, { onPress, unHide, dontClose }: AlertButton) => {
    // A dialog that stays open covers the loading overlay, which would otherwise block the press.
    if ((unHide || dontClose) && isRequestRunning()) return;
    if (position === 'right' && dontClose) {
      onPress?.();
      return;
    }
    const scheduleAction = (delayMs: number) => {
      clearTimeout(actionTimers.current[position]);
      actionTimers.current[position] = setTimeout(() => onPress?.(), delayMs);
    };
    if (unHide) scheduleAction(ACTION_DELAY_MS);
    // The action waits for the fade-out. Otherwise a slow device still shows the dialog, which keeps the focus.
    else handle.close(() => scheduleAction(ACTION_DELAY_MS - FADE_OUT_MS));
  };

  // The spring overshoots its end value, so the result is limited to `end`.
  const interpolateClamped = (end: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [0, end], extrapolate: 'clamp' });

  const box = (
    <Animated.View
      style={[
        styles.container,
        {
          transform: [
            ...growFromOrigin(progress, origin),
            { scale: options?.notScale ? 1 : interpolateClamped(1) },
          ],
        },
      ]}
    >
      <DialogBox
        key={shownDialog.id}
        id={id}
        content={content}
        renderMessage={options?.renderMessage}
        width={options?.width || props.width || defaultWidth}
        opacity={interpolateClamped(1)}
        blurView={options?.blurView ? options.blurView === '1' : (props.blurView ?? true)}
        style={props.style}
        onPressButton={press}
      />
    </Animated.View>
  );
  const dialog = (
    <View
      {...(hasTextInput && keepFocusProps)}
      // Ignores a tap that was meant for the screen behind a dialog that has just opened by itself.
      onStartShouldSetResponderCapture={arePressesBlocked}
      style={StyleSheet.absoluteFill}
    >
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { backgroundColor: backgroundOverlay, opacity: interpolateClamped(0.6) },
        ]}
      />
      {hasTextInput ? <KeyBoardScroll>{box}</KeyBoardScroll> : box}
    </View>
  );
  const { title, message } = content;
  // Custom content replaces the title, so there is no element for `labelledBy`.
  const labelProps = content.renderContent
    ? { label: title }
    : {
        label: [title, message].filter(Boolean).join('. '),
        labelledBy: title ? `${id}title` : `${id}message`,
        describedBy: title ? `${id}message` : undefined,
      };
  if (!useModal) return <InPlaceDialog {...labelProps}>{dialog}</InPlaceDialog>;
  return (
    <ModalLayer {...labelProps} onRequestClose={() => handle.close()}>
      {dialog}
    </ModalLayer>
  );
});

type LabelProps = Pick<ModalLayerProps, 'label' | 'labelledBy' | 'describedBy' | 'children'>;

/**
 * Renders the dialog in place, not in a modal. In browsers the views behind it become inert, so that the dialog keeps
 * the focus.
 */
function InPlaceDialog({ label, labelledBy, describedBy, children }: LabelProps) {
  const view = useRef<View>(null);
  useAnnouncement(label);
  useFocusReturn();
  useLayoutEffect(() => trapFocus(view.current), []);
  return (
    <View
      ref={view}
      {...dialogAccessibilityProps}
      aria-label={label}
      aria-labelledby={labelledBy}
      {...{ 'aria-describedby': describedBy }}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </View>
  );
}

interface ShownDialog {
  /** A new number each time the dialog opens. Used as the content's `key`, so that the previous content unmounts. */
  id: number;
  /** Undefined if the dialog shows the content of its props. */
  options?: AlertOptions;
}

/** Opens and closes the dialog, and runs the callbacks once it has closed. */
function useDialog({ onOpen, onClose }: AlertProps) {
  const [shownDialog, setShownDialog] = useState<ShownDialog>();
  const progress = useRef(new Animated.Value(0)).current;
  const listeners = useLatestRef({ onOpen, onClose });

  const [handle] = useState((): DialogHandle & { dispose(): void } => {
    let currentOptions: AlertOptions | undefined;
    let openCount = 0;
    let closeTimer: ReturnType<typeof setTimeout> | undefined;
    let closeCallbacks: (() => void)[] = [];
    let removeBackListener: (() => void) | undefined;

    const runCloseCallbacks = () => {
      const callbacks = closeCallbacks;
      closeCallbacks = [];
      for (const callback of callbacks) callback();
    };

    const open = (options?: AlertOptions) => {
      if (currentOptions?.isFinal) return;
      clearTimeout(closeTimer);
      // Ignores the second tap of a double tap, which would take the focus from the dialog's text field.
      blockPresses();
      currentOptions = options;
      openCount += 1;
      setShownDialog({ id: openCount, options });
      removeBackListener ??= onHardwareBack(handle.handleBackButton);
      Animated.spring(progress, { toValue: 1, useNativeDriver: nativeDriver }).start(({ finished }) => {
        if (finished) listeners.current.onOpen?.();
      });
      // If the previous dialog was still closing, the callbacks passed to its `close()` haven't run yet.
      runCloseCallbacks();
    };

    const stopBlockingBackButton = () => {
      removeBackListener?.();
      removeBackListener = undefined;
    };

    const handle = {
      alert: (options: AlertOptions) => open({ ...options }),
      open: () => open(),
      close(callback?: () => void) {
        if (callback) closeCallbacks.push(callback);
        if (removeBackListener) blockPresses();
        clearTimeout(closeTimer);
        Animated.timing(progress, {
          toValue: 0,
          duration: FADE_OUT_MS,
          easing: (t) => t,
          useNativeDriver: nativeDriver,
        }).start();
        closeTimer = setTimeout(() => {
          stopBlockingBackButton();
          setShownDialog(undefined);
          const closed = currentOptions;
          currentOptions = undefined;
          // Empties the list first. Otherwise a callback that opens the next dialog would run all callbacks again.
          const callbacks = closeCallbacks;
          closeCallbacks = [];
          closed?.onClose?.();
          listeners.current.onClose?.();
          for (const callback of callbacks) callback();
        }, FADE_OUT_MS);
      },
      handleBackButton: () => true,
      dispose() {
        clearTimeout(closeTimer);
        stopBlockingBackButton();
        runCloseCallbacks();
      },
    };
    return handle;
  });
  useEffect(() => handle.dispose, [handle]);

  return { shownDialog, progress, handle };
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
