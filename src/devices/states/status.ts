import type { DeviceCommand, Execution } from '@/store/types';
import { deviceStrings } from '@/strings';
import {
  type DeviceLike,
  type Fields,
  getTraitFields,
  isMissing,
  type StatesLike,
  toNumber,
} from '../deviceLike';
import {
  getFanName,
  getModeName,
  getSwingName,
  irv2GetIconAndNameFan,
  irv2GetIconAndNameSTB,
  irv2GetIconAndNameTV,
} from '../ir/buttons';
import { IRV2_ALL_TYPE } from '../ir/vocabulary';
import { getDeviceKind } from '../kinds';
import { CELSIUS, getLevelStatus, withUnit } from '../kinds/kindHelpers';
import { DEVICE_TRAIT, DEVICE_TYPE } from '../vocabulary';
import { getAirConditionerText } from './airConditionerTexts';

/** Returns the status text for a device's tile; a blank if the type or the states are missing. */
export function getStatusDeviceFromVal(device?: DeviceLike | null, states?: StatesLike): string {
  if (!device?.type || !states) return ' ';
  // If the user chose just "on" in an editor, the status is "On", not a level or a colour. White-tone lights are
  // excluded, because they also have `selectOnOff` if the user chose a level.
  const isPlainOnOff = states.selectOnOff && device.type !== DEVICE_TYPE.LIGHTV2;
  if (isPlainOnOff && getTraitFields(states, DEVICE_TRAIT.OnOff)?.on) return deviceStrings.on;
  return getDeviceKind(device).status(states, device) ?? deviceStrings.unKnow;
}

/** Describes the execution of an IR remote: the name or id of a button, or the setting of an air conditioner. */
export function getStatusDeviceIR(device?: DeviceLike | null): string {
  const execution = device?.execution as (DeviceCommand & { arrIr?: Fields }) | undefined;
  if (device?.type === DEVICE_TYPE.IR)
    return getLearnedCommandStatus(device.irCommands, execution?.params?.irActive);
  const arrIr = execution?.arrIr;
  if (device?.type !== DEVICE_TYPE.IRV2 || !arrIr) return '';
  switch (device.irtype) {
    case IRV2_ALL_TYPE.IR_AC: {
      const swing = getSwingName(arrIr.swing);
      return joinParts({
        [deviceStrings.modeIr]: getAirConditionerText(getModeName(arrIr.mode)),
        [deviceStrings.temp]: withUnit(arrIr.temp, CELSIUS),
        [deviceStrings.irFan]: getAirConditionerText(getFanName(arrIr.fan)),
        [deviceStrings.swing]: swing === 'No' ? deviceStrings.noTitle : getAirConditionerText(swing),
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

function getLearnedCommandStatus(irCommands: unknown, commandId: unknown): string {
  if (!Array.isArray(irCommands) || commandId === undefined) return '';
  const command = irCommands.find((learned) => String(learned?.commandId) === String(commandId));
  const preset = command?.arrIr;
  if (!preset) return withUnit(command?.buttonId, '') ?? '';
  const { temp, mode, fan, swing } = preset;
  return joinParts({ temp, mode, fan, swing });
}

/** Joins parts as in "temp:24-mode:auto", skipping missing values. */
const joinParts = (parts: Fields): string =>
  Object.entries(parts)
    .flatMap(([name, value]) => (isMissing(value) ? [] : `${name}:${value}`))
    .join('-');

/** Describes what a cooker's execution does. Returns undefined for other devices. */
export function getStatusFromExecution(device?: DeviceLike | null): string | undefined {
  if (device?.type !== DEVICE_TYPE.COOKER) return undefined;
  if (!device.execution) return ' ';
  const steps = [device.execution as Execution].flat();
  const getParams = (command: string) => steps.find((step) => step?.command === command)?.params;

  if (toNumber(getParams(DEVICE_TRAIT.OnOff)?.on) === 0) return deviceStrings.off;
  const heat = getParams(DEVICE_TRAIT.Temperature);
  if (heat) return withUnit(heat.temperature, CELSIUS) ?? '--';
  return getLevelStatus(getParams(DEVICE_TRAIT.TemperatureControl)?.temperatureControl) ?? '--';
}
