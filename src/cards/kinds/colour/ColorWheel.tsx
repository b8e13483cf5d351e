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
import { getColorName, type HsvColor, hex2Hsv, hsv2Hex } from '@/devices';
import { swallowClick } from '@/platform/input/swallowClick';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { deviceStrings } from '@/strings';
import { useDebouncedCallback } from '@/ui/press/useDebouncedCallback';
import { getSliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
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
  /** Initial colour as "#rrggbb". If this prop changes later, the thumb moves to the new colour. */
  initialColor?: string;
  /** Called when the finger lifts. Called a second time, with white, if the finger was near the centre. */
  onColorChange?: (color: HsvColor) => void;
  thumbSize?: number;
  thumbStyle?: StyleProp<ViewStyle>;
  /** Box width minus disc diameter. Leaves room for the thumb, which can extend beyond the disc by half its size. */
  padding?: number;
  /** The style of the box. */
  style?: StyleProp<ViewStyle>;
}

const WHITE = '#ffffff';
/** Lifting the finger this close to the centre selects white. The rim is at 1. */
const WHITE_RADIUS = 0.1;
/** A touch that moves less than this is a tap. */
const DRAG_THRESHOLD = 5;

interface PolarPosition {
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
  const [thumb] = useState(
    () => new Animated.ValueXY(getThumbOffset(getColorPosition(initialColor), radius)),
  );
  const wheel = useRef({
    color: initialColor,
    startPoint: { x: 0, y: 0 },
    isDragging: false,
    /** Whether the finger has landed beside the disc, and hasn't been dragged yet. */
    isTapBeside: false,
  }).current;

  const show = (next: string, position = getColorPosition(next)) => {
    wheel.color = next;
    thumb.setValue(getThumbOffset(position, radius));
    setColor(next);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a new colour from outside moves the thumb
  useLayoutEffect(() => {
    if (!wheel.isDragging && initialColor !== wheel.color) show(initialColor);
  }, [initialColor]);
  useLayoutEffect(
    () => thumb.setValue(getThumbOffset(getColorPosition(wheel.color), radius)),
    [radius, thumb, wheel],
  );
  useImperativeHandle(ref, () => ({
    forceUpdate: (next) => show(next),
    animatedUpdate(next) {
      wheel.color = next;
      setColor(next);
      const toValue = getThumbOffset(getColorPosition(next), radius);
      Animated.spring(thumb, { toValue, useNativeDriver: false }).start();
    },
  }));

  const pick = (x: number, y: number) => {
    const { angle, distance } = toPolarPosition(x, y, radius);
    const position = { angle, distance: Math.min(distance, 1) };
    show(hsv2Hex({ h: angle, s: 100 * position.distance, v: 100 }), position);
  };
  const reportColor = () => onColorChange?.(hex2Hsv(wheel.color));

  const gesture = {
    start({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) {
      wheel.isDragging = true;
      wheel.startPoint = { x: locationX - thumbSize / 2, y: locationY - thumbSize / 2 };
      const { distance } = toPolarPosition(wheel.startPoint.x, wheel.startPoint.y, radius);
      // People who want a pure colour often tap just outside the rim.
      wheel.isTapBeside = distance > 1 + thumbSize / 2 / radius;
      if (!wheel.isTapBeside) pick(wheel.startPoint.x, wheel.startPoint.y);
    },
    move(dx: number, dy: number) {
      wheel.isTapBeside &&= Math.hypot(dx, dy) < DRAG_THRESHOLD;
      if (!wheel.isTapBeside) pick(wheel.startPoint.x + dx, wheel.startPoint.y + dy);
    },
    end(dx: number, dy: number) {
      wheel.isDragging = false;
      // Reporting the old colour would switch on a light that is off.
      if (wheel.isTapBeside) return;
      reportColor();
      if (toPolarPosition(wheel.startPoint.x + dx, wheel.startPoint.y + dy, radius).distance >= WHITE_RADIUS)
        return;
      show(WHITE);
      reportColor();
    },
    cancel() {
      wheel.isDragging = false;
      show(initialColor);
    },
  };
  const latestGesture = useLatestRef(gesture);
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: (event) => latestGesture.current.start(event),
      onPanResponderMove: (_event, { dx, dy }) => latestGesture.current.move(dx, dy),
      onPanResponderRelease(_event, { dx, dy }) {
        swallowClick();
        latestGesture.current.end(dx, dy);
      },
      onPanResponderTerminate: () => latestGesture.current.cancel(),
    }),
  );

  const reportDebounced = useDebouncedCallback(reportColor);
  const { h, s } = hex2Hsv(color);
  const adjustColor = (hue: number, saturation = 0) => {
    const next = { h: h + hue, s: Math.min(Math.max(s + saturation, 0), 100), v: 100 };
    show(hsv2Hex(next));
    reportDebounced();
  };
  const accessibilityProps = getSliderAccessibilityProps({
    label: deviceStrings.selectColor,
    min: 0,
    max: 360,
    value: h,
    valueText: `${getColorName(color)}, ${h}°, ${s}%`,
    moveBy: (steps) => adjustColor(5 * steps),
    moveUpBy: (steps) => adjustColor(0, 5 * steps),
  });

  const areaSize = diameter + thumbSize;
  const thumbShape = { width: thumbSize, height: thumbSize, borderRadius: thumbSize / 2 };
  return (
    <View
      style={[styles.box, style]}
      onLayout={({ nativeEvent: { layout } }) => setBoxSize(Math.min(layout.width, layout.height))}
    >
      <View
        {...panHandlers}
        {...accessibilityProps}
        style={[styles.area, { width: areaSize, height: areaSize }]}
      >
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

function getColorPosition(color: string): PolarPosition {
  const { h, s } = hex2Hsv(color);
  return { angle: h, distance: s / 100 };
}

/** Returns the angle and the distance of a point. `x` and `y` are measured from the disc's top left corner. */
function toPolarPosition(x: number, y: number, radius: number): PolarPosition {
  const [dx, dy] = [x - radius, radius - y];
  return { angle: (Math.atan2(dy, dx) * 180) / Math.PI, distance: Math.hypot(dx, dy) / radius };
}

/**
 * Returns the position of the thumb's top left corner in the touch area. The thumb's size doesn't matter, because the
 * area's margin around the disc is half a thumb wide.
 */
function getThumbOffset({ angle, distance }: PolarPosition, radius: number) {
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
  // Lets touches through to the touch area. Otherwise their location would be relative to the image. This style is on a
  // view around the image, because Android ignores `pointerEvents` on images.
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
