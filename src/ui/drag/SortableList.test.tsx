import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { RefreshControl, ScrollView, Text, View } from 'react-native';
import { SortableLayout } from './SortableLayout';
import { type DragHandleProps, SortableList } from './SortableList';

interface Floor {
  name: string;
}
const keyOf = ({ name }: Floor) => name;
const renderItem = ({ name }: Floor, handleProps: DragHandleProps) => <Text {...handleProps}>{name}</Text>;
const floors = (names: string[]): Floor[] => names.map((name) => ({ name }));

/** Reports the list's width, because it renders its rows only after that. */
function layOut() {
  const grid = screen.UNSAFE_getAllByType(View).find(({ props }) => props.onLayout);
  fireEvent(grid as NonNullable<typeof grid>, 'layout', { nativeEvent: { layout: { width: 300 } } });
}

/** Returns the view around an entry that notices the end of a touch. */
const findCell = (name: string) =>
  screen.UNSAFE_getAllByType(View).find((view) => view.props.onTouchEnd && within(view).queryByText(name));

test.each([
  ['another entry is removed', ['a', 'c'], ['a', 'c']],
  ['the dragged entry is removed', ['a', 'b'], undefined],
  ['an entry is added', ['a', 'x', 'b', 'c'], ['a', 'x', 'b', 'c']],
])('a list keeps the right order when %s during a drag', (_, next, dropped) => {
  jest.useFakeTimers();
  const onDrop = jest.fn();
  const list = (data: string[]) => (
    <SortableList data={floors(data)} keyOf={keyOf} rowHeight={50} renderItem={renderItem} onDrop={onDrop} />
  );
  const { rerender } = render(list(['a', 'b', 'c']));
  layOut();
  fireEvent(screen.getByText('c'), 'longPress');
  rerender(list(next));
  act(() => findCell('c')?.props.onTouchEnd());
  expect(onDrop.mock.calls).toEqual(dropped ? [[floors(dropped), false]] : []);
  for (const item of next) screen.getByText(item);
  expect(screen.UNSAFE_getByType(ScrollView).props.scrollEnabled).toBe(true);
});

test.each(['onTouchEnd', 'onTouchCancel'])('pull-to-refresh is off from a long press until %s', (event) => {
  render(
    <SortableList
      data={floors(['a', 'b'])}
      keyOf={keyOf}
      rowHeight={50}
      renderItem={renderItem}
      onDrop={() => {}}
      refreshControl={<RefreshControl refreshing={false} />}
    />,
  );
  layOut();
  const canRefresh = () => screen.UNSAFE_getByType(ScrollView).props.refreshControl.props.enabled;
  fireEvent(screen.getByText('a'), 'longPress');
  expect(canRefresh()).toBe(false);
  act(() => findCell('a')?.props[event]());
  expect(canRefresh()).toBe(true);
});

test.each([
  ['ends when the finger lifts before the entry is rendered as dragged', 'a', true],
  ['goes on when a second finger lifts from another entry', 'b', false],
])('a drag %s', (_, releasedEntry, hasEnded) => {
  const data = floors(['a', 'b']);
  render(<SortableList data={data} keyOf={keyOf} rowHeight={50} renderItem={renderItem} onDrop={() => {}} />);
  layOut();
  const released = findCell(releasedEntry);
  act(() => {
    screen.getByText('a').props.onLongPress();
    released?.props.onTouchEnd();
  });
  expect(screen.UNSAFE_getByType(ScrollView).props.scrollEnabled).toBe(hasEnded);
});

/** Returns five rows, of which the dragged one has been moved to the second place. */
function createDraggedLayout(key: string) {
  const layout = new SortableLayout();
  layout.set(['a', 'b', 'c', 'd', 'e'], { width: 100, height: 10, columns: 1 });
  layout.pickUp(key);
  layout.drag(0, (1 - ['a', 'b', 'c', 'd', 'e'].indexOf(key)) * 10);
  return layout;
}

test.each<[string, string, string[], string[]]>([
  ['an entry below it is removed', 'd', ['a', 'b', 'c', 'd'], ['a', 'd', 'b', 'c']],
  ['the entry above it is removed', 'd', ['b', 'c', 'd', 'e'], ['d', 'b', 'c', 'e']],
  ['an entry is added', 'd', ['a', 'b', 'x', 'c', 'd', 'e'], ['a', 'd', 'b', 'x', 'c', 'e']],
  ['somebody else sorts the list', 'd', ['e', 'a', 'd', 'c', 'b'], ['e', 'a', 'd', 'c', 'b']],
  [
    'somebody else sorts the list before the entry has moved',
    'b',
    ['e', 'd', 'c', 'b', 'a'],
    ['e', 'd', 'c', 'b', 'a'],
  ],
])('the dragged entry of a list keeps its neighbour when %s', (_, draggedKey, newOrder, expected) => {
  const layout = createDraggedLayout(draggedKey);
  layout.updateOrder(newOrder);
  const drop = layout.drop();
  expect(drop?.order).toEqual(expected);
  expect(drop?.hasMoved).toBe(newOrder.join() !== expected.join());
});
