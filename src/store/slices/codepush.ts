import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';

/** How far the update of the app's own code is. */
export interface CodepushState {
  /** As the update service reports it; -1 before its first report. */
  status: number;
  /** Whole percent. */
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
