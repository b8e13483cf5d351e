import { brandConfig } from '@/platform/environment/brand';
import type { DeviceCommand } from '@/store/types';
import { deviceStrings } from '@/strings';
import { colorName } from '../colours/colorName';
import { getColorFromLevel } from '../colours/spectrum';
import {
  type DeviceLike,
  type Fields,
  fieldsOf,
  findTrait,
  hasColour,
  isMissing,
  mainTrait,
  type StatesLike,
  toNumber,
} from '../deviceLike';
import { deviceText, type TextKey } from '../deviceTexts';
import {
  getFanName,
  getModeName,
  getSwingName,
  irv2GetIconAndNameFan,
  irv2GetIconAndNameSTB,
  irv2GetIconAndNameTV,
} from '../ir/buttons';
import { IRV2_ALL_TYPE } from '../ir/vocabulary';
import { CURTAIN_MAX_LEVEL, DEVICE_TRAIT, DEVICE_TYPE } from '../vocabulary';
import { alarmOf, CELSIUS, measurementOf, textsOfInput } from './sensors';

/** The few words that a tile says of its device's state; a blank when there is nothing to tell from. */
export function getStatusDeviceFromVal(device?: DeviceLike | null, states?: StatesLike): string {
  if (!device?.type || !states) return ' ';
  return statusOf(device, states) ?? deviceStrings.unKnow;
}

/** Nothing when the states lack what the device's kind needs. */
function statusOf(device: DeviceLike, states: NonNullable<StatesLike>): string | undefined {
  const read = (trait: string, field: string) => fieldsOf(states, trait)?.[field];

  switch (device.type) {
    case DEVICE_TYPE.SWITCH:
      return eitherOf(read(DEVICE_TRAIT.OnOff, 'on'), 'statusOn', 'statusOff');
    case DEVICE_TYPE.CAMERA:
      return String(read(DEVICE_TRAIT.CameraEvent, 'eventType') ?? ' ');
    case DEVICE_TYPE.LIGHT:
    case DEVICE_TYPE.LIGHTV2:
      return hasColour(device)
        ? colourStatus(read(DEVICE_TRAIT.ColorSpectrum, 'colorSpectrum'))
        : dimmerStatus(device, states, read(DEVICE_TRAIT.Brightness, 'brightness'));
    case DEVICE_TYPE.FAN:
      if (isSwitchedOff(states)) return deviceStrings.statusOff;
      return levelStatus(read(DEVICE_TRAIT.Speed, 'speed'));
    case DEVICE_TYPE.CURTAIN:
      return curtainStatus(read(DEVICE_TRAIT.Level, 'level'));
    case DEVICE_TYPE.QXYALELOCK: {
      const act = read(DEVICE_TRAIT.LockUnlock, 'act');
      return eitherOf(act && act === 'locked', 'isLocked', 'isUnlocked');
    }
    case DEVICE_TYPE.DOORLOCK:
      return eitherOf(read(DEVICE_TRAIT.LockUnlock, 'lock'), 'isLocked', 'isUnlocked');
    case DEVICE_TYPE.COOKER: {
      if (toNumber(read(DEVICE_TRAIT.OnOff, 'on')) === 0) return deviceStrings.off;
      const heat = fieldsOf(states, DEVICE_TRAIT.Temperature);
      return heat ? withUnit(heat.temperature, CELSIUS) : '--';
    }
    case DEVICE_TYPE.DAIKIN: {
      const on = read(DEVICE_TRAIT.OnOff, 'on');
      if (!on) return eitherOf(on, 'statusOn', 'statusOff');
      return airConditionerStatus(device, read(DEVICE_TRAIT.TemperatureControl, 'temperatureControl'));
    }
    case DEVICE_TYPE.INPUT: {
      const { active, quiet } = textsOfInput(device);
      return eitherOf(read(DEVICE_TRAIT.OnOff, 'on'), active, quiet);
    }
    case DEVICE_TYPE.SENSOR:
    case DEVICE_TYPE.BATTERY: {
      const trait = mainTrait(device)?.name;
      return trait ? sensorStatus(trait, fieldsOf(states, trait)) : undefined;
    }
    default:
      return '';
  }
}

const eitherOf = (value: unknown, whenSet: TextKey, whenNot: TextKey) =>
  isMissing(value) ? undefined : deviceText(value ? whenSet : whenNot);

const withUnit = (value: unknown, unit: string) => (isMissing(value) ? undefined : `${value}${unit}`);

const levelStatus = (level: unknown) =>
  isMissing(level) ? undefined : `${deviceStrings.levelTitle} ${level}`;

/** For devices whose states may lack on and off. */
function isSwitchedOff(states: StatesLike): boolean {
  const state = fieldsOf(states, DEVICE_TRAIT.OnOff);
  return !!state && !state.on;
}

/** Black is how a colour light is off. */
function colourStatus(colour: unknown): string | undefined {
  if (isMissing(colour)) return undefined;
  const color = getColorFromLevel(String(colour));
  return color === '#000000' ? deviceStrings.statusOff : colorName(color);
}

function dimmerStatus(device: DeviceLike, states: StatesLike, value: unknown): string | undefined {
  const brightness = toNumber(value);
  if (isSwitchedOff(states) || brightness < 0) return deviceStrings.statusOff;
  const range = findTrait(device, DEVICE_TRAIT.Brightness);
  if (!range || isMissing(value)) return withUnit(value, '');
  // A range that starts above 0 would give more than the whole.
  const percent = Math.min(100, Math.round((100 * brightness) / ((range.max ?? 99) - (range.min ?? 0))));
  return percent > 0 ? `${percent}%` : deviceStrings.statusOff;
}

function curtainStatus(value: unknown): string | undefined {
  const level = toNumber(value);
  if (level === 0) return deviceStrings.statusOpen;
  if (level === CURTAIN_MAX_LEVEL || level === 100) return deviceStrings.statusClose;
  return withUnit(value, '');
}

function airConditionerStatus(device: DeviceLike, value: unknown): string {
  const range = findTrait(device, DEVICE_TRAIT.TemperatureControl);
  const degrees = toNumber(value);
  const isInRange = !range || (degrees >= toNumber(range.min) && degrees <= toNumber(range.max));
  return value && isInRange ? `${value}${CELSIUS}` : '';
}

const SHOCKS: readonly TextKey[] = ['normal', 'vibration', 'tilt', 'fall'];

function sensorStatus(trait: string, state?: Fields): string | undefined {
  if (!state) return undefined;
  const measurement = measurementOf(trait);
  if (measurement) return `${state[measurement.field] || 0}${measurement.unit}`;
  const alarm = alarmOf(trait);
  if (alarm) return eitherOf(state[alarm.field], alarm.active, alarm.quiet);
  if (trait === DEVICE_TRAIT.HeatAlarm) return withUnit(state.heatAlarm, '');
  if (trait !== DEVICE_TRAIT.ShockAlarm || isMissing(state.shockAlarm)) return undefined;
  if (!brandConfig.isVesk) return eitherOf(state.shockAlarm, 'hasVibration', 'normal');
  const shock = SHOCKS[toNumber(state.shockAlarm)];
  return shock ? deviceText(shock) : ' ';
}

/** What a remote's step sends: its button, or the setting of an air conditioner. */
export function getStatusDeviceIR(device?: DeviceLike | null): string {
  const execution = device?.execution as (DeviceCommand & { arrIr?: Fields }) | undefined;
  if (device?.type === DEVICE_TYPE.IR) return learnedStatus(device.irCommands, execution?.params?.irActive);
  const arrIr = execution?.arrIr;
  if (device?.type !== DEVICE_TYPE.IRV2 || !arrIr) return '';
  switch (device.irtype) {
    case IRV2_ALL_TYPE.IR_AC: {
      return inParts({
        Mode: getModeName(arrIr.mode),
        Temp: withUnit(arrIr.temp, CELSIUS),
        Fan: getFanName(arrIr.fan),
        Swing: getSwingName(arrIr.swing),
      });
    }
    case IRV2_ALL_TYPE.IR_FAN:
      return irv2GetIconAndNameFan(arrIr.buttonid).displayName;
    case IRV2_ALL_TYPE.IR_TV:
      return irv2GetIconAndNameTV(arrIr.buttonid).displayName;
    case IRV2_ALL_TYPE.IR_STB:
      return irv2GetIconAndNameSTB(arrIr.buttonid).displayName;
    default:
      return '';
  }
}

function learnedStatus(irCommands: unknown, commandId: unknown): string {
  if (!Array.isArray(irCommands) || commandId === undefined) return '';
  const command = irCommands.find((learned) => String(learned?.commandId) === String(commandId));
  const preset = command?.arrIr;
  if (!preset) return withUnit(command?.buttonId, '') ?? '';
  const { temp, mode, fan, swing } = preset;
  return inParts({ temp, mode, fan, swing });
}

/** For example "temp:24-mode:auto", without what is missing. */
const inParts = (parts: Fields): string =>
  Object.entries(parts)
    .flatMap(([name, value]) => (isMissing(value) ? [] : `${name}:${value}`))
    .join('-');

/** What a cooker's execution does; nothing for other devices. */
export function getStatusFromExecution(device?: DeviceLike | null): string | undefined {
  if (device?.type !== DEVICE_TYPE.COOKER) return undefined;
  const steps = device.execution;
  if (!Array.isArray(steps)) return ' ';
  const paramsOf = (command: string) => steps.find((step) => step?.command === command)?.params;

  if (toNumber(paramsOf(DEVICE_TRAIT.OnOff)?.on) === 0) return deviceStrings.off;
  const heat = paramsOf(DEVICE_TRAIT.Temperature);
  if (heat) return withUnit(heat.temperature, CELSIUS) ?? '--';
  return levelStatus(paramsOf(DEVICE_TRAIT.TemperatureControl)?.temperatureControl) ?? '--';
}
