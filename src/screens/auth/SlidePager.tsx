/*
 * Shows slides in a horizontal scroll view that stops at whole pages, with a bar of buttons and
 * dots above it. The scroll position drives everything: it feeds an animated value that shifts the
 * pictures, and a listener turns it into the page number for the dots and buttons. The arrow
 * button only scrolls the view, so a press and a swipe change the page in the same way.
 */
import { useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { ButtonLabel } from '@/ui';
import { nativeDriver } from '@/ui/animation';
import { common, imgs } from '@/ui/theme';

interface SlidePicture {
  /** Size and distance from the middle, as parts of the picture area's shorter side. */
  size: number;
  /**
   * Positive values lie to the right of the middle, and for `y` below it. With a shorter side of
   * 400, 0.25 means 100 to the right.
   */
  x: number;
  y: number;
  /** How much faster than the slide it moves. */
  depth: number;
}

/**
 * The title is also the React key of the slide and of its dot, so no two slides may share one.
 */
export interface IntroSlide {
  title: string;
  description: string;
  color: string;
  /**
   * Within a slide, each picture needs a different `depth`, which serves as its key.
   */
  pictures: SlidePicture[];
}

interface SlidePagerProps {
  slides: IntroSlide[];
  /**
   * Offered on all slides but the last, where `onDone` takes over.
   */
  onSkip: () => void;
  onDone: () => void;
}

/** Full-screen slides to swipe through, with buttons for those who'd rather press. */
export function SlidePager({ slides, onSkip, onDone }: SlidePagerProps) {
  const { width, height } = useWindowDimensions();
  const pages = useRef<ScrollView>(null);
  // Created once and kept for the life of the component, because the scroll event and the pictures
  // have to share one value.
  const [offset] = useState(() => new Animated.Value(0));
  const [page, setPage] = useState(0);
  // On the last slide, "Done" replaces the arrow, so the arrow can't scroll past the end.
  const isLast = page === slides.length - 1;

  return (
    <View style={styles.full}>
      <Animated.ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { x: offset } } }], {
          useNativeDriver: nativeDriver,
          // Rounds to the nearest page, so the dots change halfway through a swipe. With a width
          // of 400, an offset of 190 still gives page 0 and 210 gives page 1.
          listener: ({ nativeEvent }: { nativeEvent: { contentOffset: { x: number } } }) =>
            setPage(Math.round(nativeEvent.contentOffset.x / width)),
        })}
      >
        {slides.map(({ title, description, color, pictures }, index) => (
          <View key={title} style={[styles.slide, { width, minHeight: height, backgroundColor: color }]}>
            <View style={styles.half}>
              {pictures.map(({ size, x, y, depth }) => {
                // The pictures fill the upper half of the slide. On a window of 400 by 900, that
                // is 400 by 450, so the side is 400.
                const side = Math.min(width, height / 2);
                const place = side * x;
                const away = width * depth;
                // Adds a shift of its own to the movement of the slide. For slide 1 with a width
                // of 400, a `place` of 100 and a depth of 0.5, the offsets 0, 400 and 800 give
                // 300, 100 and -100. While the slide moves 400 to the left, the picture thus moves
                // 600, and it is in its place exactly when the slide is.
                const translateX = offset.interpolate({
                  inputRange: [(index - 1) * width, index * width, (index + 1) * width],
                  outputRange: [place + away, place, place - away],
                });
                // The absolute position takes the pictures out of the layout, so they overlap
                // around the middle of the half and `transform` moves them from there.
                return (
                  <Animated.Image
                    key={depth}
                    source={imgs().splash}
                    style={[
                      styles.picture,
                      { width: side * size, height: side * size },
                      { transform: [{ translateX }, { translateY: side * y }] },
                    ]}
                  />
                );
              })}
            </View>
            <View style={[styles.half, styles.texts]}>
              <Text role="heading" style={styles.title}>
                {title}
              </Text>
              <Text style={styles.description}>{description}</Text>
            </View>
          </View>
        ))}
      </Animated.ScrollView>
      <View style={styles.bar}>
        <View style={styles.side}>{!isLast && <ButtonLabel title="Skip" onPress={onSkip} />}</View>
        {slides.map(({ title }, index) => (
          <View key={title} style={[styles.dot, index === page && styles.currentDot]} />
        ))}
        <View style={[styles.side, styles.right]}>
          {isLast ? (
            <ButtonLabel title="Done" onPress={onDone} />
          ) : (
            <ButtonLabel
              title="›"
              titleStyle={styles.next}
              onPress={() => pages.current?.scrollTo({ x: (page + 1) * width })}
            />
          )}
        </View>
      </View>
    </View>
  );
}

const palette = common();

/**
 * Both `side` boxes take an equal share of the bar, even when one is empty, which keeps the dots
 * in the middle.
 */
const styles = StyleSheet.create({
  full: { flex: 1 },
  slide: { overflow: 'hidden' },
  half: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute' },
  texts: { justifyContent: 'flex-start', paddingTop: 32, paddingHorizontal: 32 },
  title: {
    color: 'white',
    fontSize: palette.FONT_SIZE_HUGE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    textAlign: 'center',
  },
  description: {
    maxWidth: 420,
    marginTop: 16,
    color: 'white',
    fontSize: palette.FONT_SIZE_TITLE,
    lineHeight: palette.FONT_SIZE_TITLE * 1.5,
    textAlign: 'center',
  },
  bar: {
    position: 'absolute',
    right: 0,
    bottom: 24,
    left: 0,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
  },
  side: { flex: 1, flexDirection: 'row' },
  right: { justifyContent: 'flex-end' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: 'rgba(255, 255, 255, 0.4)' },
  currentDot: { backgroundColor: 'white' },
  next: { fontSize: 32, lineHeight: 32 },
});
