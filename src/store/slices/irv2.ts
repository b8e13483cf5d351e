import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';

/** Lists of the IR code library. Always empty, because the screens load these lists from the cloud themselves. */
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
