import { call, delay, put, race, select, take } from 'redux-saga/effects';
import { connection } from '@/connection';
import { isOk, loading, NO_ANSWER } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { stopWaiting } from '@/store/actions/hcConfigActions';
import { actionTypes } from '@/store/actionTypes';
import type { ActionType, AppAction } from '@/store/appAction';
import type { RootState } from '@/store/rootState';
import type { ApiResult } from '@/store/types';
import { hcStrings } from '@/strings';

const RETRY_MS = 5000;
/** Carries out what one action asks for. */
export type Handler<Action extends AppAction = AppAction> = (action: Action) => unknown;

export const readConfig = ({ config }: RootState) => config;
export const readHubSetup = ({ hcConfig }: RootState) => hcConfig;
export const readTesso = ({ tesso }: RootState) => tesso;

export const isSignedOutScreen = (): boolean =>
  ['loadingInitial', 'login', 'appIntro'].includes(navigation.currentKey() ?? '');

/** For dialog buttons and timers, which run after their workflow has ended. */
export const dispatch = (action: AppAction): void => {
  connection.getStore().dispatch(action);
};

/** Gives no answer when the user has signed out meanwhile: it would be kept for the next one. */
export function* askWhileSignedIn(ask: () => Promise<ApiResult>) {
  const { answer }: { answer?: ApiResult } = yield race({
    answer: call(ask),
    signedOut: take(actionTypes.LOGOUT),
  });
  return answer;
}

/** Asks and reports the outcome: all that many workflows do. */
export function* askAndReport(
  ask: () => Promise<ApiResult>,
  succeeded: (data: ApiResult['data']) => AppAction,
  failed: () => AppAction,
  isSuccess: (answer: ApiResult) => boolean = isOk,
) {
  try {
    const answer: ApiResult | undefined = yield* askWhileSignedIn(ask);
    yield put(answer && isSuccess(answer) ? succeeded(answer.data) : failed());
  } catch {
    yield put(failed());
  }
}

/** A request that can't be made counts as one without an answer. */
export function* answerTo(request: () => Promise<ApiResult>) {
  try {
    const answer: ApiResult = yield call(request);
    return answer;
  } catch {
    return { success: false, statusCode: NO_ANSWER } as ApiResult;
  }
}

/** Ends a workflow when an action of one of the types comes, so that it brings nothing too late. */
export const endedBy =
  (...types: ActionType[]) =>
  <Action extends AppAction>(workflow: Handler<Action>): Handler<Action> =>
    function* (action) {
      yield race({ done: call(workflow, action), ended: take(types) });
    };

/** What it still brings would go to the next user. */
export const whileSignedIn = endedBy(actionTypes.LOGOUT);
/** For steps of a set-up that wait for the cloud, under the veil of `showWait`. */
export const untilStopped = endedBy(actionTypes.LOGOUT, actionTypes.SETUP_STOP_WAITING);
/** What it still brings would show in the next home. */
export const whileAtHome = endedBy(actionTypes.SELECT_HOME);

/** A veil for minutes, which the user may leave. `onStop` has to say where that leaves the device. */
export const showWait = (text: string, onStop: () => void): void =>
  loading.show(text, {
    title: hcStrings.stopWaiting,
    onPress() {
      dispatch(stopWaiting());
      onStop();
    },
  });

interface Retry {
  /** The number of tries so far, which the store counts. */
  tries: (state: RootState) => number;
  limit: number;
  again: AppAction;
  giveUp: () => void;
}

/** Has to be a workflow's last step: the new action ends the workflow that it repeats. */
export function* retryLater({ tries, limit, again, giveUp }: Retry) {
  yield delay(RETRY_MS);
  const count: number = yield select(tries);
  if (count >= limit) giveUp();
  else yield put(again);
}
