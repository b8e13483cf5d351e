import { brandConfig } from '@/platform/environment/brand';
import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import {
  type DeviceLike,
  type Fields,
  fieldsOf,
  hasColour,
  hasTraits,
  isSwitchingOff,
  mainTrait,
} from '../deviceLike';
import { deviceText, type TextKey } from '../deviceTexts';
import { CONDITION_DEVICE, DEVICE_TRAIT, DEVICE_TYPE } from '../vocabulary';
import { alarmOf, isMeasuring, textsOfInput } from './sensors';

/** A state that a user can choose: `execution` names the trait and gives its fields. */
export interface StatusChoice {
  title: string;
  execution: DeviceCommand;
}

const row = (title: string, command: string, params: Fields): StatusChoice => ({
  title,
  execution: { command, params },
});

const onOrOff = (on: TextKey, off: TextKey, trait: string, field: string): StatusChoice[] => [
  row(deviceText(on), trait, { [field]: true }),
  row(deviceText(off), trait, { [field]: false }),
];

/** The states of a device that scenes, rules and schedules let the user choose from. */
export function getArrayStatusDevice(device?: DeviceLike | null): StatusChoice[] {
  const { OnOff, StartStop, OpenClose, CameraEvent, LockUnlock, Act } = DEVICE_TRAIT;
  switch (device?.type) {
    case DEVICE_TYPE.SWITCH:
    case DEVICE_TYPE.LIGHT:
    case DEVICE_TYPE.FAN:
      return onOrOff('statusOn', 'statusOff', OnOff, 'on');
    case DEVICE_TYPE.CURTAIN:
      return [
        row(deviceStrings.stopTitle, StartStop, { start: false }),
        ...onOrOff('statusOpen', 'statusClose', OpenClose, 'open'),
      ];
    case DEVICE_TYPE.CAMERA:
      return [
        row(deviceStrings.lineDetection, CameraEvent, { eventType: 1 }),
        row(deviceStrings.fieldDetection, CameraEvent, { eventType: 2 }),
        row(deviceStrings.sceneChangeDetection, CameraEvent, { eventType: 3 }),
      ];
    case DEVICE_TYPE.QXYALELOCK:
      return [
        row(deviceStrings.statusLock, LockUnlock, { act: 'locked' }),
        row(deviceStrings.statusUnlock, LockUnlock, { act: 'unlocked' }),
      ];
    case DEVICE_TYPE.DOORLOCK:
      return onOrOff('statusLock', 'statusUnlock', LockUnlock, 'lock');
    case DEVICE_TYPE.SENSOR:
    case DEVICE_TYPE.BATTERY:
      return choicesOfSensor(mainTrait(device)?.name);
    case DEVICE_TYPE.INPUT: {
      const { active, quiet } = textsOfInput(device);
      return onOrOff(active, quiet, OnOff, 'on');
    }
    case DEVICE_TYPE.VADRO:
      return GESTURES.map(([act, title]) => row(deviceStrings.vadroStatus[title], Act, { act }));
    default:
      return [];
  }
}

/** Gesture codes 0 to 12 and 21 to 29, each with the place of its name. */
const GESTURES = [
  ...Array.from({ length: 13 }, (_, act) => [act, act]),
  ...Array.from({ length: 9 }, (_, button) => [21 + button, 15 + button]),
];

function choicesOfSensor(trait?: string): StatusChoice[] {
  const alarm = alarmOf(trait);
  if (trait && alarm) return onOrOff(alarm.active, alarm.quiet, trait, alarm.field);
  if (trait === DEVICE_TRAIT.HeatAlarm) {
    return ['Overheat', 'Underheat', 'Normal'].map((heatAlarm) => row(heatAlarm, trait, { heatAlarm }));
  }
  if (trait !== DEVICE_TRAIT.ShockAlarm) return [];
  if (!brandConfig.isVesk) return onOrOff('statusOn', 'statusOff', trait, 'shockAlarm');
  const { off, vibration, tilt, fall } = deviceStrings;
  return [off, vibration, tilt, fall].map((title, shockAlarm) => row(title, trait, { shockAlarm }));
}

/** Whether a rule may ask for more than "equals" of a device. */
export function getEnableCondition(device: DeviceLike): { cond: 0; enableCondition: boolean } {
  return { cond: CONDITION_DEVICE.EQUAL, enableCondition: isComparable(device) };
}

function isComparable(device: DeviceLike): boolean {
  if (isSwitchingOff(device.execution)) return false;
  switch (device.type) {
    case DEVICE_TYPE.LIGHT:
      return !hasColour(device);
    case DEVICE_TYPE.CURTAIN: {
      const command = (device.execution as DeviceCommand | undefined)?.command;
      return command !== DEVICE_TRAIT.OpenClose && command !== DEVICE_TRAIT.StartStop;
    }
    case DEVICE_TYPE.SENSOR:
    case DEVICE_TYPE.BATTERY:
      return isMeasuring(device);
    case DEVICE_TYPE.SWITCH:
    case DEVICE_TYPE.CAMERA:
    case DEVICE_TYPE.DOORLOCK:
    case DEVICE_TYPE.QXYALELOCK:
    case DEVICE_TYPE.DAIKIN:
    case DEVICE_TYPE.VADRO:
      return false;
    default:
      return true;
  }
}

/** The part of a device's states that a rule compares. */
export function getStatesInputForRule(device: DeviceLike): States | undefined {
  const states = device.states as States | undefined;
  const trait = comparedTrait(device);
  if (!states || !trait) return states;
  const state = fieldsOf(states, trait);
  return state ? { [trait]: state } : {};
}

function comparedTrait(device: DeviceLike): string | undefined {
  switch (device.type) {
    case DEVICE_TYPE.CURTAIN:
      return DEVICE_TRAIT.Level;
    case DEVICE_TYPE.LIGHT:
      if (!hasTraits(device)) return undefined;
      return hasColour(device) ? DEVICE_TRAIT.ColorSpectrum : DEVICE_TRAIT.Brightness;
    case DEVICE_TYPE.FAN:
      return DEVICE_TRAIT.Speed;
    default:
      return undefined;
  }
}
