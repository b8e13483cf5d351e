import type { States } from '@/store/types';

/** Returns the states, or undefined if one of the traits is missing. A tap on a card without states requests them. */
export const getCompleteStates = (states: States | undefined, ...traits: (string | undefined)[]) =>
  traits.every((trait) => trait !== undefined && states?.[trait]) ? states : undefined;
