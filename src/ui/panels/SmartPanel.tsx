import { memo, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type ColorValue, LayoutAnimation, Pressable, StyleSheet, View } from 'react-native';
import { setInert } from '@/platform/input/inert';
import { SnapView, type SnapViewHandle, type SnapViewProps } from '../drag/SnapView';
import { CustomLayoutSpring } from '../motion/layoutAnimations';
import { screenSize, useScreenSize } from '../screenSize';

export interface SmartPanelHandle {
  showMinHeight(): void;
  showFullHeight(): void;
  /** Whether full height was requested last through this handle. Drags and taps don't change that. */
  isFull(): boolean;
  hide(): void;
  show(): void;
}

interface SmartPanelProps {
  ref?: Ref<SmartPanelHandle>;
  /** The height of the bar. */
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
  /** Leaves room for the tab bar below the bar. */
  paddingTabbar?: boolean;
  tabbarHeight?: number;
  /** Props for the draggable view. The ones that the panel sets itself take precedence. */
  interactableProp?: Partial<SnapViewProps>;
}

const FULL = 0;
const BAR = 1;
const OUT_OF_SIGHT = 2;

/** A sheet that rests as a bar above the tab bar and opens to full height. */
export const SmartPanel = memo(function SmartPanel({
  ref,
  minHeight = 55,
  width = screenSize.width,
  height: wantedHeight,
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
  const height = wantedHeight ?? screen.height;
  const sheet = useRef<SnapViewHandle>(null);
  const requested = useRef(BAR);
  const [restsAt, setRestsAt] = useState(BAR);
  const isFull = restsAt === FULL;
  /**
   * Whether the space for the tab bar is between the bar and the full content, as it is while the panel rests as a bar.
   * As soon as the panel moves, the space goes to the end.
   */
  const [isRoomOnTop, setIsRoomOnTop] = useState(true);
  const room = paddingTabbar ? tabbarHeight : 0;

  const moveRoom = (isOnTop: boolean) => {
    LayoutAnimation.configureNext(CustomLayoutSpring);
    setIsRoomOnTop(isOnTop);
  };
  useImperativeHandle(ref, () => {
    const go = (index: number) => {
      // Otherwise the open panel has a gap as high as the tab bar at its top.
      if (index === FULL) moveRoom(false);
      sheet.current?.snapTo({ index });
    };
    const request = (index: number) => {
      requested.current = index;
      go(index);
    };
    return {
      showMinHeight: () => request(BAR),
      showFullHeight: () => request(FULL),
      isFull: () => requested.current === FULL,
      hide: () => sheet.current?.snapTo({ index: OUT_OF_SIGHT }),
      show: () => go(requested.current),
    };
  });

  const settle = (index: number) => {
    setRestsAt(index);
    if (index === FULL) {
      onFullHeight?.();
      return;
    }
    moveRoom(true);
    onMinHeight?.();
  };
  const pressBar = () => {
    moveRoom(false);
    if (touchToFullHeight) sheet.current?.snapTo({ index: FULL });
  };

  const roomView = <View style={{ height: room }} />;
  return (
    <View style={[StyleSheet.absoluteFill, styles.area]}>
      <SnapView
        {...interactableProp}
        ref={sheet}
        axis="y"
        points={[-minHeight, height - minHeight - room, 2 * height]}
        startsAt={BAR}
        isBounded
        onDrag={() => moveRoom(false)}
        onSnap={settle}
        style={{ width, height: height + minHeight + room }}
      >
        <Pressable
          ref={(view) => setInert(view, restsAt !== BAR)}
          accessible={false}
          tabIndex={-1}
          onPress={pressBar}
          style={{ height: minHeight, backgroundColor: backgroundMinHeight }}
        >
          {renderMinHeight?.(pressBar)}
        </Pressable>
        {isRoomOnTop && roomView}
        <View
          ref={(view) => setInert(view, !isFull)}
          style={{ height: height - room, backgroundColor: backgroundFullHeight }}
        >
          {renderFullHeight?.(isFull)}
        </View>
        {!isRoomOnTop && roomView}
      </SnapView>
    </View>
  );
});

const styles = StyleSheet.create({
  area: { overflow: 'hidden', pointerEvents: 'box-none' },
});
