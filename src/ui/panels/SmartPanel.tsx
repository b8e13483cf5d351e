import { memo, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type ColorValue, LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { setInert } from '@/platform/input/inert';
import { SnapView, type SnapViewHandle, type SnapViewProps } from '../drag/SnapView';
import { CustomLayoutSpring } from '../motion/layoutAnimations';
import { screenSize, useScreenSize } from '../screenSize';

export interface SmartPanelHandle {
  showMinHeight(): void;
  showFullHeight(): void;
  /** Whether `showFullHeight` was called after the last `showMinHeight`. Drags and taps don't change the result. */
  isFull(): boolean;
  hide(): void;
  show(): void;
}

interface SmartPanelProps {
  ref?: Ref<SmartPanelHandle>;
  /** Height of the bar that stays visible while the panel is closed. */
  minHeight?: number;
  width?: number;
  height?: number;
  /**
   * Renders the bar. `open` opens the panel, for users who can't tap the empty part of the bar, for example with a
   * screen reader.
   */
  renderMinHeight?: (open: () => void) => ReactNode;
  /** Renders the open panel. `isFull` is true while the panel rests at full height. */
  renderFullHeight?: (isFull: boolean) => ReactNode;
  backgroundMinHeight?: ColorValue;
  backgroundFullHeight?: ColorValue;
  touchToFullHeight?: boolean;
  onMinHeight?: () => void;
  onFullHeight?: () => void;
  /** Leaves room for the tab bar below the closed panel. */
  paddingTabbar?: boolean;
  tabbarHeight?: number;
  /** Additional props for the draggable view. They can't override the props that the panel sets itself. */
  interactableProp?: Partial<SnapViewProps>;
}

const FULL = 0;
const BAR = 1;
const OUT_OF_SIGHT = 2;

/** A panel that opens to full height. While it is closed, it is a bar above the tab bar. */
export const SmartPanel = memo(function SmartPanel({
  ref,
  minHeight = 55,
  width = screenSize.width,
  height: fixedHeight,
  renderMinHeight,
  renderFullHeight,
  backgroundMinHeight = 'lightgreen',
  backgroundFullHeight = 'steelblue',
  touchToFullHeight = true,
  onMinHeight,
  onFullHeight,
  paddingTabbar = true,
  tabbarHeight = 100,
  interactableProp,
}: SmartPanelProps) {
  const screen = useScreenSize();
  const height = fixedHeight ?? screen.height;
  const panel = useRef<SnapViewHandle>(null);
  const requested = useRef(BAR);
  const [restingPoint, setRestingPoint] = useState(BAR);
  const isFull = restingPoint === FULL;
  /**
   * Whether the space for the tab bar is between the panel's bar and its content. When the panel opens, the space moves
   * below the content.
   */
  const [isTabBarSpaceOnTop, setIsTabBarSpaceOnTop] = useState(true);
  const tabBarSpace = paddingTabbar ? tabbarHeight : 0;

  const moveTabBarSpace = (isOnTop: boolean) => {
    LayoutAnimation.configureNext(CustomLayoutSpring);
    setIsTabBarSpaceOnTop(isOnTop);
  };
  useImperativeHandle(ref, () => {
    const snapTo = (index: number) => {
      // Moves the space for the tab bar below the full content. Otherwise the open panel would have a gap at its top.
      if (index === FULL) moveTabBarSpace(false);
      panel.current?.snapTo({ index });
    };
    const request = (index: number) => {
      requested.current = index;
      snapTo(index);
    };
    return {
      showMinHeight: () => request(BAR),
      showFullHeight: () => request(FULL),
      isFull: () => requested.current === FULL,
      hide: () => panel.current?.snapTo({ index: OUT_OF_SIGHT }),
      show: () => snapTo(requested.current),
    };
  });

  const handleSnap = (index: number) => {
    setRestingPoint(index);
    if (index === FULL) {
      onFullHeight?.();
      return;
    }
    moveTabBarSpace(true);
    onMinHeight?.();
  };
  const pressBar = () => {
    moveTabBarSpace(false);
    if (touchToFullHeight) panel.current?.snapTo({ index: FULL });
  };

  const tabBarSpaceView = <View style={{ height: tabBarSpace }} />;
  return (
    <View style={[StyleSheet.absoluteFill, styles.area]}>
      <SnapView
        {...interactableProp}
        ref={panel}
        axis="y"
        points={[-minHeight, height - minHeight - tabBarSpace, 2 * height]}
        initialIndex={BAR}
        isBounded
        onDrag={() => moveTabBarSpace(false)}
        onSnap={handleSnap}
        style={{ width, height: height + minHeight + tabBarSpace }}
      >
        <Pressable
          ref={(view) => setInert(view, restingPoint !== BAR)}
          accessible={false}
          tabIndex={-1}
          onPress={pressBar}
          style={{ height: minHeight, backgroundColor: backgroundMinHeight }}
        >
          {renderMinHeight?.(pressBar)}
        </Pressable>
        {isTabBarSpaceOnTop && tabBarSpaceView}
        <View
          ref={(view) => setInert(view, !isFull)}
          style={{ height: height - tabBarSpace, backgroundColor: backgroundFullHeight }}
        >
          {renderFullHeight?.(isFull)}
        </View>
        {!isTabBarSpaceOnTop && tabBarSpaceView}
      </SnapView>
    </View>
  );
});

const styles = StyleSheet.create({
  area: { overflow: 'hidden', pointerEvents: 'box-none' },
});
