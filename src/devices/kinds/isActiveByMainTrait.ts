import { brandConfig } from '@/platform/environment/brand';
import { isBlack } from '../colours/spectrum';
import {
  type DeviceLike,
  type Fields,
  getMainTrait,
  getTraitFields,
  isSwitchedOff,
  type StatesLike,
  toNumber,
} from '../deviceLike';
import { DEVICE_TRAIT } from '../vocabulary';
import { findAlarm } from './alarms';

/**
 * Whether the state of the main trait counts as active. For traits without a case in `getActiveStateByTrait`, `OnOff`
 * decides.
 */
export function isActiveByMainTrait(states: StatesLike | undefined, device: DeviceLike): boolean {
  const main = getMainTrait(device);
  const state = main && getTraitFields(states, main.name);
  if (!state) return false;
  return getActiveStateByTrait(main.name, state) ?? !!getTraitFields(states, DEVICE_TRAIT.OnOff)?.on;
}

/**
 * Like `isActiveByMainTrait`, but "off" takes precedence, because some devices still report a level or colour while
 * they are off. "On" is enough if the main trait is missing, because some devices report "on" before their level.
 */
export function isActiveUnlessOff(states: StatesLike | undefined, device: DeviceLike): boolean {
  const main = getMainTrait(device);
  if (isSwitchedOff(states)) return false;
  return main && getTraitFields(states, main.name)
    ? isActiveByMainTrait(states, device)
    : !!getTraitFields(states, DEVICE_TRAIT.OnOff)?.on;
}

function getActiveStateByTrait(trait: string, state: Fields): boolean | undefined {
  const alarm = findAlarm(trait);
  if (alarm) return !!state[alarm.field];
  switch (trait) {
    case DEVICE_TRAIT.OnOff:
      return !!state.on;
    case DEVICE_TRAIT.StartStop:
      return !!state.start;
    case DEVICE_TRAIT.Brightness:
      return toNumber(state.brightness) > 0;
    case DEVICE_TRAIT.Speed:
      return toNumber(state.speed) > 0;
    case DEVICE_TRAIT.Level:
      return toNumber(state.level) > 0;
    case DEVICE_TRAIT.Act:
      return toNumber(state.act) > 0;
    case DEVICE_TRAIT.ColorSpectrum:
      return !isBlack(state.colorSpectrum);
    case DEVICE_TRAIT.OpenClose:
      return !state.open;
    case DEVICE_TRAIT.LockUnlock:
      return !state.lock;
    case DEVICE_TRAIT.ShockAlarm:
      return brandConfig.isVesk ? toNumber(state.shockAlarm) > 0 : !!state.shockAlarm;
    case DEVICE_TRAIT.HeatAlarm:
      return true;
    case DEVICE_TRAIT.Battery:
    case DEVICE_TRAIT.Luminance:
    case DEVICE_TRAIT.Humidity:
    case DEVICE_TRAIT.Temperature:
    case DEVICE_TRAIT.Power:
    case DEVICE_TRAIT.Voltage:
    case DEVICE_TRAIT.Ampe:
      return false;
    default:
      return undefined;
  }
}
