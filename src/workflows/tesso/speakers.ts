import { delay, put, select, take } from 'redux-saga/effects';
import { connection } from '@/connection';
import { hasSucceeded, showFailure } from '@/handles/feedback';
import { brandConfig } from '@/platform/environment/brand';
import { CHANGE_STATUS_CONNECTION } from '@/store/actions/statusActions';
import * as tessoActions from '@/store/actions/tessoActions';
import { actionTypes } from '@/store/actionTypes';
import type { ActionOf, AppAction } from '@/store/appAction';
import type { ConfigState } from '@/store/slices/config';
import type { ApiResult, Id } from '@/store/types';
import { sceneStrings } from '@/strings';
import { cancelledBy, readConfig, requestAndDispatch, requestSafely, whileHomeOpen } from '../effects';

export const getVoices = () =>
  requestAndDispatch(
    connection.tessoGetListVoice,
    tessoActions.tessoGetListVoiceSuccess,
    tessoActions.tessoGetListVoiceFailed,
    hasSucceeded,
  );

export const getSpeakers = whileHomeOpen(() =>
  requestAndDispatch(
    connection.tessoGetList,
    tessoActions.tessoGetListSuccess,
    tessoActions.tessoGetListFailed,
    hasSucceeded,
  ),
);

/** Delays the request for the speakers, so that the home's first screen appears first. */
const LOAD_AFTER_MS = 2000;

/** Loads the current home's speakers, because the screens of its rooms show them. */
export const loadHomeSpeakers = cancelledBy(
  actionTypes.LOGOUT,
  actionTypes.SELECT_HOME,
)(function* () {
  if (!brandConfig.isVesk) return;
  yield delay(LOAD_AFTER_MS);
  for (;;) {
    yield put(tessoActions.tessoGetList());
    const { type }: AppAction = yield take([
      actionTypes.TESSO_GET_LIST_SUCCESS,
      actionTypes.TESSO_GET_LIST_FAILED,
    ]);
    if (type === actionTypes.TESSO_GET_LIST_SUCCESS) return;
    yield take(CHANGE_STATUS_CONNECTION);
  }
});

export const getButtons = whileHomeOpen(({ payload }: ActionOf<'TESSO_GET_LIST_BUTTON'>) =>
  requestAndDispatch(
    () => connection.tessoGetListButton({ home_id: payload?.home_id }),
    tessoActions.tessoGetListButtonSuccess,
    tessoActions.tessoGetListButtonFailed,
    hasSucceeded,
  ),
);

/** Creates a workflow that changes which scene the buttons run, and then reloads the buttons. */
const createButtonChange = (
  request: (body: object) => Promise<ApiResult>,
  successAction: (body: unknown) => AppAction,
  failureAction: () => AppAction,
) =>
  function* ({ payload }: ActionOf<'TESSO_MAP_BUTTON_WITH_SCENE' | 'TESSO_UNLINK_BUTTON'>) {
    const { current_home_id }: ConfigState = yield select(readConfig);
    const response = yield* requestSafely(() => request(payload));
    if (!response.success) {
      showFailure(response, sceneStrings.errorTessoCommand);
      yield put(failureAction());
      return;
    }
    yield put(successAction(payload));
    yield put(tessoActions.tessoGetListButton({ home_id: current_home_id }));
  };

/**
 * Links only these buttons to the scene. The cloud can add buttons or unlink all, so removing some takes both. The
 * first request ensures that the cloud accepts the buttons. Otherwise a refusal would leave the scene without any.
 */
const linkOnly = async ({ btn_ids, rule_id }: { btn_ids: Id[]; rule_id: Id }): Promise<ApiResult> => {
  const kept = btn_ids.map(String);
  const hasRemoved = connection
    .getStore()
    .getState()
    .tesso.listButton.data.some(
      (button) => String(button.rule_id) === String(rule_id) && !kept.includes(String(button.btn_id)),
    );
  const link = () => connection.tessoLinkButtonWithScene({ btn_ids, rule_id });
  const linked = await link();
  if (!linked.success || !hasRemoved) return linked;
  const unlinked = await connection.tessoUnlinkButtonWithScene({ rule_id });
  return unlinked.success ? link() : unlinked;
};

export const linkButtons = createButtonChange(
  (body) => linkOnly(body as { btn_ids: Id[]; rule_id: Id }),
  tessoActions.tessoMapButtonWithSceneSuccess,
  tessoActions.tessoMapButtonWithSceneFailed,
);
export const unlinkButtons = createButtonChange(
  connection.tessoUnlinkButtonWithScene,
  tessoActions.tessoUnlinkButtonSuccess,
  tessoActions.tessoUnlinkButtonFailed,
);
