import {
  DEVICE_TRAIT,
  type DeviceLike,
  MODE_DAIKIN,
  SPEED_DAIKIN,
  SWING_DAIKIN,
  TEMP_DAIKIN,
} from '@/devices';
import { findTrait } from '@/devices/deviceLike';
import type { States } from '@/store/types';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';

const { TemperatureControl, Temperature, OnOff, Speed, Swing, TemperatureSetting } = DEVICE_TRAIT;

/** The width of what has a slider. */
export const CLIMATE_WIDTH =
  (isTablet ? (windowSize.width - tabbarHeightContain) / 2 : windowSize.width) - 32;

/** How an air conditioner is, as it reports it or, failing that, as its traits begin. */
export function readAirConditioner(device?: DeviceLike, states?: States) {
  const read = (trait: string, field: string, otherwise: unknown) =>
    states?.[trait] ? states[trait][field] : otherwise;
  const lowest = (trait: string, otherwise: number) => (device && findTrait(device, trait)?.min) ?? otherwise;
  return {
    temp: read(TemperatureControl, 'temperatureControl', lowest(TemperatureControl, TEMP_DAIKIN.min)),
    roomTemp: states?.[Temperature]?.temperature,
    stateOn: !!read(OnOff, 'on', false),
    speed: read(Speed, 'speed', lowest(Speed, SPEED_DAIKIN[0].speed)),
    swing: states?.[Swing]?.swing,
    mode: read(TemperatureSetting, 'temperatureSetting', lowest(TemperatureSetting, MODE_DAIKIN[0].mode)),
  };
}

export type AirConditionerState = ReturnType<typeof readAirConditioner>;

/** Devices may send their numbers as texts. */
const isSame = (value: unknown, code: number) => value !== '' && value !== null && Number(value) === code;

export const modeRow = (mode: unknown) => MODE_DAIKIN.find((row) => isSame(mode, row.mode));
export const speedRow = (speed: unknown) => SPEED_DAIKIN.find((row) => isSame(speed, row.speed));
export const swingRow = (swing: unknown) => SWING_DAIKIN.find((row) => isSame(swing, row.swing));
