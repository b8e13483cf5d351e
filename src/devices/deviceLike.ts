import type { Trait } from '@/store/types';
import { DEVICE_TRAIT } from './vocabulary';

/**
 * A device, a remote, or an editor's copy of one. The records come from hubs, from the cloud and from data saved years
 * ago, so each field is checked where it is read.
 */
export interface DeviceLike {
  type?: unknown;
  traits?: unknown;
  iconkey?: unknown;
  name?: unknown;
  devid?: unknown;
  remoteid?: unknown;
  mac?: unknown;
  macdev?: unknown;
  machc?: unknown;
  hc_id?: unknown;
  brigde_key?: unknown;
  irtype?: unknown;
  irCommands?: unknown;
  irData?: unknown;
  states?: unknown;
  execution?: unknown;
}

export type Fields = Record<string, unknown>;

/** A device's states by trait. An editor's copy may also contain flags such as `selectOnOff`. */
export type StatesLike = Readonly<Record<string, unknown>> | null;

export const hasTraits = (device: DeviceLike): boolean => Array.isArray(device.traits);

const traitsOf = (device: DeviceLike): Trait[] => (Array.isArray(device.traits) ? device.traits : []);

export const findTrait = (device: DeviceLike, name: string): Trait | undefined =>
  traitsOf(device).find((trait) => trait?.name === name);

export const getMainTrait = (device: DeviceLike): Trait | undefined =>
  traitsOf(device).find((trait) => trait?.is_main);

export const hasColour = (device: DeviceLike): boolean => !!findTrait(device, DEVICE_TRAIT.ColorSpectrum);

/** Returns the fields of a trait from the states. */
export const getTraitFields = (states: StatesLike | undefined, trait: string): Fields | undefined =>
  (states?.[trait] as Fields | null | undefined) ?? undefined;

/** Whether the states contain an `OnOff` that is off. False if they lack `OnOff`. */
export function isSwitchedOff(states: StatesLike | undefined): boolean {
  const state = getTraitFields(states, DEVICE_TRAIT.OnOff);
  return !!state && !state.on;
}

/** Converts a field to a number: "1", 1 and true all give 1, because hubs use any of them. Missing values give NaN. */
export const toNumber = (value: unknown): number => (isMissing(value) ? Number.NaN : Number(value));

/** Whether a field has no value. Objects count as missing, too, because only numbers, texts and flags are valid. */
export const isMissing = (value: unknown): value is undefined | null =>
  value === undefined || value === null || typeof value === 'object';

/** Returns the icon chosen for a device. Hubs send "-1" if none was chosen. */
export function getIconKey(device: DeviceLike): string | undefined {
  const iconkey = String(device.iconkey || '-1');
  return iconkey === '-1' ? undefined : iconkey;
}

/** Whether an execution is a single step that switches the device off. */
export function isSwitchingOff(execution: unknown): boolean {
  const step = execution as { command?: unknown; params?: Fields } | null | undefined;
  return step?.command === DEVICE_TRAIT.OnOff && !step.params?.on;
}
