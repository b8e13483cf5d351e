import { type DeviceLike, iconKeyOf, mainTrait } from '../deviceLike';
import type { TextKey } from '../deviceTexts';
import { DEVICE_TRAIT, DEVICE_TYPE } from '../vocabulary';

interface Measurement {
  field: string;
  unit: string;
  /** The reading that an editor starts with. */
  start: number;
}

/** "˚" is the ring that the app's temperatures carry (U+02DA). */
export const CELSIUS = '˚C';

const MEASUREMENTS: Readonly<Record<string, Measurement | undefined>> = {
  [DEVICE_TRAIT.Battery]: { field: 'battery', unit: '%', start: 100 },
  [DEVICE_TRAIT.Luminance]: { field: 'lux', unit: 'lux', start: 1000 },
  [DEVICE_TRAIT.Humidity]: { field: 'humidity', unit: '%', start: 80 },
  [DEVICE_TRAIT.Temperature]: { field: 'temperature', unit: CELSIUS, start: 25 },
  [DEVICE_TRAIT.Power]: { field: 'power', unit: 'W', start: 0 },
  [DEVICE_TRAIT.Voltage]: { field: 'voltage', unit: 'V', start: 0 },
  [DEVICE_TRAIT.Ampe]: { field: 'ampe', unit: 'A', start: 0 },
};

interface Alarm {
  field: string;
  active: TextKey;
  quiet: TextKey;
}

/** Alarms that are either on or off; shock and heat alarms have more states. */
const ALARMS: Readonly<Record<string, Alarm | undefined>> = {
  [DEVICE_TRAIT.ContactSensor]: { field: 'csAlarm', active: 'doorOpen', quiet: 'doorClose' },
  [DEVICE_TRAIT.Pir]: { field: 'pirAlarm', active: 'motionDetect', quiet: 'noMotion' },
  [DEVICE_TRAIT.COAlarm]: { field: 'coAlarm', active: 'hasGar', quiet: 'normal' },
  [DEVICE_TRAIT.SmokeAlarm]: { field: 'smokeAlarm', active: 'hasSmoke', quiet: 'normal' },
  [DEVICE_TRAIT.WaterAlarm]: { field: 'waterAlarm', active: 'hasWatter', quiet: 'normal' },
  [DEVICE_TRAIT.GasAlarm]: { field: 'gasAlarm', active: 'hasGar', quiet: 'normal' },
};

export const measurementOf = (trait?: string): Measurement | undefined => MEASUREMENTS[trait ?? ''];
export const alarmOf = (trait?: string): Alarm | undefined => ALARMS[trait ?? ''];

const isSensor = (device: DeviceLike): boolean =>
  device.type === DEVICE_TYPE.SENSOR || device.type === DEVICE_TYPE.BATTERY;

/** A sensor that reports a number, so that rules can ask for more or less. */
export const isMeasuring = (device: DeviceLike): boolean =>
  isSensor(device) && !!measurementOf(mainTrait(device)?.name);

const ALARM_OF_INPUT: Readonly<Record<string, string | undefined>> = {
  'ic-zw-water-alarm': DEVICE_TRAIT.WaterAlarm,
  'ic-zw-smoke-alarm': DEVICE_TRAIT.SmokeAlarm,
  'ic-zw-gas-alarm': DEVICE_TRAIT.GasAlarm,
  'ic-zw-co-alarm': DEVICE_TRAIT.COAlarm,
  'ic-zw-security-door': DEVICE_TRAIT.ContactSensor,
  'ic-zw-sencer-motion': DEVICE_TRAIT.Pir,
};

/** An input module speaks like the sensor whose picture it was given, else like a switch. */
export const textsOfInput = (device: DeviceLike): { active: TextKey; quiet: TextKey } =>
  alarmOf(ALARM_OF_INPUT[iconKeyOf(device) ?? '']) ?? { active: 'statusOn', quiet: 'statusOff' };
