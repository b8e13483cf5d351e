import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import { blockPresses } from '@/platform/input/blockPresses';
import { useBlockPressesOnClose } from '@/platform/input/useBlockPressesOnClose';
import { canBlurScreens } from '@/platform/views/BlurTarget';
import { ModalLayer } from '@/platform/views/ModalLayer';
import { Blur } from '../Blur';
import { nativeDriver } from '../motion/animation';
import { Backdrop } from '../press/Backdrop';
import { windowSize } from '../screenSize';

export interface SlideModalProps {
  isOpen: boolean;
  from: 'bottom' | 'right' | 'left';
  /** How dark the screen behind gets, from 0 to 1. */
  darkness?: number;
  /** Margin around the content. */
  margin?: number;
  /** Name of the overlay for screen readers. */
  label: string | undefined;
  /** Blurs the part of the screen that the content doesn't cover. */
  blursScreen?: boolean;
  /** Called on a tap beside the content, and by the back button. */
  onClose: () => void;
  children: ReactNode;
}

const ENTER_MS = 250;
const EXIT_MS = 200;
/** Offsets outside the window, from which the content slides in. */
const startOffsets = { bottom: windowSize.height, right: windowSize.width, left: -windowSize.width };
const DEFAULT_MARGIN = windowSize.width * 0.05;

/** Overlay whose content slides in over a dimmed backdrop. The content is only mounted while it is visible. */
export function SlideModal({
  isOpen,
  from,
  darkness = 0.6,
  margin = DEFAULT_MARGIN,
  blursScreen = false,
  label,
  onClose,
  children,
}: SlideModalProps) {
  const [isMounted, setIsMounted] = useState(isOpen);
  if (isOpen && !isMounted) setIsMounted(true);

  useBlockPressesOnClose(isOpen);
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    // Ignores the second tap of a double tap, which would close the overlay or choose something in it.
    if (isOpen) blockPresses();
    Animated.timing(progress, {
      toValue: isOpen ? 1 : 0,
      duration: isOpen ? ENTER_MS : EXIT_MS,
      easing: isOpen ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      useNativeDriver: nativeDriver,
    }).start();
    if (isOpen) return;
    const timer = setTimeout(() => setIsMounted(false), EXIT_MS);
    return () => clearTimeout(timer);
  }, [isOpen, progress]);

  if (!isMounted) return null;
  const offset = progress.interpolate({ inputRange: [0, 1], outputRange: [startOffsets[from], 0] });
  return (
    <ModalLayer label={label} onRequestClose={onClose}>
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          { opacity: progress, backgroundColor: `rgba(0, 0, 0, ${darkness})` },
        ]}
      />
      {blursScreen && canBlurScreens && <Blur opacity={progress} />}
      <Backdrop onPress={onClose} />
      <Animated.View
        style={[
          styles.area,
          { margin, transform: [from === 'bottom' ? { translateY: offset } : { translateX: offset }] },
        ]}
      >
        {children}
      </Animated.View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, pointerEvents: 'box-none' },
});
