import { chooseDeviceCard, chooseStateEditor } from '../cardChoice';
import { getNumberOffSpeed } from '../kinds/fan';
import { getArrayStatusDevice, getEnableCondition, getStatesInputForRule } from './choices';
import { getStateSecurityDeviceSensor } from './security';

const device = (type: string, trait = 'OnOff', range = {}) => ({
  type,
  traits: [{ name: trait, is_main: true, ...range }],
});

test('a gesture remote offers 22 gestures', () => {
  const rows = getArrayStatusDevice(device('VADRO', 'Act'));
  expect(rows).toHaveLength(22);
  expect(rows[0].title).toBe('None');
  expect(rows[13]).toEqual({
    title: 'Press 1 time EP1',
    execution: { command: 'Act', params: { act: 21 } },
  });
  expect(rows[21].title).toBe('Hold EP3');
});

test('the states to choose from', () => {
  const rows = (shown: object) =>
    getArrayStatusDevice(shown).map(({ title, execution }) => [
      title,
      ...Object.entries(execution.params)[0],
    ]);
  expect(rows(device('CURTAIN'))).toEqual([
    ['Stop', 'start', false],
    ['Opened', 'open', true],
    ['Closed', 'open', false],
  ]);
  expect(rows(device('SENSOR', 'ContactAlarm'))).toEqual([
    ['Open', 'csAlarm', true],
    ['Close', 'csAlarm', false],
  ]);
  expect(rows({ type: 'INPUT', iconkey: 'ic-zw-co-alarm' })).toEqual([
    ['Active', 'on', true],
    ['Normal', 'on', false],
  ]);
  expect([...rows(device('SENSOR', 'Temperature')), ...rows({})]).toEqual([]);
});

test.each([
  ['dimmer', device('LIGHT', 'Brightness'), true],
  [
    'dimmer to be off',
    { ...device('LIGHT', 'Brightness'), execution: { command: 'OnOff', params: { on: false } } },
    false,
  ],
  ['colour light', device('LIGHT', 'ColorSpectrum'), false],
  ['curtain level', { ...device('CURTAIN'), execution: { command: 'Level', params: { level: 50 } } }, true],
  [
    'curtain stop',
    { ...device('CURTAIN'), execution: { command: 'StartStop', params: { start: false } } },
    false,
  ],
  ['humidity', device('SENSOR', 'Humidity'), true],
  ['smoke', device('SENSOR', 'SmokeAlarm'), false],
  ['input module', device('INPUT'), true],
])('whether a rule may ask for more or less: %s', (_, input, enableCondition) => {
  expect(getEnableCondition(input)).toEqual({ cond: 0, enableCondition });
});

test('a rule stores only what it compares', () => {
  const states = { OnOff: { on: true }, Brightness: { brightness: 5 } };
  expect(getStatesInputForRule({ ...device('LIGHT', 'Brightness'), states })).toEqual({
    Brightness: { brightness: 5 },
  });
  expect(getStatesInputForRule({ ...device('SWITCH'), states })).toBe(states);
  expect(getStatesInputForRule({ type: 'LIGHT', states })).toBe(states);
  expect(getStatesInputForRule({ ...device('FAN'), states })).toEqual({});
});

test.each([
  ['door contact', device('SENSOR', 'ContactAlarm'), { ContactAlarm: { csAlarm: true } }],
  ['CO sensor', device('SENSOR', 'COAlarm'), { COAlarm: { coAlarm: true } }],
  ['shock sensor', device('SENSOR', 'ShockAlarm'), { ShockAlarm: { shockAlarm: 0 } }],
  ['heat sensor', device('SENSOR', 'HeatAlarm'), { OnOff: { on: true } }],
  ['sensor without main trait', { type: 'SENSOR', traits: [] }, { OnOff: { on: false } }],
  ['battery device', device('BATTERY', 'PirAlarm'), { OnOff: { on: true } }],
  ['smart lock', device('QXYALELOCK'), { LockUnlock: { act: 'unlocked' } }],
  ['curtain', device('CURTAIN'), { OpenClose: { open: true } }],
  ['no traits', { type: 'DOORLOCK' }, { OnOff: { on: true } }],
])('an armed %s', (_, armed, states) => {
  expect(getStateSecurityDeviceSensor(armed)).toEqual(states);
});

test.each([
  [device('LIGHT', 'ColorSpectrum'), 'DeviceRGB', 'StatusColor'],
  [device('LIGHT', 'Brightness'), 'DeviceDimmer', 'DimmerControlPanel'],
  [device('LIGHTV2', 'ColorSpectrum'), 'DeviceDefault', 'StatusOptions'],
  [device('QXYALELOCK'), 'DeviceDefault', 'StatusOptions'],
  [device('BATTERY', 'Temperature'), 'DeviceSensor', 'StatusSensorLevel'],
  [device('SENSOR', 'PirAlarm'), 'DeviceSensor', 'StatusOptions'],
  [{}, 'DeviceDefault', undefined],
  [undefined, undefined, undefined],
])('%j is shown by %s and edited by %s', (shown, card, editor) => {
  expect([chooseDeviceCard(shown), chooseStateEditor(shown)]).toEqual([card, editor]);
});

test('a fan has a button for each speed and one for off', () => {
  expect(getNumberOffSpeed(device('FAN', 'Speed', { max: '3' }))).toBe(4);
  expect([getNumberOffSpeed(device('FAN')), getNumberOffSpeed(device('LIGHT', 'Speed', { max: 9 }))]).toEqual(
    [3, 3],
  );
});
