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
import type { AlertButton, AlertHandle, AlertOptions, Rect } from '@/handles/overlays';
import { blockPresses } from '@/platform/input/blockPresses';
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
  /** A change to true opens the dialog. */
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
  const { drawing, progress, handle } = useDialog(props);
  useImperativeHandle(ref, () => handle, [handle]);
  useEffect(() => {
    if (isOpen) handle.open();
  }, [isOpen, handle]);

  const id = useId();
  const actions = useRef<Partial<Record<ButtonPosition, ReturnType<typeof setTimeout>>>>({});
  useEffect(
    () => () => {
      for (const action of Object.values(actions.current)) clearTimeout(action);
    },
    [],
  );

  if (!drawing) return null;
  const { options } = drawing;
  const hasTextInput = options?.hasTextInput || props.hasTextInput;
  const content = options ?? props;

  const press = (place: ButtonPosition, { onPress, unHide, dontClose }: AlertButton) => {
    if (place === 'right' && dontClose) {
      onPress?.();
      return;
    }
    const act = (delayMs: number) => {
      clearTimeout(actions.current[place]);
      actions.current[place] = setTimeout(() => onPress?.(), delayMs);
    };
    if (unHide) act(ACTION_DELAY_MS);
    // Starts after the fade-out. Otherwise a slow device still shows the dialog, which keeps the focus.
    else handle.close(() => act(ACTION_DELAY_MS - FADE_OUT_MS));
  };

  // Clamped, because the spring overshoots its end value.
  const clamped = (end: number) =>
    progress.interpolate({ inputRange: [0, 1], outputRange: [0, end], extrapolate: 'clamp' });

  const box = (
    <Animated.View
      style={[
        styles.container,
        {
          transform: [...growFromOrigin(progress, origin), { scale: options?.notScale ? 1 : clamped(1) }],
        },
      ]}
    >
      <DialogBox
        key={drawing.id}
        id={id}
        content={content}
        renderMessage={options?.renderMessage}
        width={options?.width || props.width || defaultWidth}
        opacity={clamped(1)}
        blurView={options?.blurView ? options.blurView === '1' : (props.blurView ?? true)}
        style={props.style}
        onPressButton={press}
      />
    </Animated.View>
  );
  const layers = (
    <View {...(hasTextInput && keepFocusProps)} style={StyleSheet.absoluteFill}>
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: backgroundOverlay, opacity: clamped(0.6) }]}
      />
      {hasTextInput ? <KeyBoardScroll>{box}</KeyBoardScroll> : box}
    </View>
  );
  const { title, message } = content;
  // Custom content doesn't show the title, so there is no element that could be referred to.
  const names = content.renderContent
    ? { label: title }
    : {
        label: [title, message].filter(Boolean).join('. '),
        labelledBy: title ? `${id}title` : `${id}message`,
        describedBy: title ? `${id}message` : undefined,
      };
  if (!useModal) return <InPlace {...names}>{layers}</InPlace>;
  return (
    <ModalLayer {...names} onRequestClose={() => handle.close()}>
      {layers}
    </ModalLayer>
  );
});

type Names = Pick<ModalLayerProps, 'label' | 'labelledBy' | 'describedBy' | 'children'>;

/**
 * Renders the dialog in place, not in a modal. In browsers the views behind it become inert, so that the dialog keeps
 * the focus.
 */
function InPlace({ label, labelledBy, describedBy, children }: Names) {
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

interface Drawing {
  /** A new number for each call. It is the key of the content, so that the last content is unmounted. */
  id: number;
  /** Undefined if the dialog shows the content of its props. */
  options?: AlertOptions;
}

/** Opens and closes the dialog, and runs the callbacks once it has closed. */
function useDialog({ onOpen, onClose }: AlertProps) {
  const [drawing, setDrawing] = useState<Drawing>();
  const progress = useRef(new Animated.Value(0)).current;
  const listeners = useLatestRef({ onOpen, onClose });

  const [handle] = useState((): DialogHandle & { dispose(): void } => {
    let current: AlertOptions | undefined;
    let draws = 0;
    let closing: ReturnType<typeof setTimeout> | undefined;
    let closeCallbacks: (() => void)[] = [];
    let releaseBack: (() => void) | undefined;

    const runCloseCallbacks = () => {
      const callbacks = closeCallbacks;
      closeCallbacks = [];
      for (const callback of callbacks) callback();
    };

    const open = (options?: AlertOptions) => {
      clearTimeout(closing);
      // Otherwise the second tap of a double tap would blur the dialog's text field.
      blockPresses();
      current = options;
      draws += 1;
      setDrawing({ id: draws, options });
      releaseBack ??= onHardwareBack(handle.handleBackButton);
      Animated.spring(progress, { toValue: 1, useNativeDriver: nativeDriver }).start(({ finished }) => {
        if (finished) listeners.current.onOpen?.();
      });
      // If the last dialog was still closing, the callbacks passed to its `close()` still have to run.
      runCloseCallbacks();
    };

    const release = () => {
      releaseBack?.();
      releaseBack = undefined;
    };

    const handle = {
      alert: (options: AlertOptions) => open({ ...options }),
      open: () => open(),
      close(callback?: () => void) {
        if (callback) closeCallbacks.push(callback);
        if (releaseBack) blockPresses();
        clearTimeout(closing);
        Animated.timing(progress, {
          toValue: 0,
          duration: FADE_OUT_MS,
          easing: (t) => t,
          useNativeDriver: nativeDriver,
        }).start();
        closing = setTimeout(() => {
          release();
          setDrawing(undefined);
          const closed = current;
          current = undefined;
          // Cleared before they run, because a callback may open the next dialog, which must not run them again.
          const callbacks = closeCallbacks;
          closeCallbacks = [];
          closed?.onClose?.();
          listeners.current.onClose?.();
          for (const callback of callbacks) callback();
        }, FADE_OUT_MS);
      },
      handleBackButton: () => true,
      dispose() {
        clearTimeout(closing);
        release();
        runCloseCallbacks();
      },
    };
    return handle;
  });
  useEffect(() => handle.dispose, [handle]);

  return { drawing, progress, handle };
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
