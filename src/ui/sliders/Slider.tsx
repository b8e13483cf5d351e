import { memo, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { useDrag } from '../drag/useDrag';
import { isTablet, tabbarHeightContain } from '../layout';
import { nativeDriver } from '../motion/animation';
import { PressArea } from '../press/PressArea';
import { useDebouncedCallback } from '../press/useDebouncedCallback';
import { windowSize } from '../screenSize';
import { getSliderAccessibilityProps } from './sliderAccessibilityProps';

export interface Level {
  /** Index of the step, from 0. */
  id: number;
  value: number;
}

interface SliderProps {
  /** Steps from left to right, at least two. */
  array_level?: Level[];
  currentIndex?: number;
  /** Called with the level at which the knob comes to rest. */
  onComplete?: (level: Level) => void;
  /** Name of the setting, for screen readers. */
  accessibilityLabel?: string;
}

const LENGTH = (isTablet ? (windowSize.width - tabbarHeightContain) / 2 : windowSize.width) - 48;
const SNAP = {
  damping: 50,
  mass: 0.2,
  stiffness: 221.6,
  // Ends the animation early. Its last half point isn't visible, but would delay `onComplete` by a second.
  restSpeedThreshold: 5,
  restDisplacementThreshold: 0.5,
  useNativeDriver: nativeDriver,
};
const defaultLevels: Level[] = [0, 50, 100].map((value, id) => ({ id, value }));

/** A slider with a few steps. It uses its initial props and ignores later changes. */
export const Slider = memo(
  function Slider({
    array_level: levels = defaultLevels,
    currentIndex = 1,
    onComplete,
    accessibilityLabel,
  }: SliderProps) {
    const step = LENGTH / (levels.length - 1);
    const [knob] = useState(() => {
      const start = (levels[currentIndex]?.id ?? 0) * step;
      return { position: new Animated.Value(start), offset: start, dragFrom: start };
    });

    const [index, setIndex] = useState(() => Math.round(knob.offset / step));

    const moveTo = (position: number) => {
      knob.offset = Math.min(Math.max(position, 0), LENGTH);
      knob.position.setValue(knob.offset);
      setIndex(Math.round(knob.offset / step));
    };
    // Reports several quick presses of an arrow key as one change.
    const completeSoon = useDebouncedCallback((level: Level) => onComplete?.(level));
    const choose = (next: number) => {
      moveTo(next * step);
      completeSoon(levels[next]);
    };
    const slider = getSliderAccessibilityProps({
      label: accessibilityLabel,
      min: levels[0].value,
      max: levels[levels.length - 1].value,
      value: levels[index].value,
      moveBy(steps) {
        choose(Math.min(Math.max(Math.round(knob.offset / step) + steps, 0), levels.length - 1));
      },
    });
    const { panHandlers, dragStyle } = useDrag({
      axis: 'x',
      takesTouch: true,
      onStart() {
        knob.dragFrom = knob.offset;
      },
      onMove: (distance) => moveTo(knob.dragFrom + distance),
      onEnd(_distance, velocity) {
        knob.offset = knob.offset < LENGTH / 4 ? 0 : knob.offset < (3 * LENGTH) / 4 ? LENGTH / 2 : LENGTH;
        setIndex(Math.round(knob.offset / step));
        Animated.spring(knob.position, { ...SNAP, velocity: velocity * 1000, toValue: knob.offset }).start(
          ({ finished }) => {
            const level = Math.round(knob.offset / step);
            if (finished && Math.abs(level * step - knob.offset) < 0.5) onComplete?.(levels[level]);
          },
        );
      },
      onCancel() {},
    });

    return (
      <View {...slider} style={styles.box}>
        <View style={styles.track} />
        <View style={styles.values}>
          {levels.map(({ id, value }) => (
            <Text key={id} allowFontScaling={false} style={styles.value}>
              {value}
            </Text>
          ))}
        </View>
        <View style={styles.clip}>
          <Animated.View
            style={[styles.fill, { transform: [{ translateX: Animated.subtract(knob.position, LENGTH) }] }]}
          />
        </View>
        <View style={styles.dots}>
          {levels.map(({ id, value }, k) => (
            <PressArea
              key={id}
              feedback="fade"
              activeOpacity={0.9}
              hitSlop={12}
              tabIndex={-1}
              accessibilityLabel={String(value)}
              onPress={() => choose(k)}
              style={styles.dot}
            >
              <Animated.View
                style={[
                  styles.reached,
                  {
                    opacity: knob.position.interpolate({
                      inputRange: [k * step - 0.5, k * step - 0.4],
                      outputRange: [0, 1],
                      extrapolate: 'clamp',
                    }),
                  },
                ]}
              />
            </PressArea>
          ))}
        </View>
        <Animated.View
          {...panHandlers}
          style={[styles.knob, dragStyle, { transform: [{ translateX: knob.position }] }]}
        />
      </View>
    );
  },
  () => true,
);

const GREY = '#525773';
const styles = StyleSheet.create({
  box: { width: LENGTH, height: 60, justifyContent: 'center' },
  track: { width: LENGTH, height: 4, backgroundColor: GREY },
  values: {
    position: 'absolute',
    top: 46,
    left: -8,
    width: LENGTH + 32,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  value: { width: 30, color: 'white', fontSize: 16, fontWeight: '400', textAlign: 'center' },
  clip: { position: 'absolute', width: LENGTH, height: 4, overflow: 'hidden' },
  fill: { width: LENGTH, height: 4, backgroundColor: 'white' },
  dots: {
    position: 'absolute',
    left: 0,
    width: LENGTH + 16,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  dot: { width: 16, height: 16, borderRadius: 8, overflow: 'hidden', backgroundColor: GREY },
  reached: { flex: 1, backgroundColor: 'white' },
  knob: {
    position: 'absolute',
    left: -8,
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: 'white',
    boxShadow: '0 2px 3.84px rgba(0, 0, 0, 0.25)',
  },
});
