import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { TimePicker, type TimePickerHandle } from './TimePicker';
import { ITEM_HEIGHT } from './Wheel';

const texts = { pickerConfirmBtnText: 'Confirm', hourTitle: 'Hours', minuteTitle: 'Minute' };
const onConfirm = jest.fn();

/** Turns the wheel as a finger would. */
const turn = (title: string, value: number) =>
  fireEvent.scroll(screen.getAllByRole('radio', { name: '00' })[title === 'Hours' ? 0 : 1], {
    nativeEvent: { contentOffset: { x: 0, y: value * ITEM_HEIGHT } },
  });

test.each([
  [
    'fulltime',
    { fulltime: true },
    { currentHour: 1, currentMinute: 2, currentSecond: 3 },
    { 0: 4, 2: 5, 4: 3 },
  ],
  ['hour and minute', {}, { currentHour: 23, currentMinute: 59 }, { 1: 4, 3: 5 }],
])('%s: the values stand where callers read them, as numbers', (_name, props, time, expected) => {
  onConfirm.mockClear();
  const picker = createRef<TimePickerHandle>();
  render(<TimePicker ref={picker} {...texts} {...props} />);
  act(() => picker.current?.show({ ...time, onConfirm }));
  turn('Hours', 4);
  turn('Minute', 5);
  fireEvent.press(screen.getByText('Confirm'));
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(onConfirm.mock.calls[0][0]).toMatchObject(expected);
});

test('a span of hours starts at the given ones, also when these come as texts', () => {
  onConfirm.mockClear();
  const picker = createRef<TimePickerHandle>();
  render(<TimePicker ref={picker} {...texts} tessoTime />);
  act(() => picker.current?.selectTime({ fromHour: '22' as never, toHour: 6, onConfirm }));
  fireEvent.press(screen.getByText('Confirm'));
  expect(onConfirm.mock.calls[0][0]).toMatchObject({ 2: 22, 4: 6 });
});
