import type { States } from '@/store/types';

/** States that lack what a card reads are no states to it: a tap then asks the device for them. */
export const statesWith = (states: States | undefined, ...traits: (string | undefined)[]) =>
  traits.every((trait) => trait !== undefined && states?.[trait]) ? states : undefined;
