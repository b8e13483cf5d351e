import { type JoinStatus, STATUS_DEVICES_JOIN, STATUS_DEVICES_LEFT } from '../actions/statusActions';
import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';

export interface SettingsState {
  /** The time window in which a hub lets devices join or leave. */
  openNetWork: {
    type?: typeof STATUS_DEVICES_JOIN | typeof STATUS_DEVICES_LEFT;
    /** How long devices can join or leave, in milliseconds from the hub's report. 0 if they can't. */
    duration: number;
    machc?: string;
    bridgeKey?: string;
  };
}

const initial: Readonly<SettingsState> = {
  openNetWork: { type: STATUS_DEVICES_JOIN, duration: 0, machc: undefined, bridgeKey: undefined },
};

export const settingsReducer = (state = initial, { type, payload }: AppAction): SettingsState => {
  switch (type) {
    case actionTypes.LOGOUT:
    case actionTypes.SELECT_HOME:
      return initial;
    case STATUS_DEVICES_JOIN:
    case STATUS_DEVICES_LEFT: {
      const report: JoinStatus | undefined = payload?.[0];
      // A hub reports a duration of 0 when its time window closes. The time window of another hub stays open.
      if (!report || (report.duration === 0 && report.machc !== state.openNetWork.machc)) return state;
      const { duration = 0, machc, bridgeKey } = report;
      return { ...state, openNetWork: { type, duration, machc, bridgeKey } };
    }
    case actionTypes.CLEAR_DATA_JOIN_DEVICES:
      return { ...state, openNetWork: { duration: 0 } };
    default:
      return state;
  }
};
