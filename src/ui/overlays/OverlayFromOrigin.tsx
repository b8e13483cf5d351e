import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import type { Rect } from '@/handles/overlays';
import { device } from '@/platform/device';
import { Layer } from '@/platform/views/Layer';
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
  /** What the overlay grows out of, on the screen. */
  origin?: Rect;
  /** What screen readers call the overlay. */
  label: string | undefined;
  /** A change to true opens the overlay. It closes by itself, and tells so in `onClose`. */
  isOpen?: boolean;
  children?: ReactNode;
  /** The overlay has gone. */
  onClose?: () => void;
}

const SPRING = { tension: 30, friction: 7 };
/** Ends a spring once nobody sees it move any more. */
const REST = { restDisplacementThreshold: 0.01, restSpeedThreshold: 0.1, useNativeDriver: nativeDriver };
const BACKGROUND = device.os === 'ios' ? 'transparent' : 'rgba(88, 92, 124, 0.9)';

/** A layer over the whole app that grows out of the button that opened it, and shrinks back into it. */
export function OverlayFromOrigin({
  ref,
  origin = SCREEN_CENTER,
  label,
  isOpen = false,
  children,
  onClose,
}: OverlayFromOriginProps) {
  const [isShown, setIsShown] = useState(false);
  const progress = useRef(new Animated.Value(0)).current;
  const newest = useRef(onClose);
  useEffect(() => {
    newest.current = onClose;
  });

  const spring = (toValue: number, onEnd?: () => void) =>
    Animated.spring(progress, {
      ...SPRING,
      ...REST,
      toValue,
      overshootClamping: toValue === 0,
    }).start(({ finished }) => finished && onEnd?.());
  const open = () => {
    setIsShown(true);
    spring(1);
  };
  const close = () => {
    spring(0, () => {
      setIsShown(false);
      newest.current?.();
    });
  };
  useImperativeHandle(ref, () => ({ open, close }));

  const newestOpen = useRef(open);
  newestOpen.current = open;
  useEffect(() => {
    if (isOpen) newestOpen.current();
  }, [isOpen]);

  if (!isShown) return null;
  const opacity = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [0.1, 1],
    extrapolate: 'clamp',
  });
  return (
    <Layer label={label} onRequestClose={close}>
      <Animated.View style={[StyleSheet.absoluteFill, { backgroundColor: BACKGROUND, opacity }]} />
      <Blur opacity={opacity} />
      <Animated.View style={[StyleSheet.absoluteFill, styles.shade, { opacity }]} />
      <Backdrop onPress={close} />
      <Animated.View
        style={[
          styles.box,
          { opacity, transform: [...growFromOrigin(progress, origin), { scale: progress }] },
        ]}
      >
        {children}
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', pointerEvents: 'box-none' },
});
