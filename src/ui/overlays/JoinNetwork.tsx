import { memo, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ColorValue, StyleSheet, type ViewStyle } from 'react-native';
import { device } from '@/platform/device';
import { setInert } from '@/platform/input/inert';
import { type Point, useSnapDrag } from '../drag/useSnapDrag';
import { tabbarHeightContain } from '../layout';
import { nativeDriver } from '../motion/animation';
import { useScreenSize } from '../screenSize';
import { common } from '../theme';

const palette = common();

interface BubbleStyle {
  renderContent?: () => ReactNode;
  width?: number;
  height?: number;
  borderRadius?: number;
  backgroundColor?: ColorValue;
}

interface JoinNetworkData extends BubbleStyle {
  onOpen?: () => void;
  onClose?: () => void;
}

export interface JoinNetworkHandle {
  show(data: JoinNetworkData): void;
  hide(): void;
  /** Merges `data` into the current content and look. */
  update(data: JoinNetworkData): void;
  /** Shows the bubble again after `snapHide`. */
  snapShow(): void;
  /** Hides the bubble but keeps its content. */
  snapHide(): void;
}

interface JoinNetworkProps extends BubbleStyle {
  ref?: Ref<JoinNetworkHandle>;
  springConfig?: { tension: number; friction: number };
}

const ENTRANCE_MS = 250;
/** Index in `edgePoints` of the place where the bubble appears: at the right edge, three quarters down. */
const START_INDEX = 7;
const SPRING = { tension: 30, friction: 7 };
const defaultStyle = {
  width: 140,
  height: 44,
  borderRadius: 8,
  backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE,
};

interface BubbleState {
  isShown: boolean;
  isShrunk: boolean;
  data: JoinNetworkData;
}

/**
 * Small bubble that floats over all screens, for example with a button to stop adding devices. It stays while the user
 * moves between screens.
 */
export const JoinNetwork = memo(function JoinNetwork({
  ref,
  springConfig = SPRING,
  ...settings
}: JoinNetworkProps) {
  const latest = useRef<BubbleState>({ isShown: false, isShrunk: false, data: {} });
  const [{ isShown, isShrunk, data }, setBubble] = useState(latest.current);
  const afterRender = useRef<(() => void)[]>([]);
  useEffect(() => {
    for (const callback of afterRender.current.splice(0)) callback();
  });

  const scale = useRef(new Animated.Value(1)).current;
  const bubbleStyle = { ...defaultStyle, ...settings, ...data };
  const { width, height, borderRadius, backgroundColor } = bubbleStyle;
  const { position, panHandlers, snapTo } = useSnapDrag({
    points: edgePoints(useScreenSize(), width, height),
    initialIndex: START_INDEX,
    isEnabled: device.os === 'ios',
  });

  useImperativeHandle(ref, () => {
    const change = (next: Partial<BubbleState>) => {
      latest.current = { ...latest.current, ...next };
      setBubble(latest.current);
    };
    const resize = (isSmall: boolean, onEnd?: () => void) => {
      change({ isShrunk: isSmall });
      Animated.spring(scale, {
        toValue: isSmall ? 0 : 1,
        ...springConfig,
        useNativeDriver: nativeDriver,
      }).start(onEnd);
    };
    const moveToStart = () => snapTo(START_INDEX);
    return {
      show(newData) {
        afterRender.current.push(() => {
          moveToStart();
          newData.onOpen?.();
        });
        change({ isShown: true, data: newData });
      },
      hide() {
        const { onClose } = latest.current.data;
        afterRender.current.push(() => onClose?.());
        change({ isShown: false, data: {} });
      },
      update: (part) => change({ data: { ...latest.current.data, ...part } }),
      snapShow: () => resize(false, moveToStart),
      snapHide: () => resize(true),
    };
  }, [scale, springConfig, snapTo]);

  if (!isShown) return null;
  return (
    <Animated.View
      ref={(view) => setInert(view, isShrunk)}
      {...panHandlers}
      style={[styles.bubble, { transform: [...position.getTranslateTransform(), { scale }] }]}
    >
      <Entrance style={{ width, height, borderRadius, backgroundColor }}>
        {bubbleStyle.renderContent?.()}
      </Entrance>
    </Animated.View>
  );
});

/** Returns the places where the bubble can rest, from top to bottom, left before right. */
function edgePoints(screen: ReturnType<typeof useScreenSize>, width: number, height: number): Point[] {
  return [
    tabbarHeightContain,
    screen.height / 4,
    screen.height / 2,
    (screen.height * 3) / 4,
    screen.height - height - tabbarHeightContain,
  ].flatMap((y) => [
    { x: 0, y },
    { x: screen.width - width, y },
  ]);
}

/** Fades its children in while they grow to full size. */
function Entrance({ style, children }: { style: ViewStyle; children: ReactNode }) {
  const progress = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(progress, {
      toValue: 1,
      duration: ENTRANCE_MS,
      useNativeDriver: nativeDriver,
    }).start();
  }, [progress]);
  return (
    <Animated.View style={[style, styles.box, { opacity: progress, transform: [{ scale: progress }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bubble: { position: 'absolute', top: 0, left: 0, overflow: 'hidden' },
  box: { pointerEvents: 'box-none' },
});
