import { DEVICE_TRAIT, MODE_DAIKIN, SPEED_DAIKIN, SWING_DAIKIN } from '@/devices';
import type { States } from '@/store/types';
import { isTablet, tabbarHeightContain } from '@/ui/layout';
import { windowSize } from '@/ui/screenSize';

const { TemperatureControl, Temperature, OnOff, Speed, Swing, TemperatureSetting } = DEVICE_TRAIT;

/** Width of the climate panels. */
export const CLIMATE_WIDTH =
  (isTablet ? (windowSize.width - tabbarHeightContain) / 2 : windowSize.width) - 32;

/** Reads an air conditioner's settings from its states. Settings that it hasn't reported are undefined. */
export const readAirConditioner = (states?: States) => ({
  temp: states?.[TemperatureControl]?.temperatureControl,
  roomTemp: states?.[Temperature]?.temperature,
  stateOn: !!states?.[OnOff]?.on,
  speed: states?.[Speed]?.speed,
  swing: states?.[Swing]?.swing,
  mode: states?.[TemperatureSetting]?.temperatureSetting,
});

export type AirConditionerState = ReturnType<typeof readAirConditioner>;

/** Whether a reported value equals a code. Devices may send numbers as strings. */
const isSame = (value: unknown, code: number) => value !== '' && value !== null && Number(value) === code;

export const findAcMode = (mode: unknown) => MODE_DAIKIN.find((row) => isSame(mode, row.mode));
export const findAcFanSpeed = (speed: unknown) => SPEED_DAIKIN.find((row) => isSame(speed, row.speed));
export const findAcSwing = (swing: unknown) => SWING_DAIKIN.find((row) => isSame(swing, row.swing));
