import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';

/** The progress of the over-the-air update. */
export interface CodepushState {
  /** The status from the update service; -1 before its first report. */
  status: number;
  /** In whole percent. */
  progress: number;
}

const initial: Readonly<CodepushState> = { status: -1, progress: 0 };

export const codepushReducer = (state = initial, { type, payload }: AppAction): CodepushState => {
  switch (type) {
    case actionTypes.CHANGE_STATE:
      return payload;
    case actionTypes.LOGOUT:
      return initial;
    default:
      return state;
  }
};
