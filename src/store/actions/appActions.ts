import { actionTypes } from '../actionTypes';
import type { AppStateState } from '../slices/appState';
import type { CodepushState } from '../slices/codepush';
import { withPayload } from './creators';

export const appStateChange = withPayload(actionTypes.APP_STATE_CHANGE)<AppStateState['currentState']>();
/** Reports the progress of the over-the-air update. */
export const ChangeState = withPayload(actionTypes.CHANGE_STATE)<CodepushState>();
