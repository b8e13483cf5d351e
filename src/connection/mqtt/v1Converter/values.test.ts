import type { Id } from '@/store/types';
import { executionToVal } from './executionToVal';
import type { V1Record } from './frame';
import { valToStates } from './valToStates';

type Row = [code: Id, type: string, command: string, params: V1Record, val: V1Record];

/** The app's commands and the hub's values, which convert into each other. */
const BOTH_WAYS: Row[] = [
  [1, 'SWITCH', 'OnOff', { on: true }, { state: 'on' }],
  ['1', 'SWITCH', 'OnOff', { on: false }, { state: 'off' }],
  [2, 'LIGHT', 'OnOff', { on: true }, { state: 'on', level: '-1' }],
  [2, 'LIGHT', 'Brightness', { brightness: 40 }, { state: 'on', level: '40' }],
  [2, 'LIGHT', 'Brightness', { brightness: 0 }, { state: 'off', level: '0' }],
  [15, 'LIGHTV2', 'Brightness', { brightness: 40 }, { brightness: '40' }],
  [15, 'LIGHTV2', 'ColdWarmColor', { coldWarmColor: 200 }, { coldWarmColor: '200' }],
  [6, 'LIGHT', 'ColorSpectrum', { colorSpectrum: 'ff:80:05' }, { level: '255:128:5', state: 'on' }],
  [6, 'LIGHT', 'ColorSpectrum', { colorSpectrum: '00:00:00' }, { level: '0:0:0', state: 'off' }],
  [13, 'LIGHTV2', 'ColorSpectrum', { colorSpectrum: '00:00:00' }, { level: '0:0:0' }],
  [3, 'FAN', 'Speed', { speed: 2 }, { state: 'on', level: '2' }],
  [4, 'CURTAIN', 'OpenClose', { open: true }, { state: 'on', level: '-1' }],
  [4, 'CURTAIN', 'StartStop', { start: false }, { state: 'stop', level: '-1' }],
  [4, 'CURTAIN', 'Level', { level: 100 }, { state: 'off', level: '100' }],
  [4, 'CURTAIN', 'Level', { level: 0 }, { state: 'on', level: '0' }],
  [8, 'DAIKIN', 'TemperatureSetting', { temperatureSetting: 4 }, { sysmod: '8' }],
  [
    8,
    'DAIKIN',
    'TemperatureControl',
    { temperatureControl: 25.5 },
    { coolingset: '25.5', heatingset: '25.5' },
  ],
  [8, 'DAIKIN', 'Speed', { speed: 3 }, { fanmod: '3' }],
  [8, 'DAIKIN', 'Swing', { swing: 6 }, { fandirect: '6' }],
  [144, 'COOKER', 'TemperatureControl', { temperatureControl: 180 }, { tempset: '180' }],
  [133, 'VADRO', 'Act', { act: 1 }, { act: '3' }],
  [133, 'VADRO', 'Act', { act: 7 }, { act: '1' }],
  [133, 'VADRO', 'Act', { act: 21 }, { act: '21' }],
  [128, 'SENSOR', 'PirAlarm', { pirAlarm: true }, { level: '1' }],
  [129, 'SENSOR', 'ContactAlarm', { csAlarm: true }, { level: '0' }],
  [11, 'SENSOR', 'GasAlarm', { gasAlarm: true }, { level: '1' }],
  [136, 'SENSOR', 'COAlarm', { coAlarm: false }, { level: '0' }],
  [130, 'SENSOR', 'Temperature', { temperature: 24 }, { level: '24' }],
  [132, 'SENSOR', 'Luminance', { lux: 300 }, { level: '300' }],
  [140, 'SENSOR', 'HeatAlarm', { heatAlarm: 'Overheat' }, { level: 'Overheat' }],
  [138, 'DOORLOCK', 'LockUnlock', { lock: true }, { state: 'on' }],
  [
    138,
    'DOORLOCK',
    'PinCode',
    { act: 'set', userId: 3, pinCode: '0042' },
    { act: '1', userId: 3, pinCode: '0042' },
  ],
  [139, 'IRV2', 'IrActiveV2', { irActiveV2: '1,2,3' }, { irid: '1,2,3', act: '6' }],
  [5, 'IR', 'IrActive', { irActive: 17 }, { irid: '17', act: '5' }],
  [145, 'QXYALELOCK', 'ArmDisarm', { act: 'arm', userId: 1 }, { trait: 'ArmDisarm', act: 'arm', userId: 1 }],
];

test.each(BOTH_WAYS)(
  'for the device type %s (%s), the command %s %j converts to %j and back',
  (code, type, command, params, val) => {
    expect(executionToVal({ command, params }, type)).toEqual(val);
    expect(valToStates(code, val)[command]).toEqual(params);
  },
);

test.each([
  ['Speaker', { volume: 0 }, '4', 0],
  ['Speaker', { mute: '1' }, '5', '1'],
  ['LoopMode', { loopMode: 2 }, '6', 2],
  ['PlayController', { controller: 'next' }, '17', ''],
  ['PlayController', { controller: 'seek', value: 30 }, '19', 30],
  ['ConfigSpeaker', { configCmd: 'playtheUSBDisk', value: 5 }, '2', 5],
])("the speaker command %s %j converts to the hub's list format and back", (command, params, act, info) => {
  expect(executionToVal({ command, params }, 'SPEAKER')).toEqual({ lst: [{ info, act }] });
  expect(valToStates(10, { act, info })).toEqual({ [command]: params });
});

test.each<[code: Id, val: V1Record, states: V1Record]>([
  [13, { level: '-1', state: 'on' }, { OnOff: { on: true } }],
  [
    13,
    { level: '255:0:0', state: 'on', brightness: 80 },
    { ColorSpectrum: { colorSpectrum: 'ff:00:00' }, OnOff: { on: true }, Brightness: { brightness: 80 } },
  ],
  [
    8,
    { coolingset: '20', heatingset: '25', sysmod: '2' },
    {
      TemperatureSetting: { temperatureSetting: 0 },
      TemperatureControl: { temperatureControl: 25 },
    },
  ],
  [140, { level: -1 }, { HeatAlarm: { heatAlarm: 'Underheat' } }],
  [
    5,
    { act: 0, state: '0', irid: '12', buttonId: 'tv_ok' },
    { IrStatus: { irStatus: 'idle' }, IrConfig: { irConfig: 'learn', buttonId: 'tv_ok', irId: 12 } },
  ],
  [7, { level: 1 }, {}],
])('the report of a device of type %s with %j converts to the right states', (code, val, states) => {
  expect(valToStates(code, val)).toEqual(states);
});

test('a command that the device type does not support converts to an empty value', () => {
  expect(executionToVal({ command: 'Brightness', params: { brightness: 5 } }, 'SWITCH')).toEqual({});
  expect(executionToVal({ command: 'toString', params: {} }, 'SWITCH')).toEqual({});
});
