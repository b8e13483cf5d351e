import { memo, type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ColorValue, StyleSheet, type ViewStyle } from 'react-native';
import { nativeDriver } from './animation';
import { common } from './theme';
import { useEdgeDrag } from './useEdgeDrag';

interface BubbleLook {
  renderContent?: () => ReactNode;
  width?: number;
  height?: number;
  borderRadius?: number;
  backgroundColor?: ColorValue;
}

export interface JoinNetworkData extends BubbleLook {
  onOpen?: () => void;
  onClose?: () => void;
}

export interface JoinNetworkHandle {
  show(data: JoinNetworkData): void;
  hide(): void;
  /** Merged into what is shown. */
  update(data: JoinNetworkData): void;
  /** Grows back after `snapHide`. */
  snapShow(): void;
  /** Shrinks away, but keeps its content. */
  snapHide(): void;
}

export interface JoinNetworkProps extends BubbleLook {
  ref?: Ref<JoinNetworkHandle>;
  springConfig?: { tension: number; friction: number };
}

const ENTRANCE_MS = 250;
const SPRING = { tension: 30, friction: 7 };
const defaultLook = {
  width: 140,
  height: 44,
  borderRadius: 8,
  backgroundColor: common().BACKGROUND_COLOR_BUTTON_ACTIVE,
};

interface Bubble {
  isShown: boolean;
  data: JoinNetworkData;
}

/** A small box that floats over the screens at the right edge while the user moves between them. */
export const JoinNetwork = memo(function JoinNetwork({
  ref,
  springConfig = SPRING,
  ...settings
}: JoinNetworkProps) {
  const latest = useRef<Bubble>({ isShown: false, data: {} });
  const [{ isShown, data }, draw] = useState(latest.current);
  const afterDraw = useRef<(() => void)[]>([]);
  useEffect(() => {
    for (const act of afterDraw.current.splice(0)) act();
  });

  const scale = useRef(new Animated.Value(1)).current;
  const look = { ...defaultLook, ...settings, ...data };
  const { width, height, borderRadius, backgroundColor } = look;
  const { translate, panHandlers, goHome } = useEdgeDrag(width, height);

  useImperativeHandle(ref, () => {
    const change = (next: Partial<Bubble>) => {
      latest.current = { ...latest.current, ...next };
      draw(latest.current);
    };
    const spring = (toValue: number) =>
      Animated.spring(scale, { toValue, ...springConfig, useNativeDriver: nativeDriver });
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
      snapShow: () => spring(1).start(goHome),
      snapHide: () => spring(0).start(),
    };
  }, [scale, springConfig, goHome]);

  if (!isShown) return null;
  return (
    <Animated.View {...panHandlers} style={[styles.place, { transform: [...translate, { scale }] }]}>
      <Entrance style={{ width, height, borderRadius, backgroundColor }}>{look.renderContent?.()}</Entrance>
    </Animated.View>
  );
});

/** Grows to full size while it fades in. */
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
