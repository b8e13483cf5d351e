import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  Image,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { colorName, type HsvColor, hex2Hsv, hsv2Hex } from '@/devices';
import { swallowClick } from '@/platform/input/swallowClick';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { deviceStrings } from '@/strings';
import { useDebouncedCallback } from '@/ui/press/useDebouncedCallback';
import { sliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
import { imgs } from '@/ui/theme';
import { CIRCLE_SIZE } from './circleSize';

export interface ColorWheelHandle {
  /** Shows a colour ("#rrggbb") without calling `onColorChange`. */
  forceUpdate(color: string): void;
  /** Like `forceUpdate`, but animates the thumb's movement. */
  animatedUpdate(color: string): void;
}

interface ColorWheelProps {
  ref?: Ref<ColorWheelHandle>;
  /** "#rrggbb". The thumb moves whenever this changes to another colour than the shown one. */
  initialColor?: string;
  /** Called when the finger lifts. Near the centre it is called a second time, with white. */
  onColorChange?: (color: HsvColor) => void;
  thumbSize?: number;
  thumbStyle?: StyleProp<ViewStyle>;
  /** How much smaller the disc is than its box. The thumb reaches over the disc's edge by half its own size. */
  padding?: number;
  /** The style of the box. */
  style?: StyleProp<ViewStyle>;
}

const WHITE = '#ffffff';
/** Lifting the finger this close to the centre selects white. The rim is at 1. */
const WHITE_WITHIN = 0.1;

interface Place {
  /** In degrees, counter-clockwise from the right. */
  angle: number;
  /** From 0 in the centre to 1 on the rim. */
  distance: number;
}

/** Colour wheel that picks a hue and a saturation. */
export function ColorWheel({
  ref,
  initialColor = WHITE,
  onColorChange,
  thumbSize = 50,
  thumbStyle,
  padding = 0,
  style,
}: ColorWheelProps) {
  const [boxSize, setBoxSize] = useState(CIRCLE_SIZE);
  const diameter = boxSize - padding;
  const radius = diameter / 2;
  const [color, setColor] = useState(initialColor);
  const [thumb] = useState(() => new Animated.ValueXY(offsetOf(placeOf(initialColor), radius)));
  const wheel = useRef({ color: initialColor, from: { x: 0, y: 0 }, isHeld: false }).current;

  const show = (next: string, place = placeOf(next)) => {
    wheel.color = next;
    thumb.setValue(offsetOf(place, radius));
    setColor(next);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new colour from outside moves the thumb
  useLayoutEffect(() => {
    if (!wheel.isHeld && initialColor !== wheel.color) show(initialColor);
  }, [initialColor]);
  useLayoutEffect(() => thumb.setValue(offsetOf(placeOf(wheel.color), radius)), [radius, thumb, wheel]);
  useImperativeHandle(ref, () => ({
    forceUpdate: (next) => show(next),
    animatedUpdate(next) {
      wheel.color = next;
      setColor(next);
      const toValue = offsetOf(placeOf(next), radius);
      Animated.spring(thumb, { toValue, useNativeDriver: false }).start();
    },
  }));

  const pick = (x: number, y: number) => {
    const { angle, distance } = placeAt(x, y, radius);
    const place = { angle, distance: Math.min(distance, 1) };
    show(hsv2Hex({ h: angle, s: 100 * place.distance, v: 100 }), place);
  };
  const report = () => onColorChange?.(hex2Hsv(wheel.color));

  const gesture = {
    start({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) {
      wheel.isHeld = true;
      wheel.from = { x: locationX - thumbSize / 2, y: locationY - thumbSize / 2 };
      // A touch beside the disc selects nothing until the finger is dragged.
      if (placeAt(wheel.from.x, wheel.from.y, radius).distance <= 1) pick(wheel.from.x, wheel.from.y);
    },
    move: (dx: number, dy: number) => pick(wheel.from.x + dx, wheel.from.y + dy),
    end(dx: number, dy: number) {
      wheel.isHeld = false;
      report();
      if (placeAt(wheel.from.x + dx, wheel.from.y + dy, radius).distance >= WHITE_WITHIN) return;
      show(WHITE);
      report();
    },
    cancel() {
      wheel.isHeld = false;
      show(initialColor);
    },
  };
  const newest = useLatestRef(gesture);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: (event) => newest.current.start(event),
      onPanResponderMove: (_event, { dx, dy }) => newest.current.move(dx, dy),
      onPanResponderRelease(_event, { dx, dy }) {
        swallowClick();
        newest.current.end(dx, dy);
      },
      onPanResponderTerminate: () => newest.current.cancel(),
    }),
  );

  const reportSoon = useDebouncedCallback(report);
  const { h, s } = hex2Hsv(color);
  const turn = (hue: number, saturation = 0) => {
    const next = { h: h + hue, s: Math.min(Math.max(s + saturation, 0), 100), v: 100 };
    show(hsv2Hex(next));
    reportSoon();
  };
  const slider = sliderAccessibilityProps({
    label: deviceStrings.selectColor,
    min: 0,
    max: 360,
    value: h,
    valueText: `${colorName(color)}, ${h}°, ${s}%`,
    moveBy: (steps) => turn(5 * steps),
    moveUpBy: (steps) => turn(0, 5 * steps),
  });

  const areaSize = diameter + thumbSize;
  const thumbShape = { width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2 };
  return (
    <View
      style={[styles.box, style]}
      onLayout={({ nativeEvent: { layout } }) => setBoxSize(Math.min(layout.width, layout.height))}
    >
      <View {...panHandlers} {...slider} style={[styles.area, { width: areaSize, height: areaSize }]}>
        <View style={styles.disc}>
          <Image
            source={imgs().colorWheel}
            style={{ width: diameter, height: diameter, borderRadius: radius }}
          />
        </View>
        <Animated.View
          style={[
            styles.thumb,
            thumbStyle,
            thumbShape,
            { backgroundColor: color, transform: thumb.getTranslateTransform() },
          ]}
        />
      </View>
    </View>
  );
}

function placeOf(color: string): Place {
  const { h, s } = hex2Hsv(color);
  return { angle: h, distance: s / 100 };
}

/** Returns the angle and the distance of a point. `x` and `y` are measured from the disc's top left corner. */
function placeAt(x: number, y: number, radius: number): Place {
  const [dx, dy] = [x - radius, radius - y];
  return { angle: (Math.atan2(dy, dx) * 180) / Math.PI, distance: Math.hypot(dx, dy) / radius };
}

/**
 * Returns the thumb's offset in the touch area. The area extends half a thumb beyond the disc, so the thumb's centre
 * lies on the place.
 */
function offsetOf({ angle, distance }: Place, radius: number) {
  const radians = (angle * Math.PI) / 180;
  return {
    x: radius * (1 + distance * Math.cos(radians)),
    y: radius * (1 - distance * Math.sin(radians)),
  };
}

const styles = StyleSheet.create({
  box: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  area: {
    alignItems: 'center',
    justifyContent: 'center',
    touchAction: 'none',
    userSelect: 'none',
  } as ViewStyle,
  // On Android only views can ignore touches, not images. Otherwise a touch's location would be relative to the image.
  disc: { pointerEvents: 'none' },
  thumb: {
    position: 'absolute',
    top: 0,
    left: 0,
    borderWidth: 3,
    borderColor: '#EEEEEE',
    boxShadow: '0 2px 4px rgba(46, 48, 58, 0.8)',
    pointerEvents: 'none',
  },
});
