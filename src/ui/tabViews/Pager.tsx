import {
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import {
  type Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  View,
  type ViewStyle,
} from 'react-native';
import { setInert } from '@/platform/input/inert';
import { PagerLockContext } from '../drag/parentScrollLock';

export interface PagerHandle {
  goTo(page: number): void;
}

interface PagerProps {
  ref?: Ref<PagerHandle>;
  pages: { key: string; title?: string; content: ReactNode }[];
  index: number;
  onChange: (index: number) => void;
  /** Set to the scroll position: 0 at the first page, 1 at the second, fractions in between. */
  progress?: Animated.Value;
  isLocked?: boolean;
}

/** Tolerance for the position of a resting page, as a fraction of its width, because sizes and offsets are rounded. */
const ARRIVAL_TOLERANCE = 0.01;
const SETTLES_MS = 300;

/**
 * Turns scroll snapping off until the width is known. Before that, all pages are at the same position, and Safari would
 * snap to any of them.
 */
const unmeasured = { scrollSnapType: 'none' } as ViewStyle;

/** Pages side by side that are swiped sideways. */
export function Pager({ ref, pages, index, onChange, progress, isLocked = false }: PagerProps) {
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [isScrollLocked, setIsScrollLocked] = useState(false);
  const scrollView = useRef<ScrollView>(null);
  /** The page that `goTo` scrolls to. The pages on the way don't count as chosen. */
  const target = useRef<number>(undefined);
  const lastPosition = useRef<number>(undefined);
  const arrivalTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(arrivalTimer.current), []);

  useImperativeHandle(ref, () => ({
    goTo(page) {
      if (page !== index) target.current = page;
      lastPosition.current = undefined;
      onChange(page);
      scrollView.current?.scrollTo({ x: page * width });
    },
  }));

  const clearTarget = () => {
    target.current = undefined;
  };

  const handleScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    if (!width) return;
    const position = nativeEvent.contentOffset.x / width;
    progress?.setValue(position);
    const hasStopped = position === lastPosition.current;
    lastPosition.current = position;
    clearTimeout(arrivalTimer.current);
    if (target.current === undefined) {
      const page = Math.max(0, Math.min(Math.round(position), pages.length - 1));
      if (page !== index) onChange(page);
    } else if (Math.abs(position - target.current) < ARRIVAL_TOLERANCE) {
      // Keeps the target for a moment, because the browser may still scroll past it.
      arrivalTimer.current = setTimeout(clearTarget, SETTLES_MS);
    }
    // Scrolls back if the browser has moved the pages by itself, for example to show the focused field.
    else if (hasStopped) scrollView.current?.scrollTo({ x: target.current * width, animated: false });
  };

  const keepPage = useRef(() => {});
  keepPage.current = () => {
    if (target.current !== undefined) target.current = index;
    scrollView.current?.scrollTo({ x: index * width, animated: false });
  };
  const order = pages.map(({ key }) => key).join('\n');
  // biome-ignore lint/correctness/useExhaustiveDependencies: the width and the other pages change the page's position
  useLayoutEffect(() => keepPage.current(), [width, order]);

  return (
    <ScrollView
      ref={scrollView}
      horizontal
      pagingEnabled
      style={!width && unmeasured}
      bounces={false}
      overScrollMode="never"
      scrollEnabled={!isLocked && !isScrollLocked}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
      onTouchStart={clearTarget}
      {...({ onWheel: clearTarget } as object)}
      onScroll={handleScroll}
    >
      {pages.map(({ key, title, content }, i) => (
        <View
          key={key}
          ref={(view) => setInert(view, i !== index)}
          role="tabpanel"
          aria-hidden={i !== index}
          accessibilityLabel={title}
          style={{ width, height }}
        >
          <PagerLockContext value={setIsScrollLocked}>{content}</PagerLockContext>
        </View>
      ))}
    </ScrollView>
  );
}
