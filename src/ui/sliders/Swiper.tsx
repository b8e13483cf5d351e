import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDrag } from '../drag/useDrag';
import { useDebouncedCallback } from '../press/useDebouncedCallback';
import { common } from '../theme';
import { getSliderAccessibilityProps } from './sliderAccessibilityProps';

export interface SwiperHandle {
  /** Sets the level from outside, unless a finger holds it. Calls `onValueChange` once, and no other callback. */
  snapToValue(value: number): void;
}

export interface SwiperProps {
  ref?: Ref<SwiperHandle>;
  initialValue?: number;
  minLevel?: number;
  maxLevel?: number;
  step?: number;
  width?: number;
  height?: number;
  /** If true, `onValueChange` is called when the finger lifts, not while it moves. */
  onlyEventWhenStop?: boolean;
  onValueChange?: (value: number) => void;
  /** Called with the final value when the finger lifts. */
  onSwiperComplete?: (value: number) => void;
  /** Called with true when a drag starts, and with false when it ends. */
  onPan?: (active: boolean) => void;
  /** Name of the level, for screen readers. */
  levelTitle?: string;
}

const palette = common();

/** A tall slider that follows a finger up and down. */
export function Swiper({
  ref,
  initialValue = 0,
  minLevel = 0,
  maxLevel = 100,
  step = 1,
  width = 124,
  height = 315,
  onlyEventWhenStop = false,
  onValueChange,
  onSwiperComplete,
  onPan,
  levelTitle,
}: SwiperProps) {
  const range = maxLevel - minLevel || 1;
  const clamp = (value: number) => Math.min(Math.max(value, minLevel), maxLevel);
  const toStep = (value: number) => clamp(minLevel + Math.round((value - minLevel) / step) * step);

  const [value, setValue] = useState(() => clamp(initialValue));
  const [level] = useState(() => new Animated.Value(value));
  const current = useRef({ value, dragFrom: value, isDragged: false }).current;

  /** Moves the fill smoothly with the finger, but the value in steps. Returns whether the value has changed. */
  const showLevel = (exact: number) => {
    level.setValue(clamp(exact));
    const stepped = toStep(exact);
    if (stepped === current.value) return false;
    current.value = stepped;
    setValue(stepped);
    return true;
  };
  const finish = () => {
    level.setValue(current.value);
    if (onlyEventWhenStop) onValueChange?.(current.value);
    onSwiperComplete?.(current.value);
  };

  useImperativeHandle(ref, () => ({
    snapToValue(newValue) {
      if (current.isDragged) return;
      current.value = clamp(newValue);
      setValue(current.value);
      Animated.spring(level, { toValue: current.value, useNativeDriver: false }).start();
      onValueChange?.(current.value);
    },
  }));

  const updateLevel = (exact: number) => {
    if (showLevel(exact) && !onlyEventWhenStop) onValueChange?.(current.value);
  };
  const endDrag = () => {
    current.isDragged = false;
    onPan?.(false);
  };
  const { panHandlers, dragStyle } = useDrag({
    axis: 'y',
    takesTouch: true,
    onStart() {
      level.stopAnimation();
      current.dragFrom = current.value;
      current.isDragged = true;
      onPan?.(true);
    },
    onMove: (distance) => updateLevel(current.dragFrom - (distance / height) * range),
    onTap({ nativeEvent }) {
      updateLevel(minLevel + (1 - nativeEvent.locationY / height) * range);
      endDrag();
      finish();
    },
    onEnd() {
      endDrag();
      finish();
    },
    onCancel() {
      endDrag();
      if (current.value !== current.dragFrom) finish();
    },
  });

  // Calls `onSwiperComplete` only once after several quick presses of an arrow key.
  const finishSoon = useDebouncedCallback(finish);

  return (
    <View
      {...panHandlers}
      {...getSliderAccessibilityProps({
        label: levelTitle,
        min: minLevel,
        max: maxLevel,
        value,
        moveBy(steps) {
          updateLevel(current.value + steps * step);
          finishSoon();
        },
      })}
      style={[styles.track, dragStyle, { width, height }]}
    >
      <View style={[styles.grip, styles.gripAtBottom]} />
      <Animated.View
        style={[
          StyleSheet.absoluteFill,
          styles.fill,
          {
            transform: [
              {
                translateY: level.interpolate({
                  inputRange: [minLevel, minLevel + range],
                  outputRange: [height, 0],
                  extrapolate: 'clamp',
                }),
              },
            ],
          },
        ]}
      >
        <View style={styles.grip} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { overflow: 'hidden', borderRadius: 32, backgroundColor: palette.CARD_BACKGROUND_COLOR },
  fill: {
    alignItems: 'center',
    paddingTop: 12,
    backgroundColor: palette.SLIDER_LOWER_TRACK_COLOR,
    pointerEvents: 'none',
  },
  // Shows where to start dragging while the level is 0.
  gripAtBottom: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
    pointerEvents: 'none',
  },
  grip: { width: 36, height: 4, borderRadius: 2, backgroundColor: 'rgba(0, 0, 0, 0.25)' },
});
