import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import type { Id } from '../types';
import { patchState } from './patchState';

export interface OtaState {
  /** The newest firmware for the current home's hubs. */
  dataFW?: { id: Id; name?: string; description?: string };
}

const initial: Readonly<OtaState> = { dataFW: undefined };

export const otaReducer = (state = initial, { type, payload }: AppAction): OtaState =>
  type === actionTypes.GET_LAST_FW_HC_SUCCESS ? patchState(state, { dataFW: payload }) : state;
