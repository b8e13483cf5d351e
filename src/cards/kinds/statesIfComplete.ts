import type { States } from '@/store/types';

/** Returns the states if they have all these traits. Otherwise the card has no state, and a tap requests it. */
export const statesIfComplete = (states: States | undefined, ...traits: (string | undefined)[]) =>
  traits.every((trait) => trait !== undefined && states?.[trait]) ? states : undefined;
