import { useRef, useState } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useDrag } from '../drag/useDrag';
import { useDebouncedCallback } from '../press/useDebouncedCallback';
import { getSliderAccessibilityProps } from './sliderAccessibilityProps';

interface ValueSliderProps {
  label: string;
  value: number;
  min?: number;
  max?: number;
  step?: number;
  /** Text that screen readers read instead of the number. */
  valueText?: string;
  lowerColor?: ColorValue;
  upperColor?: ColorValue;
  disabled?: boolean;
  /** Called with each new step while the thumb moves. */
  onValueChange?: (value: number) => void;
  /** Called once, when the thumb is released. */
  onSlidingComplete?: (value: number) => void;
  /** Called if the gesture was a scroll or the system cancelled it. The thumb has returned to its old position. */
  onSlidingCancel?: () => void;
  style?: StyleProp<ViewStyle>;
}

const THUMB_SIZE = 16;

/** A thin line with a thumb, to choose a value from a range. It shows `value` unless a finger holds the thumb. */
export function ValueSlider({
  label,
  value,
  min = 0,
  max = 100,
  step = 1,
  valueText,
  lowerColor = 'white',
  upperColor = '#6C6F85',
  disabled = false,
  onValueChange,
  onSlidingComplete,
  onSlidingCancel,
  style,
}: ValueSliderProps) {
  const [length, setLength] = useState(1);
  const [draggedValue, setDraggedValue] = useState<number>();
  const drag = useRef({ value, from: value }).current;

  const range = max - min || 1;
  const clamp = (exact: number) => Math.min(Math.max(exact, min), max);
  const shown = clamp(draggedValue ?? value);
  if (draggedValue === undefined) drag.value = value;

  const updateValue = (exact: number) => {
    setDraggedValue(clamp(exact));
    const stepped = clamp(min + Math.round((exact - min) / step) * step);
    if (stepped === drag.value) return;
    drag.value = stepped;
    onValueChange?.(stepped);
  };
  const finish = () => {
    setDraggedValue(undefined);
    onSlidingComplete?.(drag.value);
  };
  // Calls `onSlidingComplete` only once after several quick presses of an arrow key.
  const finishSoon = useDebouncedCallback(finish);

  const { panHandlers, dragStyle } = useDrag({
    axis: 'x',
    takesTouch: true,
    isEnabled: !disabled,
    onStart() {
      drag.from = shown;
    },
    onMove: (distance) => updateValue(drag.from + (distance / length) * range),
    onTap({ nativeEvent }) {
      updateValue(min + ((nativeEvent.locationX - THUMB_SIZE / 2) / length) * range);
      finish();
    },
    onEnd: finish,
    onCancel() {
      if (draggedValue !== undefined) updateValue(drag.from);
      setDraggedValue(undefined);
      onSlidingCancel?.();
    },
  });

  const left = ((shown - min) / range) * length;
  return (
    <View
      {...panHandlers}
      {...getSliderAccessibilityProps({
        label,
        min,
        max,
        value: drag.value,
        valueText,
        disabled,
        moveBy(steps) {
          updateValue(drag.value + steps * step);
          finishSoon();
        },
      })}
      onLayout={({ nativeEvent }) => setLength(Math.max(nativeEvent.layout.width - THUMB_SIZE, 1))}
      style={[styles.area, dragStyle, style]}
    >
      <View style={[styles.track, { backgroundColor: upperColor }]}>
        <View style={[styles.lower, { width: left, backgroundColor: lowerColor }]} />
      </View>
      <View style={[styles.thumb, { left }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    height: 40,
    justifyContent: 'center',
    // Android takes a drag that begins near the screen's edge for its back gesture.
    marginHorizontal: 16,
  },
  track: {
    height: 3,
    borderRadius: 1.5,
    marginHorizontal: THUMB_SIZE / 2,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  lower: { height: 3 },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    backgroundColor: 'white',
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)',
    pointerEvents: 'none',
  },
});
