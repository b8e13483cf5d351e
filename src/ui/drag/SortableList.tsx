import { cloneElement, type ReactNode, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { type ScrollViewProps, type StyleProp, View, type ViewStyle } from 'react-native';
import { blockScroll } from '@/platform/input/blockScroll';
import { vibrate } from '@/platform/phone/vibration';
import { useStableHandlers } from '../press/useStableHandlers';
import { LockableScrollView } from './LockableScrollView';
import { type DragHandleProps, SortableCell } from './SortableCell';
import { SortableLayout } from './SortableLayout';
import { useEdgeScroll } from './useEdgeScroll';

export type { DragHandleProps };

interface SortableListProps<Item> {
  data: readonly Item[];
  /** Returns a key that is unique in the list. */
  keyOf: (item: Item) => string;
  /**
   * Renders an item. Pass `handleProps` to the item's press area, or to a `DragHandle` in the item. A long press there
   * starts the drag. A mouse can drag the item without a long press, and the arrow keys move the focused item.
   * `renderItem` should be the same function on each render, so that only changed items re-render.
   */
  renderItem: (item: Item, handleProps: DragHandleProps) => ReactNode;
  /** Height of a row including the gap to the next one. If undefined, the places are squares. */
  rowHeight?: number;
  columns?: number;
  /** If false, the list can't be reordered. */
  isEnabled?: boolean;
  /**
   * Called after each drop with all items in their new order. `hasMoved` is false if the item was dropped in its old
   * place. Resolve to false to restore the order of `data`.
   */
  onDrop: (items: Item[], hasMoved: boolean) => unknown;
  header?: ReactNode;
  footer?: ReactNode;
  refreshControl?: ScrollViewProps['refreshControl'];
  onScrollBeginDrag?: () => void;
  contentContainerStyle?: StyleProp<ViewStyle>;
}

const PICK_UP_VIBRATION_MS = 50;

/**
 * A list or grid that the user reorders by dragging. It keeps the user's order until the order in `data` changes, so
 * the parent doesn't have to update `data` at once.
 */
export function SortableList<Item>({
  data,
  keyOf,
  renderItem,
  rowHeight: fixedHeight,
  columns = 1,
  isEnabled = true,
  onDrop,
  header,
  footer,
  refreshControl,
  onScrollBeginDrag,
  contentContainerStyle,
}: SortableListProps<Item>) {
  const [layout] = useState(() => new SortableLayout());
  const [width, setWidth] = useState(0);
  const [draggedKey, setDraggedKey] = useState<string>();
  const items = new Map(data.map((item) => [keyOf(item), item]));
  const { order, setOrder } = useOrder([...items.keys()]);
  const cellWidth = width / columns;
  const rowHeight = fixedHeight ?? cellWidth;

  const grid = useRef<View>(null);
  useEffect(() => blockScroll(grid.current, () => !!layout.draggedKey), [layout]);

  const edgeScroll = useEdgeScroll(rowHeight, (x, y) => layout.drag(x, y));
  const endDrag = () => {
    edgeScroll.stop();
    setDraggedKey(undefined);
  };
  const renderedOrder = useRef(order);
  useLayoutEffect(() => {
    const isSame = isSameOrder(renderedOrder.current, order);
    renderedOrder.current = order;
    // During a drag, `layout` has an order of its own, so `order` is only applied when it has changed.
    if (layout.draggedKey && order.includes(layout.draggedKey)) {
      if (!isSame) layout.updateOrder(order);
      return;
    }
    if (layout.draggedKey) endDrag();
    const cell = { width: cellWidth, height: rowHeight, columns };
    if (!layout.hasLayout(order, cell)) layout.set(order, cell);
  });

  const reportDrop = (result: ReturnType<SortableLayout['drop']>) => {
    if (!result) return;
    setOrder(result.order);
    const dropped = result.order.flatMap((key) => items.get(key) ?? []);
    void Promise.resolve(onDrop(dropped, result.hasMoved)).then((isAccepted) => {
      if (isAccepted === false) setOrder(undefined);
    });
  };
  const handlers = useStableHandlers({
    onPickUp(key: string) {
      if (!isEnabled || layout.draggedKey) return;
      layout.pickUp(key);
      edgeScroll.start();
      setDraggedKey(key);
      vibrate(PICK_UP_VIBRATION_MS);
    },
    onDrag: edgeScroll.drag,
    onDrop(key: string) {
      if (layout.draggedKey !== key) return;
      endDrag();
      reportDrop(layout.drop());
    },
    onShift(key: string, by: number) {
      const result = layout.shift(key, by);
      if (result.hasMoved) reportDrop(result);
    },
  });

  return (
    <LockableScrollView
      {...edgeScroll.scrollProps}
      scrollEnabled={draggedKey === undefined}
      showsVerticalScrollIndicator={false}
      // Android's pull-to-refresh takes over every downward drag in a list that is too short to scroll.
      refreshControl={refreshControl && cloneElement(refreshControl, { enabled: draggedKey === undefined })}
      onScrollBeginDrag={onScrollBeginDrag}
      contentContainerStyle={contentContainerStyle}
    >
      {header}
      <View
        ref={grid}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={{ height: Math.ceil(order.length / columns) * rowHeight }}
      >
        {width > 0 &&
          order.map((key) => (
            <SortableCell
              key={key}
              id={key}
              item={items.get(key) as Item}
              renderItem={renderItem}
              position={layout.getPosition(key)}
              width={cellWidth}
              height={rowHeight}
              columns={columns}
              isEnabled={isEnabled}
              isDragged={key === draggedKey}
              {...handlers}
            />
          ))}
      </View>
      {footer}
    </LockableScrollView>
  );
}

/** Returns the user's order until `dataOrder` changes, and from then on `dataOrder`. */
function useOrder(dataOrder: readonly string[]) {
  const [previousOrder, setPreviousOrder] = useState(dataOrder);
  const [order, setOrder] = useState<readonly string[]>();
  const isUnchanged = isSameOrder(previousOrder, dataOrder);
  if (!isUnchanged) {
    setPreviousOrder(dataOrder);
    setOrder(undefined);
  }
  return { order: (isUnchanged && order) || dataOrder, setOrder };
}

const isSameOrder = (one: readonly string[], other: readonly string[]): boolean =>
  one.length === other.length && one.every((key, index) => key === other[index]);
