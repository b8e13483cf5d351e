import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { patchState } from './patchState';

export interface AppStateState {
  /** Empty until the platform has reported one of the other values. */
  currentState: '' | 'APP_STATE_FOREGROUND' | 'APP_STATE_BACKGROUND' | 'APP_STATE_INACTIVE';
}

const initial: Readonly<AppStateState> = { currentState: '' };

export const appStateReducer = (state = initial, { type, payload }: AppAction): AppStateState =>
  type === actionTypes.APP_STATE_CHANGE ? patchState(state, { currentState: payload }) : state;
