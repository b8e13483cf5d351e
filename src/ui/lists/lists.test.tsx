import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, Keyboard, Text } from 'react-native';
import { KeyboardAwareFlatList } from '.';

const rows = (count: number) => Array.from({ length: count }, (_, i) => `row ${i}`);
const List = ({ data }: { data: string[] }) => (
  <KeyboardAwareFlatList data={data} renderItem={({ item }) => <Text>{item}</Text>} testID="list" />
);
const list = () => screen.getByTestId('list');
const getRowCount = () => list().props.data.length;
const event = (name: string, ...values: unknown[]) => {
  fireEvent(list(), name, ...values);
  act(() => jest.runOnlyPendingTimers());
};

beforeEach(() => jest.useFakeTimers());

test('a list adds more rows each time the user scrolls to the end', () => {
  const { rerender } = render(<List data={rows(25)} />);
  event('endReached');
  expect(getRowCount()).toBe(10);
  for (const count of [20, 25, 25]) {
    event('scrollBeginDrag');
    event('endReached');
    event('endReached');
    expect(getRowCount()).toBe(count);
  }
  rerender(<List data={rows(40)} />);
  expect(getRowCount()).toBe(30);
});

test('a list adds rows until they fill the view', () => {
  render(<List data={rows(45)} />);
  event('layout', { nativeEvent: { layout: { height: 900, width: 300 } } });
  event('contentSizeChange', 300, 550);
  expect(getRowCount()).toBe(20);
  event('contentSizeChange', 300, 1100);
  expect(getRowCount()).toBe(20);
  event('focus', {});
  expect(getRowCount()).toBe(30);
});

test('a list stays where the user has dragged it when that closes the keyboard', () => {
  const keyboard = jest.spyOn(Keyboard, 'addListener');
  const scroll = jest.spyOn(FlatList.prototype, 'scrollToOffset');
  render(<List data={rows(9)} />);
  const report = (name: string) =>
    act(() =>
      keyboard.mock.calls.find(([event]) => event === name)?.[1]({ endCoordinates: { screenY: 0 } } as never),
    );
  report('keyboardDidShow');
  const layoutMeasurement = { width: 300, height: 400 };
  const contentSize = { width: 300, height: 900 };
  event('scroll', { nativeEvent: { contentOffset: { x: 0, y: 300 }, contentSize, layoutMeasurement } });
  report('keyboardDidHide');
  expect(scroll).not.toHaveBeenCalled();
});
