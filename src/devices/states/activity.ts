import { brandConfig } from '@/platform/environment/brand';
import {
  type DeviceLike,
  type Fields,
  fieldsOf,
  findTrait,
  hasColour,
  hasTraits,
  isSwitchingOff,
  mainTrait,
  type StatesLike,
  toNumber,
} from '../deviceLike';
import { CURTAIN_MAX_LEVEL, DEVICE_TRAIT, DEVICE_TYPE } from '../vocabulary';
import { alarmOf } from './sensors';

/** Whether a device looks switched on: from its states, or in a scene or rule from what it will be told to do. */
export function getActiveStatusDevice(device?: DeviceLike | null, states?: StatesLike): boolean {
  if (!device || !hasTraits(device)) return false;
  const { execution } = device;
  const onOff = fieldsOf(states, DEVICE_TRAIT.OnOff);

  switch (device.type) {
    case DEVICE_TYPE.COOKER:
      return !!(execution ? paramsOfOnOff(execution) : onOff)?.on;
    case DEVICE_TYPE.DAIKIN: {
      if (execution) return !!paramsOfOnOff(execution)?.on;
      const on = toNumber(onOff?.on);
      if (on === 0 || on === 1) return on === 1;
      return toNumber(fieldsOf(states, DEVICE_TRAIT.TemperatureControl)?.temperatureControl) > 16;
    }
    case DEVICE_TYPE.QXYALELOCK:
      return fieldsOf(states, DEVICE_TRAIT.LockUnlock)?.act === 'unlocked';
    case DEVICE_TYPE.LIGHT:
    case DEVICE_TYPE.LIGHTV2:
      if (execution && (device.type === DEVICE_TYPE.LIGHTV2 || hasColour(device))) {
        return !isSwitchingOff(execution);
      }
      break;
    case DEVICE_TYPE.CAMERA:
      return toNumber(fieldsOf(states, DEVICE_TRAIT.CameraEvent)?.eventType) > 0;
    case DEVICE_TYPE.CURTAIN: {
      const max = Math.trunc(toNumber(findTrait(device, DEVICE_TRAIT.Level)?.max)) || CURTAIN_MAX_LEVEL;
      return Math.trunc(toNumber(fieldsOf(states, DEVICE_TRAIT.Level)?.level)) < max;
    }
  }
  const main = mainTrait(device);
  return !!main && getActiveStateByTrait(main.name, fieldsOf(states, main.name));
}

const paramsOfOnOff = (steps: unknown): Fields | undefined =>
  Array.isArray(steps) ? steps.find((step) => step?.command === DEVICE_TRAIT.OnOff)?.params : undefined;

function getActiveStateByTrait(trait: string, state?: Fields | null): boolean {
  if (!state) return false;
  const alarm = alarmOf(trait);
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
      return state.colorSpectrum !== '00:00:00';
    case DEVICE_TRAIT.OpenClose:
      return !state.open;
    case DEVICE_TRAIT.LockUnlock:
      return !state.lock;
    case DEVICE_TRAIT.ShockAlarm:
      return brandConfig.isVesk ? toNumber(state.shockAlarm) > 0 : !!state.shockAlarm;
    case DEVICE_TRAIT.HeatAlarm:
      return true;
    default:
      return false;
  }
}
