import { actionTypes } from '../actionTypes';
import type { AppStateState } from '../slices/appState';
import type { CodepushState } from '../slices/codepush';
import { withPayload } from './creators';

export const appStateChange = withPayload<AppStateState['currentState']>(actionTypes.APP_STATE_CHANGE);
/** Tells how far the update of the app's own code is. */
export const ChangeState = withPayload<CodepushState>(actionTypes.CHANGE_STATE);
