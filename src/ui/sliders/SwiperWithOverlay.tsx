import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ModalLayer } from '@/platform/views/ModalLayer';
import { nativeDriver } from '../motion/animation';
import { Backdrop } from '../press/Backdrop';
import { PressArea } from '../press/PressArea';
import { Swiper, type SwiperHandle, type SwiperProps } from './Swiper';

interface SwiperWithOverlayProps extends Omit<SwiperProps, 'ref'> {
  ref?: Ref<SwiperHandle>;
  /** Whether the slider grows a little while it is pressed. */
  scaleWhenPress?: boolean;
  /** Rendered above the slider. */
  renderHeader?: () => ReactNode;
  styleButton?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  /** Content of the round button. */
  children: ReactNode;
}

const PRESSED_SCALE = 1.05;

/** A round button that opens a level slider over the screen. */
export function SwiperWithOverlay({
  ref,
  initialValue = 0,
  scaleWhenPress = false,
  renderHeader,
  styleButton,
  accessibilityLabel,
  children,
  onValueChange,
  onPan,
  ...sliderProps
}: SwiperWithOverlayProps) {
  const [isOpen, setIsOpen] = useState(false);
  const slider = useRef<SwiperHandle>(null);
  const value = useRef(initialValue);
  const [scale] = useState(() => new Animated.Value(1));

  const report = (changed: number) => {
    value.current = changed;
    onValueChange?.(changed);
  };
  useImperativeHandle(ref, () => ({
    snapToValue(newValue) {
      if (slider.current) slider.current.snapToValue(newValue);
      else report(newValue);
    },
  }));
  const grow = (isPressed: boolean) => {
    if (scaleWhenPress) {
      Animated.spring(scale, {
        toValue: isPressed ? PRESSED_SCALE : 1,
        useNativeDriver: nativeDriver,
      }).start();
    }
    onPan?.(isPressed);
  };

  return (
    <>
      <PressArea
        onPress={() => setIsOpen(true)}
        accessibilityLabel={accessibilityLabel}
        style={[styles.button, styleButton]}
      >
        {children}
      </PressArea>
      {isOpen && (
        <ModalLayer animationType="fade" label={accessibilityLabel} onRequestClose={() => setIsOpen(false)}>
          <View style={styles.overlay}>
            <Backdrop onPress={() => setIsOpen(false)} />
            {renderHeader?.()}
            <Animated.View style={{ transform: [{ scale }] }}>
              <Swiper
                levelTitle={accessibilityLabel}
                {...sliderProps}
                ref={slider}
                initialValue={value.current}
                onValueChange={report}
                onPan={grow}
              />
            </Animated.View>
          </View>
        </ModalLayer>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  overlay: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    backgroundColor: 'rgba(0, 0, 0, 0.8)',
  },
});
