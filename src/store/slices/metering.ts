import { actionTypes } from '../actionTypes';
import type { ActionRecord } from '../types';
import { patch } from './patch';

export interface MeteringState {
  Energy: boolean;
  Water: boolean;
  Gas: boolean;
  Locator: boolean;
  data: unknown[];
}

const initial: MeteringState = { Energy: true, Water: true, Gas: true, Locator: true, data: [] };

export const meteringReducer = (state = initial, { type, payload }: ActionRecord): MeteringState =>
  type === actionTypes.GET_POWER_SUCCESS ? patch(state, { data: payload }) : state;
