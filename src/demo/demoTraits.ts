import { DEVICE_TRAIT } from '@/devices';
import type { Trait } from '@/store/types';

const trait =
  (is_main: boolean) =>
  (name: string, min?: number, max?: number): Trait =>
    min === undefined ? { name, is_main } : { name, is_main, min, max };

/** Makes the main trait of a device. */
export const main = trait(true);
export const secondary = trait(false);

/** Traits of the sensors in demo mode, with the field that contains the reading. */
export const SENSOR_FIELDS: Readonly<Record<string, string>> = {
  [DEVICE_TRAIT.Humidity]: 'humidity',
  [DEVICE_TRAIT.Luminance]: 'lux',
  [DEVICE_TRAIT.Temperature]: 'temperature',
  [DEVICE_TRAIT.Battery]: 'battery',
  [DEVICE_TRAIT.ContactSensor]: 'csAlarm',
  [DEVICE_TRAIT.Pir]: 'pirAlarm',
  [DEVICE_TRAIT.COAlarm]: 'coAlarm',
  [DEVICE_TRAIT.SmokeAlarm]: 'smokeAlarm',
  [DEVICE_TRAIT.WaterAlarm]: 'waterAlarm',
  [DEVICE_TRAIT.GasAlarm]: 'gasAlarm',
  [DEVICE_TRAIT.ShockAlarm]: 'shockAlarm',
};
