import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';

/** Holds the lists of the IR code library. The screens read those from the cloud, so it stays as it starts. */
export interface Irv2State {
  types: { loading: boolean; data: unknown[] };
  manufacture: { loading: boolean; device_type?: string; data: unknown[] };
  irData: { loading: boolean; device_type?: string; manufacture?: string; model?: string; data?: unknown };
}

const initial: Readonly<Irv2State> = {
  types: { loading: false, data: [] },
  manufacture: { loading: false, data: [] },
  irData: { loading: false },
};

export const irv2Reducer = (state = initial, { type }: AppAction): Irv2State =>
  type === actionTypes.LOGOUT || type === actionTypes.SELECT_HOME ? initial : state;
