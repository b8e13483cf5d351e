import { call, delay, put, race, select, take } from 'redux-saga/effects';
import { connection } from '@/connection';
import { isOk, loading, NO_RESPONSE_STATUS } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { stopWaiting } from '@/store/actions/hcConfigActions';
import { actionTypes } from '@/store/actionTypes';
import type { ActionType, AppAction } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import type { ApiResult } from '@/store/types';
import { hcStrings } from '@/strings';

const RETRY_MS = 5000;
/** A function or workflow that handles an action. */
export type Handler<Action extends AppAction = AppAction> = (action: Action) => unknown;

export const readConfig = ({ config }: RootState) => config;
export const readHubSetup = ({ hcConfig }: RootState) => hcConfig;
export const readTesso = ({ tesso }: RootState) => tesso;

export const isSignedOutScreen = (): boolean =>
  ['loadingInitial', 'login', 'appIntro'].includes(navigation.currentKey() ?? '');

/** Dispatches an action from the callback of a dialog button or timer, which runs after its workflow has ended. */
export const dispatch = (action: AppAction): void => {
  connection.getStore().dispatch(action);
};

/** Sends a request. Returns undefined if the user signs out first, because the next user must not see the response. */
export function* requestWhileSignedIn(request: () => Promise<ApiResult>) {
  const { response }: { response?: ApiResult } = yield race({
    response: call(request),
    signedOut: take(actionTypes.LOGOUT),
  });
  return response;
}

/** Sends a request, then dispatches the success action with the response's data, or the failure action. */
export function* requestAndDispatch(
  request: () => Promise<ApiResult>,
  successAction: (data: ApiResult['data']) => AppAction,
  failureAction: () => AppAction,
  isSuccess: (response: ApiResult) => boolean = isOk,
) {
  try {
    const response: ApiResult | undefined = yield* requestWhileSignedIn(request);
    yield put(response && isSuccess(response) ? successAction(response.data) : failureAction());
  } catch {
    yield put(failureAction());
  }
}

/** Sends a request and returns its response. An exception counts as a missing response. */
export function* requestSafely(request: () => Promise<ApiResult>) {
  try {
    const response: ApiResult = yield call(request);
    return response;
  } catch {
    return { success: false, statusCode: NO_RESPONSE_STATUS } as ApiResult;
  }
}

/** Cancels a workflow when an action of one of these types is dispatched, so that it delivers no outdated results. */
export const cancelledBy =
  (...types: ActionType[]) =>
  <Action extends AppAction>(workflow: Handler<Action>): Handler<Action> =>
    function* (action) {
      yield race({ done: call(workflow, action), ended: take(types) });
    };

/** Cancels a workflow at sign-out, so that the next user doesn't get its results. */
export const whileSignedIn = cancelledBy(actionTypes.LOGOUT);
/** Cancels a set-up step at sign-out, or when the user presses the stop button of `showStoppableLoading`. */
export const untilSetupStopped = cancelledBy(actionTypes.LOGOUT, actionTypes.SETUP_STOP_WAITING);
/** Cancels a workflow when a home is selected, so that its results don't appear in that home. */
export const whileHomeOpen = cancelledBy(actionTypes.SELECT_HOME);

/**
 * Shows the loading overlay with a button that stops a long wait. `onStop` has to show a message about the hub or
 * speaker that is being set up, because it may still connect later.
 */
export const showStoppableLoading = (text: string, onStop: () => void): void =>
  loading.show(text, {
    title: hcStrings.stopWaiting,
    onPress() {
      dispatch(stopWaiting());
      onStop();
    },
  });

interface Retry {
  /** Returns the number of tries so far, which the store counts. */
  tries: (state: RootState) => number;
  limit: number;
  retryAction: AppAction;
  onGiveUp: () => void;
}

/** Repeats an action after a pause, or gives up. Must be a workflow's last step, because the new action cancels it. */
export function* retryLater({ tries, limit, retryAction, onGiveUp }: Retry) {
  yield delay(RETRY_MS);
  const count: number = yield select(tries);
  if (count >= limit) onGiveUp();
  else yield put(retryAction);
}
