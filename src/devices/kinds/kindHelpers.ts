import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { type DeviceLike, type Fields, getTraitFields, isMissing, type StatesLike } from '../deviceLike';
import { getDeviceText, type TextKey } from '../deviceTexts';
import { DEVICE_TRAIT, REAL_TYPE_DEVICE } from '../vocabulary';
import type { StatusChoice, ToExecution, ToStates } from './kind';

const { OnOff } = DEVICE_TRAIT;

export const createStep = (command: string, params: Fields): DeviceCommand => ({ command, params });
export const createOffStates = () => ({ [OnOff]: { on: false } });
export const createSwitchStep = (on: boolean) => createStep(OnOff, { on });
export const switchedOnTrigger = { states: { [OnOff]: { on: true } }, text: 'hadTurnOn' } as const;

/** Test button for a switch. Its label is the switch's present state, and a press changes that state. */
export const toggleTestButton = (isActive: boolean) =>
  ({ label: isActive ? 'on' : 'off', execution: createSwitchStep(!isActive) }) as const;

export const noRealType = () => REAL_TYPE_DEVICE.Unknow;

export const createStatusChoice = (title: string, command: string, params: Fields): StatusChoice => ({
  title,
  execution: createStep(command, params),
});

export const createBooleanChoices = (
  on: TextKey,
  off: TextKey,
  trait: string,
  field: string,
): StatusChoice[] => [
  createStatusChoice(getDeviceText(on), trait, { [field]: true }),
  createStatusChoice(getDeviceText(off), trait, { [field]: false }),
];

export const onOffChoices = () => createBooleanChoices('statusOn', 'statusOff', OnOff, 'on');

export const getBooleanText = (value: unknown, trueText: TextKey, falseText: TextKey) =>
  isMissing(value) ? undefined : getDeviceText(value ? trueText : falseText);

export const switchStatus = (states: StatesLike) =>
  getBooleanText(getTraitFields(states, OnOff)?.on, 'statusOn', 'statusOff');

/** Temperatures in this app are written with the ring "˚" (U+02DA), not with the degree sign. */
export const CELSIUS = '˚C';

export const withUnit = (value: unknown, unit: string) => (isMissing(value) ? undefined : `${value}${unit}`);

export const getLevelStatus = (level: unknown) =>
  isMissing(level) ? undefined : `${deviceStrings.levelTitle} ${level}`;

interface LevelBehaviour {
  initialStates: () => States;
  toExecution: ToExecution;
  toStates: ToStates;
}

/**
 * Returns functions for devices that have a switch and one level, such as dimmers and fans. Level 0 means off. If a
 * stored command only switches the device on, without a level, editors show the highest level.
 */
export const createLevelBehaviour = (
  trait: string,
  field: string,
  getHighestLevel: (device: DeviceLike) => number,
): LevelBehaviour => ({
  initialStates: () => ({ [OnOff]: { on: false }, [trait]: { [field]: 0 } }),
  toExecution: (_states, edited) => {
    const onOff = getTraitFields(edited, OnOff);
    const level = getTraitFields(edited, trait);
    // A level without a switch state counts as on, as it does on tiles. Some hubs report only the level.
    const isOn = !!(onOff ? onOff.on : level);
    return isOn && level ? createStep(trait, { [field]: level[field] }) : createSwitchStep(isOn);
  },
  toStates: ({ command, params }, _execution, device) => {
    if (command !== OnOff) return { [OnOff]: { on: true }, [trait]: params };
    if (!params?.on) return { [OnOff]: { on: false }, [trait]: { [field]: 0 } };
    const states: States = { [OnOff]: { on: true }, [trait]: { [field]: getHighestLevel(device) } };
    return Object.assign(states, { selectOnOff: true });
  },
});
