import { fireEvent, render, screen, userEvent, within } from '@testing-library/react-native';
import { Text, View } from 'react-native';
import { arePressesBlocked } from '@/platform/input/blockPresses';
import { PressArea } from '../press/PressArea';
import { Row, RowInput, RowInput2, RowSwitch, SmartSwipeRow } from '.';

const calls: string[] = [];
const note = (call: string) => () => void calls.push(call);

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
});

test('Row: a press calls the latest handler, though only the listed props cause a re-render', () => {
  const renderRight = jest.fn(() => null);
  const { rerender } = render(<Row leftTitle="Name" renderRight={renderRight} onPress={note('old')} />);
  rerender(<Row leftTitle="Name" renderRight={renderRight} height={99} onPress={note('new')} />);
  fireEvent.press(screen.getByRole('button'));
  expect(calls).toEqual(['new']);
  expect(renderRight).toHaveBeenCalledTimes(1);
  rerender(<Row leftTitle="Name" renderRight={renderRight} style={{ margin: 1 }} />);
  expect(renderRight).toHaveBeenCalledTimes(2);
  rerender(<Row leftTitle="Name" renderRight={renderRight} style={{ margin: 1 }} />);
  expect(renderRight).toHaveBeenCalledTimes(2);
});

test('Row: drops presses within 500 ms of a handled one, and all presses while it is disabled', () => {
  const { rerender } = render(<Row leftTitle="Name" onPress={note('press')} />);
  fireEvent.press(screen.getByRole('button'));
  fireEvent.press(screen.getByRole('button'));
  expect(calls).toHaveLength(1);
  jest.advanceTimersByTime(500);
  fireEvent.press(screen.getByRole('button'));
  expect(calls).toHaveLength(2);
  rerender(<Row leftTitle="Name" disable onPress={note('press')} />);
  expect(screen.queryByRole('button')).toBeNull();
});

test('RowSwitch: moves when pressed and back on a re-render; while locked, it only calls `switchOnPress`', async () => {
  const user = userEvent.setup();
  const onChange = ({ checked }: { checked: boolean }) => calls.push(String(checked));
  const { rerender } = render(<RowSwitch leftTitle="Alarm" onChange={onChange} />);
  await user.press(screen.getByRole('switch'));
  expect(screen.getByRole('switch')).toBeChecked();
  rerender(<RowSwitch leftTitle="Alarm" onChange={onChange} />);
  expect(screen.getByRole('switch')).not.toBeChecked();
  rerender(<RowSwitch leftTitle="Alarm" onChange={onChange} switchDisable switchOnPress={note('asked')} />);
  await user.press(screen.getByRole('switch'));
  expect(screen.getByRole('switch')).not.toBeChecked();
  expect(calls).toEqual(['true', 'asked']);
});

test('RowSwitch: the row and its switch are two controls side by side, each with its own press', async () => {
  const user = userEvent.setup();
  render(<RowSwitch leftTitle="Alarm" onPress={note('row')} onChange={note('switch')} />);
  const row = screen.getByRole('button', { name: 'Alarm' });
  expect(within(row).queryByRole('switch')).toBeNull();
  fireEvent.press(row);
  await user.press(screen.getByRole('switch', { name: 'Alarm' }));
  expect(calls).toEqual(['row', 'switch']);
});

test.each([
  ['RowInput', RowInput, 'saved'],
  ['RowInput2', RowInput2, 'typed'],
])('%s: after typing and a re-render with the old value, it shows "%s"', (_name, Field, shown) => {
  const { rerender } = render(<Field placeholder="Name" value="saved" onChangeText={note('change')} />);
  const field = () => screen.getByPlaceholderText('Name');
  fireEvent.changeText(field(), 'typed');
  expect(field().props.value).toBe('typed');
  rerender(<Field placeholder="Name" value="saved" onChangeText={note('change')} />);
  expect(field().props.value).toBe(shown);
  rerender(<Field placeholder="Name" value="renamed" onChangeText={note('change')} />);
  expect(field().props.value).toBe('renamed');
});

test('RowInput: the clear button appears with the first letter, clears the field and calls `onChangeText("")`', () => {
  const onChangeText = jest.fn();
  render(<RowInput placeholder="Name" onChangeText={onChangeText} />);
  expect(screen.queryByRole('button')).toBeNull();
  fireEvent.changeText(screen.getByPlaceholderText('Name'), 'a');
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  expect(onChangeText.mock.calls).toEqual([['a'], ['']]);
  expect(screen.getByPlaceholderText('Name').props.value).toBe('');
});

test('the buttons behind a row are also accessibility actions of the row, besides its own ones', () => {
  const behind = (label: string) => ({ label, onPress: note(label), component: () => null });
  const list = (label: string) => (
    <View>
      <SmartSwipeRow right={[behind(label)]}>
        <Row leftTitle="Dinner" onPress={note('row')} />
      </SmartSwipeRow>
      <SmartSwipeRow right={[behind('Delete')]}>
        <PressArea accessibilityActions={[{ name: 'moveUp' }]} onAccessibilityAction={note('moved')}>
          <Text>Attic</Text>
        </PressArea>
      </SmartSwipeRow>
      <SmartSwipeRow right={[behind('Delete')]}>
        <Row leftTitle="A row without a press" />
      </SmartSwipeRow>
      <SmartSwipeRow right={[behind('Delete')]}>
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

test('SmartSwipeRow: presses are held after a button has removed the row, but not if it unmounts later', () => {
  const remove = { label: 'Delete', onPress: note('deleted'), component: () => null };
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
