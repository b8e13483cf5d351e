import { Children, createContext, type ReactNode, useContext, useRef, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import type { AnimatedViewStyle } from '../motion/animation';
import { PressArea } from '../press/PressArea';
import { Pager, type PagerHandle } from './Pager';

interface AppIntroProps {
  onSkipBtnClick?: () => void;
  onDoneBtnClick?: () => void;
  onNextBtnClick?: (index: number) => void;
  onSlideChange?: (index: number, total: number) => void;
  /** The slides. Content that moves at its own speed goes into a `ParallaxLayer`. */
  children?: ReactNode;
}

/** Slides with "Skip", dots and "Done" below. */
export function AppIntro({
  onSkipBtnClick,
  onDoneBtnClick,
  onNextBtnClick,
  onSlideChange,
  children,
}: AppIntroProps) {
  const slides = Children.toArray(children);
  const [index, setIndex] = useState(0);
  const [progress] = useState(() => new Animated.Value(0));
  const pager = useRef<PagerHandle>(null);
  const isLast = index === slides.length - 1;

  const change = (slide: number) => {
    setIndex(slide);
    onSlideChange?.(slide, slides.length);
  };
  const next = () => {
    onNextBtnClick?.(index);
    pager.current?.goTo(index + 1);
  };

  return (
    <View style={styles.page}>
      <Pager
        ref={pager}
        index={index}
        onChange={change}
        progress={progress}
        pages={slides.map((slide, i) => ({
          key: String(i),
          content: <SlideContext value={{ progress, index: i }}>{slide}</SlideContext>,
        }))}
      />
      <View style={styles.bar}>
        <View style={styles.side}>
          {!isLast && (
            <PressArea feedback="fade" onPress={onSkipBtnClick} style={styles.button}>
              <Text style={styles.label}>Skip</Text>
            </PressArea>
          )}
        </View>
        {slides.map((_slide, i) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the dots never change places
            key={i}
            style={[styles.dot, i === index && styles.current]}
          />
        ))}
        <View style={[styles.side, styles.right]}>
          <PressArea
            feedback="fade"
            onPress={isLast ? onDoneBtnClick : next}
            accessibilityLabel={isLast ? undefined : 'Next'}
            style={styles.button}
          >
            <Text style={isLast ? styles.label : styles.arrow}>{isLast ? 'Done' : '›'}</Text>
          </PressArea>
        </View>
      </View>
    </View>
  );
}

const SlideContext = createContext<{ progress: Animated.Value; index: number } | undefined>(undefined);

interface ParallaxLayerProps {
  /** Distance that the layer moves relative to its slide, in steps of 10 pixels. The sign is the direction. */
  level: number;
  style?: AnimatedViewStyle;
  children?: ReactNode;
}

const PIXELS_PER_LEVEL = 10;

/** Part of a slide that moves faster or slower than the slide. */
export function ParallaxLayer({ level, style, children }: ParallaxLayerProps) {
  const slide = useContext(SlideContext);
  if (!slide) return <Animated.View style={style}>{children}</Animated.View>;
  const { progress, index } = slide;
  const interpolate = (outputRange: number[]) =>
    progress.interpolate({ inputRange: [index - 1, index, index + 1], outputRange, extrapolate: 'clamp' });
  const distance = level * PIXELS_PER_LEVEL;
  return (
    <Animated.View
      style={[
        style,
        {
          opacity: interpolate([0, 1, 0]),
          transform: [{ translateX: interpolate([distance, 0, -distance]) }],
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: 72,
  },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  button: { minWidth: 72, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  label: { color: 'white', fontSize: 16, fontWeight: 'bold' },
  arrow: { color: 'white', fontSize: 34, lineHeight: 40, fontWeight: 'bold' },
  dot: {
    width: 13,
    height: 13,
    marginHorizontal: 4,
    borderRadius: 7,
    backgroundColor: 'rgba(255, 255, 255, 0.3)',
  },
  current: { backgroundColor: 'white' },
});
