import { fireEvent, render, screen, userEvent, within } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { arePressesBlocked } from '@/platform/input/blockPresses';
import { PressArea } from '../press/PressArea';
import { Row, RowInput, RowInput2, RowSwitch, SmartSwipeRow } from '.';

const calls: string[] = [];
const logCall = (call: string) => () => void calls.push(call);

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
});

test('Row: a press calls the latest `onPress`', () => {
  const renderRight = jest.fn(() => null);
  const { rerender } = render(<Row leftTitle="Name" renderRight={renderRight} onPress={logCall('old')} />);
  rerender(<Row leftTitle="Name" renderRight={renderRight} height={99} onPress={logCall('new')} />);
  fireEvent.press(screen.getByRole('button'));
  expect(calls).toEqual(['new']);
  expect(renderRight).toHaveBeenCalledTimes(1);
  rerender(<Row leftTitle="Name" renderRight={renderRight} style={{ margin: 1 }} />);
  expect(renderRight).toHaveBeenCalledTimes(2);
  rerender(<Row leftTitle="Name" renderRight={renderRight} style={{ margin: 1 }} />);
  expect(renderRight).toHaveBeenCalledTimes(2);
});

test('Row: ignores a second press within 500 ms', () => {
  const { rerender } = render(<Row leftTitle="Name" onPress={logCall('press')} />);
  fireEvent.press(screen.getByRole('button'));
  fireEvent.press(screen.getByRole('button'));
  expect(calls).toHaveLength(1);
  jest.advanceTimersByTime(500);
  fireEvent.press(screen.getByRole('button'));
  expect(calls).toHaveLength(2);
  rerender(<Row leftTitle="Name" disable onPress={logCall('press')} />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('RowSwitch: a press on a locked switch calls `switchOnPress`', async () => {
  const user = userEvent.setup();
  const onChange = ({ checked }: { checked: boolean }) => calls.push(String(checked));
  const { rerender } = render(<RowSwitch leftTitle="Alarm" onChange={onChange} />);
  await user.press(screen.getByRole('switch'));
  expect(screen.getByRole('switch')).toBeChecked();
  rerender(<RowSwitch leftTitle="Alarm" onChange={onChange} />);
  expect(screen.getByRole('switch')).not.toBeChecked();
  rerender(
    <RowSwitch leftTitle="Alarm" onChange={onChange} switchDisable switchOnPress={logCall('asked')} />,
  );
  await user.press(screen.getByRole('switch'));
  expect(screen.getByRole('switch')).not.toBeChecked();
  expect(calls).toEqual(['true', 'asked']);
});

test('RowSwitch: the row and its switch can be pressed separately', async () => {
  const user = userEvent.setup();
  render(<RowSwitch leftTitle="Alarm" onPress={logCall('row')} onChange={logCall('switch')} />);
  const row = screen.getByRole('button', { name: 'Alarm' });
  expect(within(row).queryByRole('switch')).toBeNull();
  fireEvent.press(row);
  await user.press(screen.getByRole('switch', { name: 'Alarm' }));
  expect(calls).toEqual(['row', 'switch']);
});

test.each([
  ['RowInput drops typed text', RowInput, 'saved'],
  ['RowInput2 keeps typed text', RowInput2, 'typed'],
])('%s when the old value is rendered again', (_name, Field, shown) => {
  const { rerender } = render(<Field placeholder="Name" value="saved" onChangeText={logCall('change')} />);
  const field = () => screen.getByPlaceholderText('Name');
  fireEvent.changeText(field(), 'typed');
  expect(field().props.value).toBe('typed');
  rerender(<Field placeholder="Name" value="saved" onChangeText={logCall('change')} />);
  expect(field().props.value).toBe(shown);
  rerender(<Field placeholder="Name" value="renamed" onChangeText={logCall('change')} />);
  expect(field().props.value).toBe('renamed');
});

test('RowInput: the clear button empties the field', () => {
  const onChangeText = jest.fn();
  render(<RowInput placeholder="Name" onChangeText={onChangeText} />);
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.changeText(screen.getByPlaceholderText('Name'), 'a');
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(onChangeText.mock.calls).toEqual([['a'], ['']]);
  expect(screen.getByPlaceholderText('Name').props.value).toBe('');
});

test("screen readers offer a row's swipe buttons as actions", () => {
  const createSwipeButton = (label: string) => ({ label, onPress: logCall(label), component: () => null });
  const list = (label: string) => (
    <View>
      <SmartSwipeRow right={[createSwipeButton(label)]}>
        <Row leftTitle="Dinner" onPress={logCall('row')} />
      </SmartSwipeRow>
      <SmartSwipeRow right={[createSwipeButton('Delete')]}>
        <PressArea accessibilityActions={[{ name: 'moveUp' }]} onAccessibilityAction={logCall('moved')}>
          <Text>Attic</Text>
        </PressArea>
      </SmartSwipeRow>
      <SmartSwipeRow right={[createSwipeButton('Delete')]}>
        <Row leftTitle="A row without a press" />
      </SmartSwipeRow>
      <SmartSwipeRow right={[createSwipeButton('Delete')]}>
        <RowSwitch leftTitle="07:00" />
      </SmartSwipeRow>
    </View>
  );
  const { rerender } = render(list('Disable'));
  rerender(list('Enable'));
  const rows = screen.root.findAll(
    ({ type, props }) => typeof type === 'string' && props.accessibilityActions,
  );
  for (const row of rows) {
    expect(row.props.accessible).toBe(true);
    for (const { name } of row.props.accessibilityActions) {
      fireEvent(row, 'accessibilityAction', { nativeEvent: { actionName: name } });
    }
  }
  expect(calls).toEqual(['Enable', 'moved', 'Delete', 'Delete', 'Delete']);
});

test('SmartSwipeRow: a row that unmounts right after a button press blocks all presses for a moment', () => {
  const remove = { label: 'Delete', onPress: logCall('deleted'), component: () => null };
  const leaveAfter = (ms: number) => {
    const { unmount } = render(<SmartSwipeRow right={[remove]}>{null}</SmartSwipeRow>);
    fireEvent.press(screen.getByLabelText('Delete'));
    jest.advanceTimersByTime(ms);
    unmount();
    return arePressesBlocked();
  };
  expect(leaveAfter(2000)).toBe(false);
  expect(leaveAfter(300)).toBe(true);
});
