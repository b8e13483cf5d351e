import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDrag } from '@/ui/drag/useDrag';
import { nativeDriver } from '@/ui/motion/animation';
import { sliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
import { common } from '@/ui/theme';

interface SteppedSliderProps {
  label: string;
  /** Width of the track. By default the slider fills its parent. */
  width?: number;
  /** Value of each stop, from left to right. */
  stops: readonly number[];
  /** Index of the initial stop. */
  startsAt: number;
  /** Called with the index of the stop where the knob was released, even if that is the old one. */
  onStop: (stop: number) => void;
}

const KNOB_SIZE = 28;
const DOT_SIZE = 16;
const palette = common();

/** Slider whose knob snaps to fixed stops. */
export function SteppedSlider({ label, width, stops, startsAt, onStop }: SteppedSliderProps) {
  const [stop, setStop] = useState(startsAt);
  const [length, setLength] = useState(0);
  // Position of the knob, measured in stops so that it doesn't depend on the slider's width.
  const [position] = useState(() => new Animated.Value(startsAt));
  const drag = useRef({ from: startsAt }).current;

  const last = stops.length - 1;
  const inside = (exact: number) => Math.min(Math.max(exact, 0), last);
  const settle = (exact: number) => {
    const next = Math.round(inside(exact));
    Animated.spring(position, {
      toValue: next,
      tension: 200,
      friction: 20,
      useNativeDriver: nativeDriver,
    }).start();
    setStop(next);
    onStop(next);
  };

  const { panHandlers, dragStyle } = useDrag({
    axis: 'x',
    takesTouch: true,
    onStart() {
      drag.from = stop;
    },
    onMove: (distance) => position.setValue(inside(drag.from + (distance * last) / length)),
    onTap: ({ nativeEvent }) => settle(((nativeEvent.locationX - KNOB_SIZE / 2) * last) / length),
    onEnd: (distance) => settle(drag.from + (distance * last) / length),
    onCancel: () => position.setValue(stop),
  });
  const travel = position.interpolate({ inputRange: [0, last], outputRange: [0, length] });

  return (
    <View
      {...panHandlers}
      {...sliderAccessibilityProps({
        label,
        min: stops[0],
        max: stops[last],
        value: stops[stop],
        moveBy: (steps) => settle(stop + steps),
      })}
      onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width - KNOB_SIZE)}
      style={[styles.slider, dragStyle, !!width && { width: width + KNOB_SIZE, alignSelf: 'center' }]}
    >
      <View style={styles.track}>
        <Animated.View
          style={[styles.fill, { transform: [{ translateX: Animated.subtract(travel, length) }] }]}
        />
      </View>
      <View style={styles.dots}>
        {stops.map((level, index) => (
          <View key={level} style={styles.dot}>
            <Animated.View
              style={[
                styles.reached,
                {
                  opacity: position.interpolate({
                    inputRange: [index - 0.5, index],
                    outputRange: [0, 1],
                    extrapolate: 'clamp',
                  }),
                },
              ]}
            />
          </View>
        ))}
      </View>
      <Animated.View style={[styles.knob, { transform: [{ translateX: travel }] }]} />
    </View>
  );
}

const untouched = { pointerEvents: 'none' } as const;

const styles = StyleSheet.create({
  slider: { height: 44, justifyContent: 'center' },
  track: {
    height: 5,
    marginHorizontal: KNOB_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
    ...untouched,
  },
  fill: { flex: 1, backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE },
  dots: {
    position: 'absolute',
    left: (KNOB_SIZE - DOT_SIZE) / 2,
    right: (KNOB_SIZE - DOT_SIZE) / 2,
    flexDirection: 'row',
    justifyContent: 'space-between',
    ...untouched,
  },
  dot: {
    width: DOT_SIZE,
    height: DOT_SIZE,
    borderRadius: DOT_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: palette.SLIDER_CIRCLE_COLOR,
  },
  reached: { flex: 1, backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE },
  knob: {
    position: 'absolute',
    width: KNOB_SIZE,
    height: KNOB_SIZE,
    borderRadius: KNOB_SIZE / 2,
    backgroundColor: 'white',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.4)',
    ...untouched,
  },
});
