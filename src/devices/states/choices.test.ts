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

test('lists the states that the user can choose for a device', () => {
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
  ['a dimmer can', device('LIGHT', 'Brightness'), true],
  [
    'a dimmer that must be off cannot',
    { ...device('LIGHT', 'Brightness'), execution: { command: 'OnOff', params: { on: false } } },
    false,
  ],
  ['a colour light cannot', device('LIGHT', 'ColorSpectrum'), false],
  [
    'a curtain with a level can',
    { ...device('CURTAIN'), execution: { command: 'Level', params: { level: 50 } } },
    true,
  ],
  [
    'a stopped curtain cannot',
    { ...device('CURTAIN'), execution: { command: 'StartStop', params: { start: false } } },
    false,
  ],
  ['a humidity sensor can', device('SENSOR', 'Humidity'), true],
  ['a smoke sensor cannot', device('SENSOR', 'SmokeAlarm'), false],
  ['an input module can', device('INPUT'), true],
])('in a rule, %s be compared by "more than" and "less than"', (_, input, enableCondition) => {
  expect(getEnableCondition(input)).toEqual({ cond: 0, enableCondition });
});

test("a rule's condition on a dimmer stores just the brightness", () => {
  const states = { OnOff: { on: true }, Brightness: { brightness: 5 } };
  expect(getStatesInputForRule({ ...device('LIGHT', 'Brightness'), states })).toEqual({
    Brightness: { brightness: 5 },
  });
  expect(getStatesInputForRule({ ...device('SWITCH'), states })).toBe(states);
  expect(getStatesInputForRule({ type: 'LIGHT', states })).toBe(states);
  expect(getStatesInputForRule({ ...device('FAN'), states })).toEqual({});
});

test.each([
  ['a door contact', device('SENSOR', 'ContactAlarm'), { ContactAlarm: { csAlarm: true } }],
  ['a CO sensor', device('SENSOR', 'COAlarm'), { COAlarm: { coAlarm: true } }],
  ['a shock sensor', device('SENSOR', 'ShockAlarm'), { ShockAlarm: { shockAlarm: 0 } }],
  ['a heat sensor', device('SENSOR', 'HeatAlarm'), { OnOff: { on: true } }],
  ['a sensor without a main trait', { type: 'SENSOR', traits: [] }, { OnOff: { on: false } }],
  ['a battery device', device('BATTERY', 'PirAlarm'), { OnOff: { on: true } }],
  ['a smart lock', device('QXYALELOCK'), { LockUnlock: { act: 'unlocked' } }],
  ['a curtain', device('CURTAIN'), { OpenClose: { open: true } }],
  ['a device without traits', { type: 'DOORLOCK' }, { OnOff: { on: true } }],
])('returns the states in which %s triggers an alarm', (_, armed, states) => {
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
])('the device %j has the card %s and the editor %s', (shown, card, editor) => {
  expect([chooseDeviceCard(shown), chooseStateEditor(shown)]).toEqual([card, editor]);
});

test("a fan's panel has a button for each speed and one for off", () => {
  expect(getNumberOffSpeed(device('FAN', 'Speed', { max: '3' }))).toBe(4);
  expect([getNumberOffSpeed(device('FAN')), getNumberOffSpeed(device('LIGHT', 'Speed', { max: 9 }))]).toEqual(
    [3, 3],
  );
});
