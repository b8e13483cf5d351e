import { type DeviceLike, findTrait, getMainTrait, toNumber } from './deviceLike';
import {
  CURTAIN_MAX_LEVEL,
  DEVICE_TRAIT,
  DEVICE_TYPE,
  MODE_DAIKIN,
  SPEED_DAIKIN,
  TEMP_DAIKIN,
} from './vocabulary';

interface Range {
  min?: number;
  max?: number;
}

const TYPES_WITH_LEVEL: readonly unknown[] = [
  DEVICE_TYPE.BATTERY,
  DEVICE_TYPE.CURTAIN,
  DEVICE_TYPE.FAN,
  DEVICE_TYPE.LIGHT,
  DEVICE_TYPE.LIGHTV2,
  DEVICE_TYPE.SPEAKER,
];

export const isLevelDevice = (device?: DeviceLike | null): boolean => TYPES_WITH_LEVEL.includes(device?.type);

function getTraitRange(device: DeviceLike | null | undefined, traitName: string, fallback: Range): Range {
  const trait = device ? findTrait(device, traitName) : undefined;
  return trait ? { min: trait.min, max: trait.max } : fallback;
}

const getMaxMinFanSpeedIrDaikin = (device?: DeviceLike | null): Range =>
  getTraitRange(device, DEVICE_TRAIT.Speed, { min: SPEED_DAIKIN[0].speed, max: SPEED_DAIKIN[4].speed });

/** Returns the fan speeds that an air conditioner offers. */
export function getSpeedsIrDaikin(device?: DeviceLike | null) {
  const { min, max } = getMaxMinFanSpeedIrDaikin(device);
  return SPEED_DAIKIN.filter(({ speed }) => speed >= toNumber(min) && speed <= toNumber(max));
}

export const getMaxMinModeIrDaikin = (device?: DeviceLike | null): Range =>
  getTraitRange(device, DEVICE_TRAIT.TemperatureSetting, {
    min: MODE_DAIKIN[0].mode,
    max: MODE_DAIKIN[4].mode,
  });

export const getMaxMinTempIrDaikin = (device?: DeviceLike | null): Range =>
  getTraitRange(device, DEVICE_TRAIT.TemperatureControl, TEMP_DAIKIN);

/** Returns the range of a curtain's level, from open to closed. */
export const getCurtainRange = (device?: DeviceLike | null): Range =>
  getTraitRange(device, DEVICE_TRAIT.Level, { min: 0, max: 100 });

/**
 * Returns the level from which a curtain counts as closed. This is at most `CURTAIN_MAX_LEVEL` (99), even if the range
 * ends at 100, because scenes and rules set no higher level.
 */
export const getCurtainClosedLevel = (device?: DeviceLike | null): number =>
  Math.min(Math.trunc(toNumber(getCurtainRange(device).max)) || CURTAIN_MAX_LEVEL, CURTAIN_MAX_LEVEL);

/** Returns the range of a cooker's heat level. */
export function getCookerRange(device?: DeviceLike | null) {
  const { min = 1, max = 9 } = getTraitRange(device, DEVICE_TRAIT.TemperatureControl, {});
  return { min: Number(min), max: Number(max) };
}

/** Returns the range of a lamp's brightness: 0 to 100 unless its main trait has other limits. */
export function getBrightnessRange(device?: DeviceLike | null): { minLevel: number; maxLevel: number } {
  const trait = device ? getMainTrait(device) : undefined;
  const { min = 0, max = 100 } = trait?.name === DEVICE_TRAIT.Brightness ? trait : {};
  return { minLevel: Number(min), maxLevel: Number(max) };
}
