import { brandConfig } from '@/platform/environment/brand';
import { setStringsLanguage } from '@/strings/stringTable';
import { getActiveStatusDevice } from './activity';
import { getArrayStatusDevice } from './choices';
import { getStatusDeviceFromVal, getStatusDeviceIR, getStatusFromExecution } from './status';

const device = (type: string, trait?: string, range = {}) => ({
  type,
  traits: trait ? [{ name: trait, is_main: true, ...range }] : [],
});
const dimmer = device('LIGHT', 'Brightness', { min: 0, max: 99 });
const colourLight = device('LIGHT', 'ColorSpectrum');
const airConditioner = device('DAIKIN', 'TemperatureControl', { min: 18, max: 31 });

const inVesk = (run: () => void) => {
  const replaced = jest.replaceProperty(brandConfig, 'isVesk', true);
  run();
  replaced.restore();
};

describe('the status text of a device', () => {
  const on = { OnOff: { on: true } };
  test.each([
    ['a switch that is off', device('SWITCH'), { OnOff: { on: 0 } }, 'Off'],
    ['a switch that reports no state', device('SWITCH'), {}, 'Unknown'],
    ['a switch without states', device('SWITCH'), undefined, ' '],
    ['a dimmer', dimmer, { ...on, Brightness: { brightness: 50 } }, '51%'],
    ['a dimmer at 0', dimmer, { ...on, Brightness: { brightness: 0 } }, 'Off'],
    [
      'a dimmer that is switched off',
      dimmer,
      { OnOff: { on: false }, Brightness: { brightness: 50 } },
      'Off',
    ],
    [
      'a dimmer whose range starts at 1',
      device('LIGHT', 'Brightness', { min: 1, max: 99 }),
      { Brightness: { brightness: 99 } },
      '100%',
    ],
    ['a dimmer without a range', device('LIGHT', 'Brightness'), { Brightness: { brightness: 99 } }, '100%'],
    ['a colour light that is black', colourLight, { ColorSpectrum: { colorSpectrum: '00:00:00' } }, 'Off'],
    ['a colour light that is blue', colourLight, { ColorSpectrum: { colorSpectrum: '10:10:FF' } }, 'Blue'],
    [
      'a colour light that reports black as "NaN:0:0"',
      colourLight,
      { ColorSpectrum: { colorSpectrum: 'NaN:0:0' } },
      'Off',
    ],
    [
      'a colour light that is off but still has a colour',
      colourLight,
      { OnOff: { on: false }, ColorSpectrum: { colorSpectrum: 'ff:00:00' } },
      'Off',
    ],
    ['a dimmer that reports no level', dimmer, on, 'On'],
    ['a fan that reports no speed', device('FAN'), on, 'On'],
    ['a fan at speed 0', device('FAN'), { ...on, Speed: { speed: 0 } }, 'Level 0'],
    ['an open curtain', device('CURTAIN'), { Level: { level: 0 } }, 'Opened'],
    ['a closed curtain', device('CURTAIN'), { Level: { level: '99' } }, 'Closed'],
    ['a half-open curtain', device('CURTAIN'), { Level: { level: 50 } }, '50'],
    ['a smart lock', device('QXYALELOCK'), { LockUnlock: { act: 'locked' } }, 'Locked'],
    ['a cooker', device('COOKER'), { Temperature: { temperature: 80 } }, '80˚C'],
    ['an air conditioner', airConditioner, { ...on, TemperatureControl: { temperatureControl: 18 } }, '18˚C'],
    [
      'an air conditioner below its range',
      airConditioner,
      { ...on, TemperatureControl: { temperatureControl: 17 } },
      '',
    ],
    ['an input module with a door icon', { ...device('INPUT'), iconkey: 'ic-zw-security-door' }, on, 'Open'],
    ['a humidity sensor without a value', device('SENSOR', 'Humidity'), { Humidity: {} }, '0%'],
    [
      'a temperature sensor',
      device('BATTERY', 'Temperature'),
      { Temperature: { temperature: 21.5 } },
      '21.5˚C',
    ],
    ['a smoke sensor', device('SENSOR', 'SmokeAlarm'), { SmokeAlarm: { smokeAlarm: false } }, 'Normal'],
    ['a heat sensor', device('SENSOR', 'HeatAlarm'), { HeatAlarm: { heatAlarm: 'Overheat' } }, 'Overheat'],
    ['a shock sensor', device('SENSOR', 'ShockAlarm'), { ShockAlarm: { shockAlarm: 2 } }, 'Vibration'],
    ['a camera without states', device('CAMERA'), {}, ' '],
    ['a camera that detects nothing', device('CAMERA'), { CameraEvent: { eventType: 0 } }, ' '],
    ['an unlocked door', device('DOORLOCK'), { LockUnlock: { lock: false } }, 'Unlocked'],
  ])('is correct for %s', (_, shown, states, text) =>
    expect(getStatusDeviceFromVal(shown, states)).toBe(text),
  );
});

test('shock sensors of the Vesk brand distinguish vibration, tilt and fall', () => {
  inVesk(() => {
    const sensor = device('SENSOR', 'ShockAlarm');
    const status = (shockAlarm: number) => getStatusDeviceFromVal(sensor, { ShockAlarm: { shockAlarm } });
    expect([0, 1, 2, 3, 4].map(status)).toEqual(['Normal', 'Vibration', 'Tilt', 'Fall', ' ']);
    expect(getArrayStatusDevice(sensor).map(({ title }) => title)).toEqual([
      'Off',
      'Vibration',
      'Tilt',
      'Fall',
    ]);
  });
});

test('the status of a remote shows the button or setting that it sends', () => {
  const remote = (irtype: string, arrIr: object) =>
    getStatusDeviceIR({ type: 'IRV2', irtype, execution: { arrIr } });
  expect(remote('IR_AC', { mode: 3, temp: 24, fan: 10, swing: 0 })).toBe(
    'Mode:Cool-Temp:24˚C-Fan:Auto-Swing:No',
  );
  setStringsLanguage('vi');
  expect(remote('IR_AC', { mode: 3, temp: 24, fan: 10, swing: 0 })).toBe(
    'Chế độ:Làm lạnh-Nhiệt độ:24˚C-Quạt:Tự động-Đảo gió:Không',
  );
  setStringsLanguage('en');
  expect(remote('IR_STB', { buttonid: 'back' })).toBe('Back');

  const preset = { temp: 24, mode: 'auto', fan: 'low', swing: 'mid' };
  const irCommands = [
    { commandId: 1, buttonId: 'tv_mute' },
    { commandId: 2, arrIr: preset },
    { commandId: 4, arrIr: { temp: 24, mode: null, fan: {} } },
    { commandId: 5, buttonId: {} },
  ];
  const learned = (irActive?: number) =>
    getStatusDeviceIR({ type: 'IR', irCommands, execution: { params: { irActive } } });
  expect([1, 2, 3, 4, 5, undefined].map(learned)).toEqual([
    'tv_mute',
    'temp:24-mode:auto-fan:low-swing:mid',
    '',
    'temp:24',
    '',
    '',
  ]);
});

test('the status of a cooker shows its temperature, its level or that it is off', () => {
  const status = (...steps: [string, object][]) =>
    getStatusFromExecution({
      type: 'COOKER',
      execution: steps.map(([command, params]) => ({ command, params })),
    });
  expect(status(['OnOff', { on: true }], ['TemperatureControl', { temperatureControl: 5 }])).toBe('Level 5');
  expect(status(['OnOff', { on: true }], ['Temperature', { temperature: 80 }])).toBe('80˚C');
  expect([status(['OnOff', { on: false }]), status()]).toEqual(['Off', '--']);
  expect(getStatusFromExecution({ type: 'COOKER' })).toBe(' ');
});

describe('device tiles:', () => {
  test.each([
    ['an open curtain looks active', device('CURTAIN', 'Level', { max: 0 }), { Level: { level: 98 } }, true],
    ['a closed curtain does not look active', device('CURTAIN', 'Level'), { Level: { level: 99 } }, false],
    [
      'a closed curtain whose range ends at 100 does not look active',
      device('CURTAIN', 'Level', { max: 100 }),
      { Level: { level: 99 } },
      false,
    ],
    [
      'an unlocked door looks active',
      device('DOORLOCK', 'LockUnlock'),
      { LockUnlock: { lock: false } },
      true,
    ],
    ['a lock that reports no state does not look active', device('QXYALELOCK', 'LockUnlock'), {}, false],
    [
      'an air conditioner that reports just 20˚C looks active',
      airConditioner,
      { TemperatureControl: { temperatureControl: 20 } },
      true,
    ],
    [
      'an air conditioner that reports just 16˚C does not look active',
      airConditioner,
      { TemperatureControl: { temperatureControl: 16 } },
      false,
    ],
    [
      'an air conditioner that is off does not look active',
      airConditioner,
      { OnOff: { on: '0' }, TemperatureControl: { temperatureControl: 20 } },
      false,
    ],
    [
      'a colour light that is off but still has a colour does not look active',
      colourLight,
      { OnOff: { on: false }, ColorSpectrum: { colorSpectrum: 'ff:00:00' } },
      false,
    ],
    [
      'a black colour light does not look active',
      colourLight,
      { ColorSpectrum: { colorSpectrum: '0:0:0' } },
      false,
    ],
    ['a dimmer at level 1 looks active', dimmer, { Brightness: { brightness: 1 } }, true],
    ['a dimmer that is on and reports no level looks active', dimmer, { OnOff: { on: true } }, true],
    [
      'a dimmer that is off but still has a level does not look active',
      dimmer,
      { OnOff: { on: false }, Brightness: { brightness: 40 } },
      false,
    ],
    [
      'a sensor that measures a value does not look active',
      device('SENSOR', 'Humidity'),
      { Humidity: { humidity: 50 } },
      false,
    ],
    [
      'a humidifier that is on looks active',
      device('SWITCH', 'Mist'),
      { OnOff: { on: true }, Mist: { mist: 3 } },
      true,
    ],
    [
      'a humidifier that is off does not look active',
      device('SWITCH', 'Mist'),
      { OnOff: { on: false }, Mist: { mist: 3 } },
      false,
    ],
    ['a device without traits does not look active', { type: 'SWITCH' }, { OnOff: { on: true } }, false],
  ])('%s', (_, shown, states, isActive) => expect(getActiveStatusDevice(shown, states)).toBe(isActive));
});
