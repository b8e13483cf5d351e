import { type ReactNode, useRef, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDrag } from '../drag/useDrag';
import { nativeDriver } from '../motion/animation';
import { clippedFrame } from '../press/focusRing';
import { DuplicateViewContext } from '../press/PressArea';

interface CarouselProps {
  count: number;
  width: number;
  itemWidth: number;
  itemHeight: number;
  /** `distance` is 0 for the slide in the middle, 1 for its neighbours, and so on. */
  renderItem: (index: number, distance: number) => ReactNode;
}

const PROJECTION_MS = 100;
const SPRING = { tension: 80, friction: 14, useNativeDriver: nativeDriver };

/** Slides that are swiped sideways in an endless loop. Those beside the middle are smaller and paler. */
export function Carousel({ count, width, itemWidth, itemHeight, renderItem }: CarouselProps) {
  /** Slot of the middle slide. Slots are numbered endlessly in both directions, so the first slide follows the last. */
  const [front, setFront] = useState(0);
  const position = useRef(new Animated.Value(0)).current;
  const current = useRef({ front: 0, dragFrom: 0 }).current;

  const show = (slot: number) => Animated.spring(position, { ...SPRING, toValue: slot }).start();
  const { panHandlers, dragStyle } = useDrag({
    axis: 'x',
    isEnabled: count > 1,
    onStart() {
      current.dragFrom = current.front;
      position.stopAnimation((value) => {
        current.dragFrom = value;
      });
    },
    onMove: (distance) => position.setValue(current.dragFrom - distance / itemWidth),
    onEnd(distance, velocity) {
      const target = current.dragFrom - (distance + velocity * PROJECTION_MS) / itemWidth;
      // Moves by one slide at most, because only the nearest slides are rendered.
      current.front = Math.min(Math.max(Math.round(target), current.front - 1), current.front + 1);
      setFront(current.front);
      show(current.front);
    },
  });

  const toSlideIndex = (slot: number) => ((slot % count) + count) % count;
  const slots = count > 1 ? [front - 2, front - 1, front, front + 1, front + 2] : [front];
  /**
   * Whether the slot repeats a slide. With three slides, for example, the five slots show two of them twice. The slot
   * nearer to the middle is then the original. If both are equally near, it is the right one.
   */
  const isDuplicate = (slot: number) => {
    const distance = slot - front;
    return 2 * Math.abs(distance) > count || 2 * distance === -count;
  };
  return (
    <View {...panHandlers} style={[styles.frame, dragStyle, { width, height: itemHeight }]}>
      {slots.map((slot) => {
        const neighbours = [slot - 1, slot, slot + 1];
        return (
          <Animated.View
            key={slot}
            {...createFocusHandlers(
              () => show(slot),
              () => show(current.front),
            )}
            aria-hidden={isDuplicate(slot)}
            style={[
              styles.slide,
              { left: (width - itemWidth) / 2, width: itemWidth, height: itemHeight },
              {
                opacity: position.interpolate({
                  inputRange: neighbours,
                  outputRange: [0.7, 1, 0.7],
                  extrapolate: 'clamp',
                }),
                transform: [
                  {
                    translateX: position.interpolate({
                      inputRange: neighbours,
                      outputRange: [itemWidth, 0, -itemWidth],
                    }),
                  },
                  {
                    scale: position.interpolate({
                      inputRange: neighbours,
                      outputRange: [0.9, 1, 0.9],
                      extrapolate: 'clamp',
                    }),
                  },
                ],
              },
            ]}
          >
            <DuplicateViewContext value={isDuplicate(slot)}>
              {renderItem(toSlideIndex(slot), Math.abs(slot - front))}
            </DuplicateViewContext>
          </Animated.View>
        );
      })}
    </View>
  );
}

/** Moves a slide to the middle when the Tab key focuses it, and back when it loses the focus. */
const createFocusHandlers = (show: () => void, showFront: () => void): object => ({
  onKeyUp: ({ key }: { key: string }) => key === 'Tab' && show(),
  onBlur: showFront,
});

const styles = StyleSheet.create({ frame: clippedFrame, slide: { position: 'absolute' } });
