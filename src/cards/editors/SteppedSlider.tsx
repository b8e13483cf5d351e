import { useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDrag } from '@/ui/drag/useDrag';
import { nativeDriver } from '@/ui/motion/animation';
import { getSliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
import { common } from '@/ui/theme';

interface SteppedSliderProps {
  label: string;
  /** Width of the track. By default the slider fills its parent. */
  width?: number;
  /** Value of each stop, from left to right. */
  stops: readonly number[];
  /** Index of the initial stop. */
  initialStop: number;
  /** Called with the index of the stop where the knob was released, even if it hasn't changed. */
  onStop: (stop: number) => void;
}

const KNOB_SIZE = 28;
const DOT_SIZE = 16;
const palette = common();

/** Slider whose knob snaps to fixed stops. */
export function SteppedSlider({ label, width, stops, initialStop, onStop }: SteppedSliderProps) {
  const [stop, setStop] = useState(initialStop);
  const [trackLength, setTrackLength] = useState(0);
  // Position of the knob, measured in stops so that it doesn't depend on the slider's width.
  const [position] = useState(() => new Animated.Value(initialStop));
  const drag = useRef({ from: initialStop }).current;

  const lastStop = stops.length - 1;
  const clampPosition = (exact: number) => Math.min(Math.max(exact, 0), lastStop);
  const snapTo = (exact: number) => {
    const next = Math.round(clampPosition(exact));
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
    onMove: (distance) => position.setValue(clampPosition(drag.from + (distance * lastStop) / trackLength)),
    onTap: ({ nativeEvent }) => snapTo(((nativeEvent.locationX - KNOB_SIZE / 2) * lastStop) / trackLength),
    onEnd: (distance) => snapTo(drag.from + (distance * lastStop) / trackLength),
    onCancel: () => position.setValue(stop),
  });
  const knobOffset = position.interpolate({ inputRange: [0, lastStop], outputRange: [0, trackLength] });

  return (
    <View
      {...panHandlers}
      {...getSliderAccessibilityProps({
        label,
        min: stops[0],
        max: stops[lastStop],
        value: stops[stop],
        moveBy: (steps) => snapTo(stop + steps),
      })}
      onLayout={({ nativeEvent }) => setTrackLength(nativeEvent.layout.width - KNOB_SIZE)}
      style={[styles.slider, dragStyle, !!width && { width: width + KNOB_SIZE, alignSelf: 'center' }]}
    >
      <View style={styles.track}>
        <Animated.View
          style={[styles.fill, { transform: [{ translateX: Animated.subtract(knobOffset, trackLength) }] }]}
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
      <Animated.View style={[styles.knob, { transform: [{ translateX: knobOffset }] }]} />
    </View>
  );
}

const ignoresTouches = { pointerEvents: 'none' } as const;

const styles = StyleSheet.create({
  slider: {
    height: 44,
    justifyContent: 'center',
    // Android takes a drag that begins near the screen's edge for its back gesture.
    marginHorizontal: 12,
  },
  track: {
    height: 5,
    marginHorizontal: KNOB_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
    ...ignoresTouches,
  },
  fill: { flex: 1, backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE },
  dots: {
    position: 'absolute',
    left: (KNOB_SIZE - DOT_SIZE) / 2,
    right: (KNOB_SIZE - DOT_SIZE) / 2,
    flexDirection: 'row',
    justifyContent: 'space-between',
    ...ignoresTouches,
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
    ...ignoresTouches,
  },
});
