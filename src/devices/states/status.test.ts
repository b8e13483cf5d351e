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

describe('the status of a device', () => {
  const on = { OnOff: { on: true } };
  test.each([
    ['switch off', device('SWITCH'), { OnOff: { on: 0 } }, 'Off'],
    ['switch without word', device('SWITCH'), {}, 'Unknown'],
    ['no states', device('SWITCH'), undefined, ' '],
    ['dimmer', dimmer, { ...on, Brightness: { brightness: 50 } }, '51%'],
    ['dimmer at 0', dimmer, { ...on, Brightness: { brightness: 0 } }, 'Off'],
    ['dimmer switched off', dimmer, { OnOff: { on: false }, Brightness: { brightness: 50 } }, 'Off'],
    [
      'dimmer from 1',
      device('LIGHT', 'Brightness', { min: 1, max: 99 }),
      { Brightness: { brightness: 99 } },
      '100%',
    ],
    ['dimmer without range', device('LIGHT', 'Brightness'), { Brightness: { brightness: 99 } }, '100%'],
    ['black light', colourLight, { ColorSpectrum: { colorSpectrum: '00:00:00' } }, 'Off'],
    ['coloured light', colourLight, { ColorSpectrum: { colorSpectrum: '10:10:FF' } }, 'Blue'],
    ['colour light off', colourLight, { ColorSpectrum: { colorSpectrum: 'NaN:0:0' } }, 'Off'],
    [
      'colour light off, with a colour in mind',
      colourLight,
      { OnOff: { on: false }, ColorSpectrum: { colorSpectrum: 'ff:00:00' } },
      'Off',
    ],
    ['dimmer that tells no level', dimmer, on, 'On'],
    ['fan that tells no speed', device('FAN'), on, 'On'],
    ['fan', device('FAN'), { ...on, Speed: { speed: 0 } }, 'Level 0'],
    ['open curtain', device('CURTAIN'), { Level: { level: 0 } }, 'Opened'],
    ['closed curtain', device('CURTAIN'), { Level: { level: '99' } }, 'Closed'],
    ['half open curtain', device('CURTAIN'), { Level: { level: 50 } }, '50'],
    ['smart lock', device('QXYALELOCK'), { LockUnlock: { act: 'locked' } }, 'Locked'],
    ['cooker', device('COOKER'), { Temperature: { temperature: 80 } }, '80˚C'],
    ['air conditioner', airConditioner, { ...on, TemperatureControl: { temperatureControl: 18 } }, '18˚C'],
    [
      'air conditioner out of range',
      airConditioner,
      { ...on, TemperatureControl: { temperatureControl: 17 } },
      '',
    ],
    ['module as door', { ...device('INPUT'), iconkey: 'ic-zw-security-door' }, on, 'Open'],
    ['humidity', device('SENSOR', 'Humidity'), { Humidity: {} }, '0%'],
    ['temperature', device('BATTERY', 'Temperature'), { Temperature: { temperature: 21.5 } }, '21.5˚C'],
    ['smoke', device('SENSOR', 'SmokeAlarm'), { SmokeAlarm: { smokeAlarm: false } }, 'Normal'],
    ['heat', device('SENSOR', 'HeatAlarm'), { HeatAlarm: { heatAlarm: 'Overheat' } }, 'Overheat'],
    ['shock', device('SENSOR', 'ShockAlarm'), { ShockAlarm: { shockAlarm: 2 } }, 'Vibration'],
    ['camera', device('CAMERA'), {}, ' '],
    ['camera that sees nothing', device('CAMERA'), { CameraEvent: { eventType: 0 } }, ' '],
    ['open door lock', device('DOORLOCK'), { LockUnlock: { lock: false } }, 'Unlocked'],
  ])('%s', (_, shown, states, text) => expect(getStatusDeviceFromVal(shown, states)).toBe(text));
});

test("the other brand's shock sensors tell what happened", () => {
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

test('the status of a remote tells its button or setting', () => {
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

test('the status of a cooker', () => {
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

describe('a device looks active', () => {
  test.each([
    ['open curtain', device('CURTAIN', 'Level', { max: 0 }), { Level: { level: 98 } }, true],
    ['closed curtain', device('CURTAIN', 'Level'), { Level: { level: 99 } }, false],
    ['one that counts to 100', device('CURTAIN', 'Level', { max: 100 }), { Level: { level: 99 } }, false],
    ['unlocked door', device('DOORLOCK', 'LockUnlock'), { LockUnlock: { lock: false } }, true],
    ['lock without word', device('QXYALELOCK', 'LockUnlock'), {}, false],
    ['air conditioner, warm', airConditioner, { TemperatureControl: { temperatureControl: 20 } }, true],
    ['air conditioner, cold', airConditioner, { TemperatureControl: { temperatureControl: 16 } }, false],
    [
      'air conditioner, off',
      airConditioner,
      { OnOff: { on: '0' }, TemperatureControl: { temperatureControl: 20 } },
      false,
    ],
    [
      'colour light off, with a colour in mind',
      colourLight,
      { OnOff: { on: false }, ColorSpectrum: { colorSpectrum: 'ff:00:00' } },
      false,
    ],
    ['colour light, black', colourLight, { ColorSpectrum: { colorSpectrum: '0:0:0' } }, false],
    ['dimmer', dimmer, { Brightness: { brightness: 1 } }, true],
    ['dimmer that tells no level', dimmer, { OnOff: { on: true } }, true],
    [
      'dimmer off, with a level in mind',
      dimmer,
      { OnOff: { on: false }, Brightness: { brightness: 40 } },
      false,
    ],
    ['measuring sensor', device('SENSOR', 'Humidity'), { Humidity: { humidity: 50 } }, false],
    ['humidifier', device('SWITCH', 'Mist'), { OnOff: { on: true }, Mist: { mist: 3 } }, true],
    ['humidifier off', device('SWITCH', 'Mist'), { OnOff: { on: false }, Mist: { mist: 3 } }, false],
    ['device without traits', { type: 'SWITCH' }, { OnOff: { on: true } }, false],
  ])('%s', (_, shown, states, isActive) => expect(getActiveStatusDevice(shown, states)).toBe(isActive));
});
