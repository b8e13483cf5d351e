import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ColorValue, StyleSheet } from 'react-native';
import type { Rect } from '@/handles/overlays';
import { device } from '@/platform/device';
import { ModalLayer } from '@/platform/views/ModalLayer';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { Blur } from '../Blur';
import { nativeDriver } from '../motion/animation';
import { growFromOrigin, SCREEN_CENTER } from '../motion/growFromOrigin';
import { Backdrop } from '../press/Backdrop';

export interface OverlayFromOriginHandle {
  open(): void;
  close(): void;
}

interface OverlayFromOriginProps {
  ref?: Ref<OverlayFromOriginHandle>;
  /** Area of the screen that the overlay grows out of. */
  origin?: Rect;
  springConfig?: { tension: number; friction: number };
  /** Name of the overlay for screen readers. */
  label: string | undefined;
  /**
   * True opens the overlay, also on the first render. False does nothing: the overlay closes itself and then calls
   * `onClose`.
   */
  isOpen?: boolean;
  /** Whether a tap beside the content closes the overlay. */
  touchToDismiss?: boolean;
  backgroundOverlay?: ColorValue;
  blurOverlay?: boolean;
  renderHeader?: () => ReactNode;
  renderFooter?: () => ReactNode;
  children?: ReactNode;
  /** Called when the overlay has opened fully. */
  onOpen?: () => void;
  /** Called when the overlay starts to close. */
  onCloseOverlay?: () => void;
  /** Called when the overlay has closed. */
  onClose?: () => void;
}

const SPRING = { tension: 30, friction: 7 };
/** Ends the spring as soon as its movement is too small to see. */
const REST = { restDisplacementThreshold: 0.01, restSpeedThreshold: 0.1, useNativeDriver: nativeDriver };
const defaultBackground = device.os === 'ios' ? 'transparent' : 'rgba(88, 92, 124, 0.9)';

/** A layer over the whole app that grows out of the button that opened it, and shrinks back into it. */
export function OverlayFromOrigin({
  ref,
  origin = SCREEN_CENTER,
  springConfig = SPRING,
  label,
  isOpen = false,
  touchToDismiss = true,
  backgroundOverlay = defaultBackground,
  blurOverlay = true,
  renderHeader,
  renderFooter,
  children,
  onOpen,
  onCloseOverlay,
  onClose,
}: OverlayFromOriginProps) {
  const [isShown, setIsShown] = useState(false);
  const progress = useRef(new Animated.Value(0)).current;
  const latest = useLatestRef({ onOpen, onClose });

  const spring = (toValue: number, onEnd: () => void) =>
    Animated.spring(progress, {
      ...springConfig,
      ...REST,
      toValue,
      overshootClamping: toValue === 0,
    }).start(({ finished }) => finished && onEnd());
  const open = () => {
    setIsShown(true);
    spring(1, () => latest.current.onOpen?.());
  };
  const close = () => {
    onCloseOverlay?.();
    spring(0, () => {
      setIsShown(false);
      latest.current.onClose?.();
    });
  };
  useImperativeHandle(ref, () => ({ open, close }));

  const latestOpen = useLatestRef(open);
  useEffect(() => {
    if (isOpen) latestOpen.current();
  }, [isOpen]);

  if (!isShown) return null;
  const opacity = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [0.1, 1],
    extrapolate: 'clamp',
  });
  return (
    <ModalLayer label={label} onRequestClose={close}>
      {/* Without a background colour, the blur itself has to be dark enough for white text. */}
      {blurOverlay && (
        <Blur tint={backgroundOverlay === 'transparent' ? 'dark' : 'light'} opacity={opacity} />
      )}
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: backgroundOverlay, opacity }]} />
      <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { opacity }]} />
      <Backdrop onPress={touchToDismiss ? close : undefined} />
      <Animated.View
        style={[
          styles.box,
          { opacity, transform: [...growFromOrigin(progress, origin), { scale: progress }] },
        ]}
      >
        {renderHeader?.()}
        {children}
        {renderFooter?.()}
      </Animated.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
