import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { patchState } from './patchState';

/** The in-app debug log. */
export interface ShowLogState {
  /** Whether lines are recorded. */
  debugMode: boolean;
  /** Oldest first. */
  logData: string[];
  logMode: 'system' | 'connection' | 'device';
  /** Number of sign-outs so far. Responses to requests from before the last sign-out aren't logged. */
  session: number;
}

const MAX_LINES = 120;
const initial: Readonly<ShowLogState> = { debugMode: true, logData: [], logMode: 'system', session: 0 };

export const showLogReducer = (state = initial, { type, payload }: AppAction): ShowLogState => {
  switch (type) {
    case actionTypes.CHANGE_MODE_LOG:
      return payload
        ? patchState(state, { debugMode: true })
        : { ...initial, session: state.session, debugMode: false };
    case actionTypes.CHANGE_LOG_STATUS:
      return state.logMode === 'system' ? withLine(state, payload) : state;
    case actionTypes.CHANGE_LOG_CONNECT_STATUS:
      return state.logMode === 'connection' ? withLine(state, payload) : state;
    case actionTypes.LOGOUT:
      return { ...state, logData: [], session: state.session + 1 };
    case actionTypes.CLEAR_ALL_LOG:
      return { ...state, logData: [] };
    case actionTypes.CHANGE_TYPE_MODE_LOG: {
      const { modeLog, data } = payload;
      return patchState(state, { logMode: modeLog, logData: data ? [data] : state.logData });
    }
    default:
      return state;
  }
};

const withLine = (state: ShowLogState, text: string): ShowLogState => ({
  ...state,
  logData: [...state.logData, `${formatTimeOfDay(new Date())} ${text}`].slice(-MAX_LINES),
});

const formatTimeOfDay = (time: Date): string => {
  const [minutes, seconds] = [time.getMinutes(), time.getSeconds()].map((part) =>
    String(part).padStart(2, '0'),
  );
  return `${time.getHours()}:${minutes}:${seconds}`;
};
