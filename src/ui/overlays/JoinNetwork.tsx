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
  /** Shows the box again after `snapHide`. */
  snapShow(): void;
  /** Hides the box but keeps its content. */
  snapHide(): void;
}

interface JoinNetworkProps extends BubbleStyle {
  ref?: Ref<JoinNetworkHandle>;
  springConfig?: { tension: number; friction: number };
}

const ENTRANCE_MS = 250;
/** Index in `edgePoints` of the place where the box appears: at the right edge, three quarters down. */
const HOME = 7;
const SPRING = { tension: 30, friction: 7 };
const defaultLook = {
  width: 140,
  height: 44,
  borderRadius: 8,
  backgroundColor: palette.BACKGROUND_COLOR_BUTTON_ACTIVE,
};

interface Bubble {
  isShown: boolean;
  isShrunk: boolean;
  data: JoinNetworkData;
}

/**
 * Small box that floats over all screens, for example to stop adding devices. It stays while the user moves between
 * screens.
 */
export const JoinNetwork = memo(function JoinNetwork({
  ref,
  springConfig = SPRING,
  ...settings
}: JoinNetworkProps) {
  const latest = useRef<Bubble>({ isShown: false, isShrunk: false, data: {} });
  const [{ isShown, isShrunk, data }, draw] = useState(latest.current);
  const afterDraw = useRef<(() => void)[]>([]);
  useEffect(() => {
    for (const act of afterDraw.current.splice(0)) act();
  });

  const scale = useRef(new Animated.Value(1)).current;
  const look = { ...defaultLook, ...settings, ...data };
  const { width, height, borderRadius, backgroundColor } = look;
  const { place, panHandlers, snapTo } = useSnapDrag({
    points: edgePoints(useScreenSize(), width, height),
    startsAt: HOME,
    isEnabled: device.os === 'ios',
  });

  useImperativeHandle(ref, () => {
    const change = (next: Partial<Bubble>) => {
      latest.current = { ...latest.current, ...next };
      draw(latest.current);
    };
    const resize = (isSmall: boolean, onEnd?: () => void) => {
      change({ isShrunk: isSmall });
      Animated.spring(scale, {
        toValue: isSmall ? 0 : 1,
        ...springConfig,
        useNativeDriver: nativeDriver,
      }).start(onEnd);
    };
    const goHome = () => snapTo(HOME);
    return {
      show(shown) {
        afterDraw.current.push(() => {
          goHome();
          shown.onOpen?.();
        });
        change({ isShown: true, data: shown });
      },
      hide() {
        const { onClose } = latest.current.data;
        afterDraw.current.push(() => onClose?.());
        change({ isShown: false, data: {} });
      },
      update: (part) => change({ data: { ...latest.current.data, ...part } }),
      snapShow: () => resize(false, goHome),
      snapHide: () => resize(true),
    };
  }, [scale, springConfig, snapTo]);

  if (!isShown) return null;
  return (
    <Animated.View
      ref={(view) => setInert(view, isShrunk)}
      {...panHandlers}
      style={[styles.place, { transform: [...place.getTranslateTransform(), { scale }] }]}
    >
      <Entrance style={{ width, height, borderRadius, backgroundColor }}>{look.renderContent?.()}</Entrance>
    </Animated.View>
  );
});

/** Returns the places where the box can rest, from top to bottom, left before right. */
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
  place: { position: 'absolute', top: 0, left: 0, overflow: 'hidden' },
  box: { pointerEvents: 'box-none' },
});
