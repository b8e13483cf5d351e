import { memo, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Animated, type ColorValue, StyleSheet } from 'react-native';
import type { GlobalRegistry } from '@/handles/global';
import { SnapView, type SnapViewHandle } from '@/ui/drag/SnapView';
import { nativeDriver } from '@/ui/motion/animation';
import { screenSize } from '@/ui/screenSize';

interface PanelData {
  renderContent?: () => ReactNode;
  maxHeight?: number;
  [field: string]: unknown;
}

const { width: screenWidth, height: screenHeight } = screenSize;
const ZOOM_MS = 300;
const BOUNCE_MS = 800;

interface FloatingPanelProps {
  ref: Ref<GlobalRegistry['logPannel']>;
  /** Height that stays visible when the panel rests at the upper or lower edge. */
  minHeight?: number;
  /** Height of the panel until its content sets another one. */
  maxHeight?: number;
  width?: number;
  backgroundColor?: ColorValue;
}

/** Resting positions of the panel's upper edge. At the first and the last one, the panel is outside the screen. */
const getSnapPoints = (height: number, minHeight: number) => [
  -2 * height,
  minHeight - height,
  0,
  (screenHeight - height) / 2,
  screenHeight - height,
  screenHeight - minHeight,
  screenHeight + height,
];
const CENTER = 3;
const HIDDEN_POINTS = [0, 6];

/** A tool panel that floats over all screens. Dragging it out at the top or the bottom closes it. */
export const FloatingPanel = memo(function FloatingPanel({
  ref,
  minHeight = 100,
  maxHeight = screenHeight / 2 - 20,
  width = screenWidth - 32,
  backgroundColor = 'transparent',
}: FloatingPanelProps) {
  const [data, setData] = useState<PanelData>();
  const [height, setHeight] = useState(maxHeight);
  const view = useRef<SnapViewHandle>(null);
  const zoom = useRef(new Animated.Value(0)).current;
  const bounce = useRef(new Animated.Value(0)).current;
  const animate = (value: Animated.Value, toValue: number, duration: number) =>
    Animated.timing(value, { toValue, duration, useNativeDriver: nativeDriver });

  const hide = () => animate(zoom, 0, ZOOM_MS).start(({ finished }) => finished && setData(undefined));

  const applyHeight = ({ maxHeight }: PanelData) => {
    if (maxHeight) setHeight(maxHeight);
    return !!maxHeight;
  };
  useImperativeHandle(ref, () => ({
    show(newData) {
      applyHeight(newData);
      setData(newData);
      view.current?.snapTo({ index: CENTER });
      animate(zoom, 1, ZOOM_MS).start();
    },
    update(fields) {
      if (applyHeight(fields)) {
        bounce.setValue(0);
        animate(bounce, 1, BOUNCE_MS).start();
      }
      setData((current) => current && { ...current, ...fields });
    },
    hide,
  }));

  if (!data) return null;
  const bounceOffset = bounce.interpolate({
    inputRange: [0, 0.4, 0.55, 0.7, 0.8, 0.9, 1],
    outputRange: [0, -30, 0, -15, 0, -4, 0],
  });
  return (
    <SnapView
      ref={view}
      axis="y"
      points={getSnapPoints(height, minHeight)}
      initialIndex={CENTER}
      onSnap={(index) => HIDDEN_POINTS.includes(index) && hide()}
      style={[styles.panel, { width, left: (screenWidth - width) / 2, backgroundColor }]}
    >
      <Animated.View
        style={{ height, opacity: zoom, transform: [{ translateY: bounceOffset }, { scale: zoom }] }}
      >
        {data.renderContent?.()}
      </Animated.View>
    </SnapView>
  );
});

const styles = StyleSheet.create({
  panel: { position: 'absolute', top: 0, overflow: 'hidden' },
});
