import { deviceStrings, setStringsLanguage } from '@/strings';
import { getIconByTypeForSetting, getRealTypeDevice } from './iconChoices';
import { getDefaultIconDevice } from './icons';
import { getAllTypeDevice, getDefaultNameDevice, getDeviceName, getMacHcFromHcs } from './names';
import { getIconScene } from './scenes';

const main = (name: string) => [{ name, is_main: true }];

describe('the name of a device', () => {
  test.each([
    ['its own', { name: 'Lamp', brigde_key: 'zwave', devid: 'x-5-1' }, 'Lamp'],
    ['Z-Wave', { name: '', brigde_key: 'zwave', devid: 'aa_ff1234cd-5-1' }, '34cd-5-1'],
    ['Z-Wave with an odd id', { brigde_key: 'zwave', devid: '1234' }, ' '],
    ['blanks only', { name: '  ', brigde_key: 'zwave', devid: 'aa_ff1234cd-5-1' }, '34cd-5-1'],
    ['Zigbee', { brigde_key: 'zigbee', macdev: '00158d0001abcd', devid: 'd' }, 'abcd'],
    ['learned remote', { type: 'IR', remoteid: 'remote-123456', brigde_key: 'zwave', devid: 'd' }, '123456'],
    ['speaker', { type: 'SPEAKER', mac: 'AA:BB', devid: 'd' }, 'AA:BB'],
    ['a number as id', { devid: 1234567890 }, '567890'],
    ['nothing', {}, ' '],
  ])('%s', (_, device, name) => expect(getDeviceName(device)).toBe(name));
});

test("a kind's name follows its traits and the language", () => {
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

describe('the picture of a device', () => {
  const battery = { type: 'BATTERY', traits: main('Battery'), iconkey: 'mic' };
  const curtain = { type: 'CURTAIN', iconkey: 'cutain-vertical-0' };
  test.each([
    ['battery at 37 %', battery, { Battery: { battery: 37 } }, 'ic-zw-power-management-40'],
    ['battery at 10.5 %', battery, { Battery: { battery: '10.5' } }, 'ic-zw-power-management-20'],
    ['battery at 0 %', battery, { Battery: { battery: 0 } }, 'ic-zw-power-management-00'],
    ['battery below 0', battery, { Battery: { battery: -1 } }, 'ic-zw-power-management-10'],
    ['battery at 91 %', battery, { Battery: { battery: 91 } }, 'ic-zw-power-management-100'],
    ['battery without a number', battery, { Battery: {} }, 'ic-zw-power-management-100'],
    ['battery that said nothing', battery, undefined, 'mic'],
    [
      'battery with an unknown picture',
      { ...battery, iconkey: 'gone' },
      undefined,
      'ic-zw-power-management-100',
    ],
    ['gesture', { type: 'VADRO', traits: main('Act') }, { Act: { act: 22 } }, 'device-vadro-2-touch1'],
    ['unknown gesture', { type: 'VADRO', traits: main('Act') }, { Act: { act: 15 } }, 'device-vadro-normal'],
    ['half open curtain', curtain, { Level: { level: 50 } }, 'cutain-vertical-3'],
    ['open curtain', { type: 'CURTAIN' }, { Level: { level: 0 } }, 'device-curtain-horizontal-6'],
    ['curtain without level', curtain, {}, 'device-unknown'],
    ['"-1" is no picture', { type: 'CURTAIN', iconkey: '-1' }, undefined, 'device-curtain-horizontal-0'],
    ['nor is -1 as a number', { type: 'SWITCH', iconkey: -1 }, undefined, 'ic-zw-light-bulb'],
    ['remote', { type: 'IRV2', irtype: 'IR_DVD', iconkey: 'mic' }, undefined, 'icon-ir2-av'],
    ['colour light', { type: 'LIGHT', traits: main('ColorSpectrum') }, undefined, 'color-lens'],
    ['light without traits', { type: 'LIGHT' }, undefined, 'device-unknown'],
    ['sensor without main trait', { type: 'SENSOR', traits: [] }, {}, 'device-unknown'],
  ])('%s', (_, device, states, icon) => {
    expect(getDefaultIconDevice(Object.freeze(device), states)).toBe(icon);
  });
});

test('every picture to choose has a name, and the hub is told its kind', () => {
  const kinds = Object.fromEntries(
    ['SWITCH', 'LIGHT', 'FAN', 'CURTAIN', 'DOORLOCK', 'INPUT', 'VADRO'].map((type) => {
      const choices = getIconByTypeForSetting({ type });
      expect(choices.filter(({ name }) => !name)).toEqual([]);
      return [type, choices.length > 0];
    }),
  );
  expect(kinds).toEqual({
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

test('a scene without a picture, or with an unknown one, has the default', () => {
  expect([undefined, '', 0, '99', '-1'].map((key) => getIconScene(key).name())).toEqual(
    Array(5).fill(deviceStrings.namecanh1),
  );
  expect(getIconScene('0').name()).toBe('Afternoon');
});

test('a device without a hub id keeps the hub that it names itself', () => {
  const hcs = [{ mac: 'first' }, { mac: 'second', hc_id: 2 }];
  expect(getMacHcFromHcs({ machc: 'own' }, hcs)).toBe('own');
  expect(getMacHcFromHcs({ machc: 'own', hc_id: 2 }, hcs)).toBe('second');
  expect(getMacHcFromHcs({ machc: 'own', hc_id: '2' }, hcs)).toBe('own');
});
