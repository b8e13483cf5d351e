import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { holdPresses } from '@/platform/input/holdPresses';
import { SnapView, type SnapViewHandle } from '../drag/SnapView';
import { focusRingInside, steadyFrame } from '../press/focusRing';
import { PressArea } from '../press/PressArea';
import { SwipeActionsContext, useSwipeActions } from '../press/swipeActions';

interface SwipeAction {
  /** Draws the button. */
  component: () => ReactNode;
  onPress: () => void;
  backgroundColor?: ColorValue;
  /** Its name, also in the menu of a screen reader. */
  label: string;
}

export interface SmartSwipeRowHandle {
  /** `snapTo({ index: 1 })` closes the row. */
  row: SnapViewHandle;
}

interface SmartSwipeRowProps {
  ref?: Ref<SmartSwipeRowHandle>;
  /** The buttons behind the right edge; a row without them stays where it is. */
  right?: readonly SwipeAction[];
  /** The width of each button. */
  buttonWidth?: number;
  children: ReactNode;
  onDrag?: () => void;
  onPressRow?: () => void;
  onLongPress?: () => void;
  onPressOut?: () => void;
  style?: StyleProp<ViewStyle>;
}

const HOLD_MS = 600;
const OPEN = 0;
const CLOSED = 1;

/** A row that slides to the left and uncovers buttons. */
export function SmartSwipeRow({
  ref,
  right = [],
  buttonWidth = 84,
  children,
  onDrag,
  onPressRow,
  onLongPress,
  onPressOut,
  style,
}: SmartSwipeRowProps) {
  const row = useRef<SnapViewHandle>(null);
  const isClosed = useRef(true);
  /** Whoever moves through the page by keyboard sees what is behind the row while the focus is there. */
  const isOpenForFocus = useRef(false);
  useImperativeHandle(ref, () => ({ row: { snapTo: (target) => row.current?.snapTo(target) } }), []);

  const actions = useSwipeActions(right);
  /** A row that its own button has just taken away leaves its place to the next one, for the second tap of a slow double tap. */
  const actedAt = useRef(-HOLD_MS);
  useEffect(
    () => () => {
      if (performance.now() - actedAt.current < HOLD_MS) holdPresses(HOLD_MS);
    },
    [],
  );

  const startOpening = () => {
    isClosed.current = false;
    onDrag?.();
  };

  const buttons = right.map(({ component, onPress, backgroundColor, label }, index) => (
    <PressArea
      // biome-ignore lint/suspicious/noArrayIndexKey: the buttons of a row keep their places
      key={index}
      accessibilityLabel={label}
      onPress={() => {
        actedAt.current = performance.now();
        onPress();
      }}
      onFocus={() => {
        if (isClosed.current) {
          isOpenForFocus.current = true;
          startOpening();
        }
        if (isOpenForFocus.current) row.current?.snapTo({ index: OPEN });
      }}
      onBlur={() => {
        if (isOpenForFocus.current) row.current?.snapTo({ index: CLOSED });
      }}
      style={[styles.button, { width: buttonWidth, backgroundColor }]}
    >
      {component()}
    </PressArea>
  ));

  const hiddenWidth = buttonWidth * right.length;
  return (
    <View style={[styles.frame, style]}>
      <SnapView
        ref={row}
        axis="x"
        points={[-hiddenWidth, 0]}
        startsAt={CLOSED}
        isBounded
        isEnabled={right.length > 0}
        onDrag={() => {
          isOpenForFocus.current = false;
          startOpening();
        }}
        onSnap={(index) => {
          isClosed.current = index === CLOSED;
        }}
        style={[styles.strip, { marginRight: -hiddenWidth }]}
      >
        <SwipeActionsContext value={actions}>
          {onPressRow || onLongPress ? (
            <PressArea
              onPress={onPressRow}
              onLongPress={onLongPress}
              onPressOut={onPressOut}
              style={styles.content}
            >
              {children}
            </PressArea>
          ) : (
            <View style={styles.content}>{children}</View>
          )}
        </SwipeActionsContext>
        {buttons}
      </SnapView>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: steadyFrame,
  strip: { flexDirection: 'row' },
  content: { flex: 1, ...focusRingInside },
  button: { alignItems: 'center', justifyContent: 'center', ...focusRingInside },
});
