import type { States } from '@/store/types';
import { type DeviceLike, hasTraits, mainTrait } from '../deviceLike';
import { deviceText, type TextKey } from '../deviceTexts';
import { DEVICE_TRAIT, DEVICE_TYPE } from '../vocabulary';
import { alarmOf } from './sensors';

interface Trigger {
  states: States;
  /** Ends the sentence that tells the home's members. */
  words?: TextKey;
}

/** The states of an armed device that raise the alarm. */
export const getStateSecurityDeviceSensor = (device: DeviceLike): States => triggerOf(device).states;

/** What happened to the device, in the words of the alarm's notification; a blank when there are none. */
export function getContentDeviceSecuritySensor(device: DeviceLike): string {
  const { words } = triggerOf(device);
  return words ? deviceText(words) : ' ';
}

function triggerOf(device: DeviceLike): Trigger {
  const { OnOff, LockUnlock, OpenClose, ShockAlarm } = DEVICE_TRAIT;
  const turnedOn = { [OnOff]: { on: true } };
  if (!device?.type || !hasTraits(device)) return { states: turnedOn };
  switch (device.type) {
    case DEVICE_TYPE.DOORLOCK:
      return { states: { [LockUnlock]: { lock: false } }, words: 'hadUnlock' };
    case DEVICE_TYPE.QXYALELOCK:
      return { states: { [LockUnlock]: { act: 'unlocked' } }, words: 'hadUnlock' };
    case DEVICE_TYPE.CURTAIN:
      return { states: { [OpenClose]: { open: true } }, words: 'hadOpen' };
    case DEVICE_TYPE.SENSOR: {
      const trait = mainTrait(device)?.name;
      if (!trait) return { states: { [OnOff]: { on: false } } };
      const alarm = alarmOf(trait);
      if (alarm) return { states: { [trait]: { [alarm.field]: true } }, words: alarm.active };
      return { states: trait === ShockAlarm ? { [ShockAlarm]: { shockAlarm: 0 } } : turnedOn };
    }
    default:
      return { states: turnedOn, words: 'hadTurnOn' };
  }
}
