import type { DeviceCommand, States } from '@/store/types';
import { deviceStrings } from '@/strings';
import { type DeviceLike, type Fields, getTraitFields, isMissing, type StatesLike } from '../deviceLike';
import { deviceText, type TextKey } from '../deviceTexts';
import { DEVICE_TRAIT, REAL_TYPE_DEVICE } from '../vocabulary';
import type { StatusChoice, ToExecution, ToStates } from './kind';

// Functions that several kinds of devices share.

const { OnOff } = DEVICE_TRAIT;

export const step = (command: string, params: Fields): DeviceCommand => ({ command, params });
export const off = () => ({ [OnOff]: { on: false } });
export const switchStep = (on: boolean) => step(OnOff, { on });
export const switchedOnTrigger = { states: { [OnOff]: { on: true } }, words: 'hadTurnOn' } as const;

/** The button is labelled with the present state, and a press changes it. */
export const toggleTest = (isActive: boolean) =>
  ({ label: isActive ? 'on' : 'off', execution: switchStep(!isActive) }) as const;

export const noRealType = () => REAL_TYPE_DEVICE.Unknow;

export const createStatusChoice = (title: string, command: string, params: Fields): StatusChoice => ({
  title,
  execution: step(command, params),
});

export const booleanChoices = (on: TextKey, off: TextKey, trait: string, field: string): StatusChoice[] => [
  createStatusChoice(deviceText(on), trait, { [field]: true }),
  createStatusChoice(deviceText(off), trait, { [field]: false }),
];

export const onOffChoices = () => booleanChoices('statusOn', 'statusOff', OnOff, 'on');

export const booleanText = (value: unknown, whenSet: TextKey, whenNot: TextKey) =>
  isMissing(value) ? undefined : deviceText(value ? whenSet : whenNot);

export const switchStatus = (states: StatesLike) =>
  booleanText(getTraitFields(states, OnOff)?.on, 'statusOn', 'statusOff');

/** Temperatures in this app are written with the ring "˚" (U+02DA), not with the degree sign. */
export const CELSIUS = '˚C';

export const withUnit = (value: unknown, unit: string) => (isMissing(value) ? undefined : `${value}${unit}`);

export const levelStatus = (level: unknown) =>
  isMissing(level) ? undefined : `${deviceStrings.levelTitle} ${level}`;

interface LevelAnswers {
  initialStates: () => States;
  toExecution: ToExecution;
  toStates: ToStates;
}

/**
 * Returns the functions for devices with a switch and one level, which is 0 while they are off. Hubs and other phones
 * may store "on" without a level. Editors have to show that as on, too.
 */
export const createLevelBehaviour = (
  trait: string,
  field: string,
  highest: (device: DeviceLike) => number,
): LevelAnswers => ({
  initialStates: () => ({ [OnOff]: { on: false }, [trait]: { [field]: 0 } }),
  toExecution: (_states, edited) => {
    const onOff = getTraitFields(edited, OnOff);
    const level = getTraitFields(edited, trait);
    // Hubs may report only a level. Tiles show that as on, so it is stored as on.
    const isOn = !!(onOff ? onOff.on : level);
    return isOn && level ? step(trait, { [field]: level[field] }) : switchStep(isOn);
  },
  toStates: ({ command, params }, _execution, device) => {
    if (command !== OnOff) return { [OnOff]: { on: true }, [trait]: params };
    if (!params?.on) return { [OnOff]: { on: false }, [trait]: { [field]: 0 } };
    const states: States = { [OnOff]: { on: true }, [trait]: { [field]: highest(device) } };
    return Object.assign(states, { selectOnOff: true });
  },
});
