import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { patchState } from './patchState';

export interface MeteringState {
  Energy: boolean;
  Water: boolean;
  Gas: boolean;
  Locator: boolean;
  data: unknown[];
}

const initial: Readonly<MeteringState> = { Energy: true, Water: true, Gas: true, Locator: true, data: [] };

export const meteringReducer = (state = initial, { type, payload }: AppAction): MeteringState =>
  type === actionTypes.GET_POWER_SUCCESS ? patchState(state, { data: payload }) : state;
