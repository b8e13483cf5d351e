import { useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type GestureResponderEvent,
  Image,
  PanResponder,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { colorName, type HsvColor, hex2Hsv, hsv2Hex } from '@/devices';
import { swallowClick } from '@/platform/input/swallowClick';
import { deviceStrings } from '@/strings';
import { useSettled } from '@/ui/press/useSettled';
import { adjustable } from '@/ui/sliders/adjustable';
import { imgs } from '@/ui/theme';

interface ColorWheelProps {
  /** Of the disc. The thumb reaches half its own size beyond it. */
  diameter: number;
  /** "#rrggbb". The thumb goes to its place whenever it becomes another colour than the one that is shown. */
  initialColor?: string;
  /** Told when the finger lifts; near the middle a second time, with white. */
  onColorChange?: (color: HsvColor) => void;
}

const THUMB_SIZE = 50;
const WHITE = '#ffffff';
/** A finger that lifts this near the middle means white. */
const WHITE_WITHIN = 0.1;

interface Place {
  /** In degrees, counter-clockwise from the right. */
  angle: number;
  /** 1 on the rim. */
  distance: number;
}

/** Picks a hue and a saturation. */
export function ColorWheel({ diameter, initialColor = WHITE, onColorChange }: ColorWheelProps) {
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

  const pick = (x: number, y: number) => {
    const { angle, distance } = placeAt(x, y, radius);
    const place = { angle, distance: Math.min(distance, 1) };
    show(hsv2Hex({ h: angle, s: 100 * place.distance, v: 100 }), place);
  };
  const report = () => onColorChange?.(hex2Hsv(wheel.color));

  const gesture = {
    start({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) {
      wheel.isHeld = true;
      wheel.from = { x: locationX - THUMB_SIZE / 2, y: locationY - THUMB_SIZE / 2 };
      // From beside the disc only a drag leads onto it.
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
  const newest = useRef(gesture);
  useLayoutEffect(() => {
    newest.current = gesture;
  });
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

  const reportSoon = useSettled(report);
  const { h, s } = hex2Hsv(color);
  const turn = (hue: number, saturation = 0) => {
    const next = { h: h + hue, s: Math.min(Math.max(s + saturation, 0), 100), v: 100 };
    show(hsv2Hex(next));
    reportSoon();
  };
  const slider = adjustable({
    label: deviceStrings.selectColor,
    min: 0,
    max: 360,
    value: h,
    valueText: `${colorName(color)}, ${h}°, ${s}%`,
    moveBy: (steps) => turn(5 * steps),
    moveUpBy: (steps) => turn(0, 5 * steps),
  });

  return (
    <Animated.View
      {...panHandlers}
      {...slider}
      style={[styles.area, { width: diameter + THUMB_SIZE, height: diameter + THUMB_SIZE }]}
    >
      <View style={styles.disc}>
        <Image
          source={imgs().colorWheel}
          style={{ width: diameter, height: diameter, borderRadius: radius }}
        />
      </View>
      <Animated.View
        style={[styles.thumb, { backgroundColor: color, transform: thumb.getTranslateTransform() }]}
      />
    </Animated.View>
  );
}

function placeOf(color: string): Place {
  const { h, s } = hex2Hsv(color);
  return { angle: h, distance: s / 100 };
}

/** Of a point whose origin is the disc's top left corner. */
function placeAt(x: number, y: number, radius: number): Place {
  const [dx, dy] = [x - radius, radius - y];
  return { angle: (Math.atan2(dy, dx) * 180) / Math.PI, distance: Math.hypot(dx, dy) / radius };
}

/** Where the thumb stands. Its area begins half a thumb beside the disc, so its middle lies on the place. */
function offsetOf({ angle, distance }: Place, radius: number) {
  const radians = (angle * Math.PI) / 180;
  return {
    x: radius * (1 + distance * Math.cos(radians)),
    y: radius * (1 - distance * Math.sin(radians)),
  };
}

const styles = StyleSheet.create({
  area: { touchAction: 'none', userSelect: 'none' } as ViewStyle,
  // On Android only a view lets touches through, and a touch tells its place on what it met.
  disc: { position: 'absolute', top: THUMB_SIZE / 2, left: THUMB_SIZE / 2, pointerEvents: 'none' },
  thumb: {
    position: 'absolute',
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    borderWidth: 3,
    borderColor: '#EEEEEE',
    boxShadow: '0 2px 4px rgba(46, 48, 58, 0.8)',
    pointerEvents: 'none',
  },
});
