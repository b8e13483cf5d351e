import type { Trait } from '@/store/types';
import { DEVICE_TRAIT } from './vocabulary';

/**
 * A device, a remote or an editor's copy of one. The records come from peers and from what users saved years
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

/** A `states` map, or an editor's copy that carries flags beside the traits. */
export type StatesLike = Readonly<Record<string, unknown>> | null;

export const hasTraits = (device: DeviceLike): boolean => Array.isArray(device.traits);

const traitsOf = (device: DeviceLike): Trait[] => (Array.isArray(device.traits) ? device.traits : []);

export const findTrait = (device: DeviceLike, name: string): Trait | undefined =>
  traitsOf(device).find((trait) => trait?.name === name);

export const mainTrait = (device: DeviceLike): Trait | undefined =>
  traitsOf(device).find((trait) => trait?.is_main);

export const hasColour = (device: DeviceLike): boolean => !!findTrait(device, DEVICE_TRAIT.ColorSpectrum);

/** The fields that the states hold for a trait. */
export const fieldsOf = (states: StatesLike | undefined, trait: string): Fields | undefined =>
  (states?.[trait] as Fields | null | undefined) ?? undefined;

/** For devices whose states may lack on and off. */
export function isSwitchedOff(states: StatesLike | undefined): boolean {
  const state = fieldsOf(states, DEVICE_TRAIT.OnOff);
  return !!state && !state.on;
}

/** Peers send numbers as texts and flags as numbers; what is missing is no number. */
export const toNumber = (value: unknown): number => (isMissing(value) ? Number.NaN : Number(value));

/** No peer means a record where a number, a text or a flag belongs. */
export const isMissing = (value: unknown): value is undefined | null =>
  value === undefined || value === null || typeof value === 'object';

/** "-1" is how the hub says that no picture was chosen. */
export function iconKeyOf(device: DeviceLike): string | undefined {
  const iconkey = String(device.iconkey || '-1');
  return iconkey === '-1' ? undefined : iconkey;
}

/** Whether an execution is the one step that switches off. */
export function isSwitchingOff(execution: unknown): boolean {
  const step = execution as { command?: unknown; params?: Fields } | null | undefined;
  return step?.command === DEVICE_TRAIT.OnOff && !step.params?.on;
}
