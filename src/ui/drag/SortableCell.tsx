import { memo, type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, type ViewProps } from 'react-native';
import { swallowClick } from '@/platform/input/swallowClick';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { uiStrings } from '../uiStrings';
import type { DragPosition } from './useEdgeScroll';

/** Props for the press area that starts the drag of an entry on a long press. */
export interface DragHandleProps {
  onLongPress: () => void;
  delayLongPress: number;
  accessibilityActions: ViewProps['accessibilityActions'];
  onAccessibilityAction: ViewProps['onAccessibilityAction'];
}

interface SortableCellProps<Item> {
  id: string;
  item: Item;
  renderItem: (item: Item, handleProps: DragHandleProps) => ReactNode;
  position: Animated.ValueXY;
  width: number;
  height: number;
  columns: number;
  isEnabled: boolean;
  isDragged: boolean;
  onPickUp: (id: string) => void;
  onDrag: (finger: DragPosition) => void;
  /** Ends the drag of the given entry. Does nothing if the entry isn't dragged. */
  onDrop: (id: string) => void;
  onShift: (id: string, by: number) => void;
}

const LONG_PRESS_MS = 300;
const MOUSE_DRAG_THRESHOLD = 4;

/** One place of a sortable list, with the entry in it. */
function Cell<Item>(props: SortableCellProps<Item>) {
  const { id, item, renderItem, position, width, height, isEnabled, isDragged } = props;
  const latest = useLatestRef(props);

  const [{ panHandlers }] = useState(() => {
    /** The finger's offset when this cell took the gesture over. */
    let offsetBefore = { x: 0, y: 0 };
    const release = () => {
      swallowClick();
      latest.current.onDrop(latest.current.id);
    };
    return PanResponder.create({
      // Takes the gesture over from the press area or the swipe row inside.
      onMoveShouldSetPanResponderCapture({ nativeEvent }, { dx, dy }) {
        const { id, isDragged, isEnabled, columns, onPickUp } = latest.current;
        offsetBefore = { x: dx, y: dy };
        if (isDragged) return true;
        const isMouse = String((nativeEvent as { type?: string }).type).startsWith('mouse');
        const isAlong = columns > 1 || Math.abs(dy) > Math.abs(dx);
        if (!isMouse || !isEnabled || !isAlong || Math.hypot(dx, dy) < MOUSE_DRAG_THRESHOLD) return false;
        onPickUp(id);
        return true;
      },
      onPanResponderGrant: ({ nativeEvent }) =>
        latest.current.onDrag({ ...offsetBefore, screenY: nativeEvent.pageY }),
      onPanResponderMove: (_event, { dx, dy, moveY }) =>
        latest.current.onDrag({ x: offsetBefore.x + dx, y: offsetBefore.y + dy, screenY: moveY }),
      onPanResponderRelease: release,
      onPanResponderTerminate: release,
      onPanResponderTerminationRequest: () => false,
    });
  });

  const shift = (by: number) => latest.current.onShift(id, by);
  const focusedElement = useRestoredFocus();
  const moveByKey = (event: KeyEvent) => {
    const { columns, isEnabled } = latest.current;
    const steps: Record<string, number> = {
      ArrowUp: -columns,
      ArrowDown: columns,
      ...(columns > 1 && { ArrowLeft: -1, ArrowRight: 1 }),
    };
    const by = steps[event.key];
    if (!by || !isEnabled) return;
    event.preventDefault();
    focusedElement.current = event.target;
    shift(by);
  };

  const [handleProps] = useState<DragHandleProps>(() => ({
    onLongPress: () => latest.current.onPickUp(id),
    delayLongPress: LONG_PRESS_MS,
    get accessibilityActions() {
      return [
        { name: 'moveUp', label: uiStrings.moveUp },
        { name: 'moveDown', label: uiStrings.moveDown },
      ];
    },
    onAccessibilityAction: ({ nativeEvent }) => shift(nativeEvent.actionName === 'moveUp' ? -1 : 1),
  }));

  // The pan responder misses a touch that ends before the finger has moved, because the press area inside has the
  // gesture. On a busy phone, the touch may even end before this cell has been rendered as dragged.
  const onRelease = () => latest.current.onDrop(id);
  const browserHandlers = { onKeyDown: moveByKey, onMouseUp: onRelease } as object;
  return (
    <Animated.View
      {...panHandlers}
      {...browserHandlers}
      onTouchEnd={onRelease}
      onTouchCancel={onRelease}
      style={[
        styles.cell,
        { width, height, transform: [...position.getTranslateTransform(), { scale: isDragged ? 1.05 : 1 }] },
        isDragged && styles.dragged,
      ]}
    >
      {renderItem(item, isEnabled ? handleProps : noHandleProps)}
    </Animated.View>
  );
}

export const SortableCell = memo(Cell) as typeof Cell;

const noHandleProps = {} as DragHandleProps;

interface KeyEvent {
  key: string;
  target: { focus(): void };
  preventDefault(): void;
}

/**
 * Restores the focus after an arrow key has moved an entry, because browsers drop the focus when an element moves in
 * the DOM.
 */
function useRestoredFocus() {
  const focusedElement = useRef<{ focus(): void }>(undefined);
  useLayoutEffect(() => {
    focusedElement.current?.focus();
    focusedElement.current = undefined;
  });
  return focusedElement;
}

const styles = StyleSheet.create({
  cell: { position: 'absolute', top: 0, left: 0, userSelect: 'none' },
  dragged: { zIndex: 1, opacity: 0.9 },
});
