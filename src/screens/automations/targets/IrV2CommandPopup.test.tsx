import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { OutputAction } from '@/store/automations/outputActions';
import type { Execution } from '@/store/types';
import { IrV2CommandPopup } from './IrV2CommandPopup';

const remote = (more: object) => ({ devid: 1, type: 'IRV2', name: 'Remote', ...more }) as OutputAction;

/** Returns what the popup passes to `onDoneSelect` after the given keys were pressed. */
function chooseKeys(device: OutputAction, execution: Execution | undefined, keys: string[]) {
  const onDoneSelect = jest.fn();
  render(<IrV2CommandPopup device={device} execution={execution} onDoneSelect={onDoneSelect} />);
  const layout = { x: 0, y: 0, width: 300, height: 500 };
  const [area] = screen.UNSAFE_root.findAll(({ props }) => typeof props.onLayout === 'function');
  act(() => area.props.onLayout({ nativeEvent: { layout } }));
  for (const name of keys) fireEvent.press(screen.getByRole('button', { name }));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  return onDoneSelect.mock.calls[0][0];
}

test('the action uses the last pressed remote key that has an infrared code', () => {
  const irData = { device_type: 'IR_FAN', length: 4, rule_id: 7, ir_code: { speed: 'AA' } };
  expect(chooseKeys(remote({ irtype: 'IR_FAN', irData }), undefined, ['Speed', 'Timer'])).toEqual({
    command: 'IrActiveV2',
    params: { irActiveV2: '08010007AA4C' },
    arrIr: { buttonid: 'speed' },
  });
});

test('pressing "Temp +" raises the temperature that is stored in the action', () => {
  const air = remote({
    irtype: 'IR_AC',
    irData: { cmd_rule: `'A' + $_pow + $_tem` },
    stateAcIr: { temp: 19 },
  });
  const arrIr = { temp: 27, mode: 4, fan: 3, swing: 1, power: 2 };
  const before = { command: 'IrActiveV2', params: { irActiveV2: 'old' }, arrIr };
  expect(chooseKeys(air, before as Execution, ['Temp +'])).toEqual({
    command: 'IrActiveV2',
    params: { irActiveV2: 'A328' },
    arrIr: { ...arrIr, temp: 28, power: 3 },
  });
});
