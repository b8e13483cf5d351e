import { deviceStrings, setStringsLanguage } from '@/strings';
import { getIconByTypeForSetting, getRealTypeDevice } from './iconChoices';
import { getDefaultIconDevice } from './icons';
import { getAllTypeDevice, getDefaultNameDevice, getDeviceName, getMacHcFromHcs } from './names';
import { getIconScene } from './scenes';

const main = (name: string) => [{ name, is_main: true }];

describe('the displayed name of a device', () => {
  test.each([
    ['is the stored name if there is one', { name: 'Lamp', brigde_key: 'zwave', devid: 'x-5-1' }, 'Lamp'],
    [
      'is the end of the id for an unnamed Z-Wave device',
      { name: '', brigde_key: 'zwave', devid: 'aa_ff1234cd-5-1' },
      '34cd-5-1',
    ],
    [
      'is blank for an unnamed Z-Wave device whose id has an unknown format',
      { brigde_key: 'zwave', devid: '1234' },
      ' ',
    ],
    [
      'is the end of the id if the stored name is blank',
      { name: '  ', brigde_key: 'zwave', devid: 'aa_ff1234cd-5-1' },
      '34cd-5-1',
    ],
    [
      'is the end of the MAC address for a Zigbee device',
      { brigde_key: 'zigbee', macdev: '00158d0001abcd', devid: 'd' },
      'abcd',
    ],
    [
      'is the end of the remote id for a learned remote',
      { type: 'IR', remoteid: 'remote-123456', brigde_key: 'zwave', devid: 'd' },
      '123456',
    ],
    ['is the MAC address for a speaker', { type: 'SPEAKER', mac: 'AA:BB', devid: 'd' }, 'AA:BB'],
    ['is the end of the id, even if the id is a number', { devid: 1234567890 }, '567890'],
    ['is blank for a device without any data', {}, ' '],
  ])('%s', (_, device, name) => expect(getDeviceName(device)).toBe(name));
});

test('the default name of a device depends on its traits', () => {
  const sensor = { type: 'SENSOR', traits: main('ContactAlarm') };
  expect(getDefaultNameDevice(sensor)).toBe(deviceStrings.deviceDoorSensor);
  expect(getDefaultNameDevice({ type: 'LIGHT', traits: main('ColorSpectrum') })).toBe('RGB');
  expect(getDefaultNameDevice({ type: 'LIGHT' })).toBe('Dimmer');
  const types = getAllTypeDevice();
  expect(types[0]).toEqual({ type: '-1', name: deviceStrings.allTypeDevice });
  expect(types).toContainEqual({ type: 'FAN', name: deviceStrings.deviceTypeFan });
  expect(types.map(({ type }) => type)).not.toContain('CAMERA');
  const english = getIconScene(5).name();
  setStringsLanguage('vi');
  try {
    expect(getIconScene(5).name()).not.toBe(english);
    expect(getDefaultNameDevice(sensor)).toBe(deviceStrings.deviceDoorSensor);
  } finally {
    setStringsLanguage('en');
  }
});

describe('the icon of a device', () => {
  const battery = { type: 'BATTERY', traits: main('Battery'), iconkey: 'mic' };
  const curtain = { type: 'CURTAIN', iconkey: 'cutain-vertical-0' };
  test.each([
    ['a battery at 37 %', battery, { Battery: { battery: 37 } }, 'ic-zw-power-management-40'],
    ['a battery at 10.5 %', battery, { Battery: { battery: '10.5' } }, 'ic-zw-power-management-20'],
    ['a battery at 0 %', battery, { Battery: { battery: 0 } }, 'ic-zw-power-management-00'],
    ['a battery below 0', battery, { Battery: { battery: -1 } }, 'ic-zw-power-management-10'],
    ['a battery at 91 %', battery, { Battery: { battery: 91 } }, 'ic-zw-power-management-100'],
    ['a battery that reports no level', battery, { Battery: {} }, 'ic-zw-power-management-100'],
    ['a battery that has not reported yet', battery, undefined, 'mic'],
    [
      'a battery whose stored icon is unknown',
      { ...battery, iconkey: 'gone' },
      undefined,
      'ic-zw-power-management-100',
    ],
    [
      'a gesture remote with a known gesture',
      { type: 'VADRO', traits: main('Act') },
      { Act: { act: 22 } },
      'device-vadro-2-touch1',
    ],
    [
      'a gesture remote with an unknown gesture',
      { type: 'VADRO', traits: main('Act') },
      { Act: { act: 15 } },
      'device-vadro-normal',
    ],
    ['a half-open curtain', curtain, { Level: { level: 50 } }, 'cutain-vertical-3'],
    ['an open curtain', { type: 'CURTAIN' }, { Level: { level: 0 } }, 'device-curtain-horizontal-6'],
    ['a curtain that reports no level', curtain, {}, 'device-unknown'],
    [
      'a device whose stored icon is "-1", which means none',
      { type: 'CURTAIN', iconkey: '-1' },
      undefined,
      'device-curtain-horizontal-0',
    ],
    [
      'a device whose stored icon is the number -1, which means none',
      { type: 'SWITCH', iconkey: -1 },
      undefined,
      'ic-zw-light-bulb',
    ],
    ['a remote', { type: 'IRV2', irtype: 'IR_DVD', iconkey: 'mic' }, undefined, 'icon-ir2-av'],
    ['a colour light', { type: 'LIGHT', traits: main('ColorSpectrum') }, undefined, 'color-lens'],
    ['a light without traits', { type: 'LIGHT' }, undefined, 'device-unknown'],
    ['a sensor without a main trait', { type: 'SENSOR', traits: [] }, {}, 'device-unknown'],
  ])('is correct for %s', (_, device, states, icon) => {
    expect(getDefaultIconDevice(Object.freeze(device), states)).toBe(icon);
  });
});

test('every icon that the user can choose for a device has a name', () => {
  const hasIconChoices = Object.fromEntries(
    ['SWITCH', 'LIGHT', 'FAN', 'CURTAIN', 'DOORLOCK', 'INPUT', 'VADRO'].map((type) => {
      const choices = getIconByTypeForSetting({ type });
      expect(choices.filter(({ name }) => !name)).toEqual([]);
      return [type, choices.length > 0];
    }),
  );
  expect(hasIconChoices).toEqual({
    SWITCH: true,
    LIGHT: true,
    FAN: true,
    CURTAIN: true,
    DOORLOCK: true,
    INPUT: true,
    VADRO: false,
  });
  expect(getRealTypeDevice({ type: 'SWITCH', iconkey: 'mic' }, 'ic-zw-heating-lamp')).toBe('HEATALARM');
  expect(getRealTypeDevice({ type: 'SWITCH', iconkey: 'ic-zw-gate' })).toBe('GATE');
  expect(getRealTypeDevice({ type: 'SWITCH' }, 'toys')).toBe('SWITCH');
  expect(getRealTypeDevice()).toBe('UNKNOW');
});

test('a scene without an icon, or with an unknown one, gets the default icon', () => {
  expect([undefined, '', 0, '99', '-1'].map((key) => getIconScene(key).name())).toEqual(
    Array(5).fill(deviceStrings.namecanh1),
  );
  expect(getIconScene('0').name()).toBe('Afternoon');
});

test("a device's hub is found by `hc_id`, with `machc` as the fallback", () => {
  const hcs = [{ mac: 'first' }, { mac: 'second', hc_id: 2 }];
  expect(getMacHcFromHcs({ machc: 'own' }, hcs)).toBe('own');
  expect(getMacHcFromHcs({ machc: 'own', hc_id: 2 }, hcs)).toBe('second');
  expect(getMacHcFromHcs({ machc: 'own', hc_id: '2' }, hcs)).toBe('own');
});
