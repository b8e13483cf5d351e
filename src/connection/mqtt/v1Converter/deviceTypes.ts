import type { DeviceRecord, Id, Trait } from '@/store/types';
import { devidV1ToV2, toInteger, type V1Record } from './frame';

type Range = [min: number, max: number];
/** `net` limits the trait to the devices of one radio: 0 is Z-Wave, 1 is Zigbee. */
type TraitRow = { trait: Trait; net?: number };

const trait =
  (is_main: boolean) =>
  (name: string, range?: Range, net?: number): TraitRow => ({
    trait: { name, is_main, ...(range && { min: range[0], max: range[1] }) },
    net,
  });
const main = trait(true);
const secondary = trait(false);

const PERCENT: Range = [0, 100];
const whiteLight = [
  main('OnOff'),
  main('Brightness', PERCENT),
  main('ColdWarmColor', [0, 255]),
  secondary('ModeActive'),
  secondary('ModeConfig'),
];

/** Device types and their traits, by the hub's number for them. */
const TYPES = new Map<number, [type: string, ...TraitRow[]]>([
  [1, ['SWITCH', main('OnOff')]],
  [2, ['LIGHT', secondary('OnOff'), main('Brightness', [0, 99], 0), main('Brightness', PERCENT, 1)]],
  [3, ['FAN', main('Speed', [1, 3], 0), main('Speed', [1, 4], 1), secondary('OnOff')]],
  [
    4,
    [
      'CURTAIN',
      secondary('OpenClose'),
      secondary('StartStop'),
      main('Level', [0, 99], 0),
      main('Level', PERCENT, 1),
    ],
  ],
  [5, ['IR', secondary('IrConfig'), secondary('IrActive'), main('IrStatus')]],
  [
    6,
    [
      'LIGHT',
      secondary('OnOff'),
      main('ColorSpectrum'),
      secondary('ModeActive', undefined, 1),
      secondary('ModeConfig', undefined, 1),
    ],
  ],
  [7, ['SENSOR', main('PirAlarm')]],
  [
    8,
    [
      'DAIKIN',
      secondary('OnOff'),
      main('Speed', [1, 3]),
      main('TemperatureControl', [16, 32]),
      main('TemperatureSetting', [2, 4]),
      main('Swing'),
      main('Temperature'),
    ],
  ],
  [9, ['INPUT', main('OnOff')]],
  [
    10,
    [
      'SPEAKER',
      main('PlayController'),
      main('Speaker'),
      main('LoopMode'),
      main('ChangeChannel'),
      main('ConfigSpeaker'),
    ],
  ],
  [11, ['SENSOR', main('GasAlarm')]],
  [12, ['SENSOR']],
  [13, ['LIGHTV2', ...whiteLight.slice(0, 3), main('ColorSpectrum'), ...whiteLight.slice(3)]],
  [15, ['LIGHTV2', ...whiteLight]],
  [123, ['CAMERA', main('CameraEvent', [0, 3]), main('CameraSnapshot')]],
  [127, ['SENSOR', main('Battery')]],
  [128, ['SENSOR', main('PirAlarm')]],
  [129, ['SENSOR', main('ContactAlarm')]],
  [130, ['SENSOR', main('Temperature')]],
  [131, ['SENSOR', main('Humidity')]],
  [132, ['SENSOR', main('Luminance')]],
  [133, ['VADRO', main('Act')]],
  [134, ['SENSOR', main('WaterAlarm')]],
  [135, ['SENSOR', main('SmokeAlarm')]],
  [136, ['SENSOR', main('COAlarm')]],
  [137, ['SENSOR', main('ShockAlarm', undefined, 0), main('ShockAlarm', [0, 3], 1)]],
  [138, ['DOORLOCK', main('LockUnlock'), main('PinCode'), main('Battery')]],
  [139, ['IRV2', main('IrActiveV2')]],
  [140, ['SENSOR', main('HeatAlarm')]],
  [141, ['SENSOR', main('Power')]],
  [142, ['SENSOR', main('Voltage')]],
  [143, ['SENSOR', main('Ampe')]],
  [
    144,
    ['COOKER', main('OnOff'), main('TemperatureControl'), main('TemperatureSetting'), main('Temperature')],
  ],
  [
    145,
    [
      'QXYALELOCK',
      main('LockUnlock'),
      secondary('Battery'),
      secondary('Language'),
      secondary('PinCode'),
      secondary('FingerPrint'),
      secondary('ArmDisarm'),
      secondary('YaleLockCode'),
      secondary('YaleLockLog'),
      secondary('HCTime'),
    ],
  ],
]);

/** The hub's number for each kind of sensor, by trait. If a trait has two numbers, the later one is used. */
const SENSOR_CODES = new Map(
  [...TYPES]
    .filter(([, [type, row]]) => type === 'SENSOR' && row)
    .map(([code, [, row]]) => [(row as TraitRow).trait.name, String(code)]),
);

/** The hub's number for each device type whose number doesn't depend on the device's traits. */
const TYPE_CODES = new Map(
  [1, 3, 4, 5, 8, 9, 10, 123, 133, 138, 139, 144, 145].map((code) => [TYPES.get(code)?.[0], String(code)]),
);

/** Returns the hub's number for a device type as a string, or the number 0 if hubs have none. */
export function getDeviceTypeV1ByTypeAndTraitsV2(type?: string, traits: Trait[] = []): string | 0 {
  const hasColour = traits.some(({ name }) => name === 'ColorSpectrum');
  if (type === 'LIGHT') return hasColour ? '6' : '2';
  if (type === 'LIGHTV2') return hasColour ? '13' : '15';
  if (type === 'SENSOR')
    return SENSOR_CODES.get(traits.findLast(({ name }) => SENSOR_CODES.has(name))?.name ?? '') ?? '7';
  return TYPE_CODES.get(type) ?? 0;
}

export const deviceTypeV1ToV2 = (code: Id): string => TYPES.get(toInteger(code))?.[0] ?? 'UNKNOW';

export function traitsByDeviceTypeV1(code: Id, net?: Id): Trait[] {
  const [, ...rows] = TYPES.get(toInteger(code)) ?? ['UNKNOW'];
  return rows
    .filter((row) => row.net === undefined || String(row.net) === String(net))
    .map((row) => ({ ...row.trait }));
}

/** Converts the hub's record of a device. Fields that only the hub uses are kept. */
export function rowDevV1ToV2(row: V1Record): DeviceRecord {
  const { hc, net, ord, mac, type } = row;
  const devid = devidV1ToV2(hc, row.devid, net, ord);
  const hash = devid.slice(devid.indexOf('_') + 1);
  const brigde_key = hash.slice(0, hash.indexOf('-'));
  return {
    ...row,
    devid,
    hash,
    machc: hc,
    brigde_key,
    macdev: `${brigde_key}-${mac.split(':').slice(-2).join('')}`,
    type: deviceTypeV1ToV2(type),
    traits: traitsByDeviceTypeV1(type, net),
  };
}
