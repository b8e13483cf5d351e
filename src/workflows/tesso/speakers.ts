import { put, select } from 'redux-saga/effects';
import { connection } from '@/connection';
import { hasSucceeded } from '@/handles/feedback';
import * as tessoActions from '@/store/actions/tessoActions';
import type { ActionOf, AppAction } from '@/store/appAction';
import type { ConfigState } from '@/store/slices/config';
import type { ApiResult } from '@/store/types';
import { answerTo, askAndReport, readConfig } from '../effects';

export const getVoices = () =>
  askAndReport(
    connection.tessoGetListVoice,
    tessoActions.tessoGetListVoiceSuccess,
    tessoActions.tessoGetListVoiceFailed,
    hasSucceeded,
  );

export const getSpeakers = () =>
  askAndReport(
    connection.tessoGetList,
    tessoActions.tessoGetListSuccess,
    tessoActions.tessoGetListFailed,
    hasSucceeded,
  );

export const getButtons = ({ payload }: ActionOf<'TESSO_GET_LIST_BUTTON'>) =>
  askAndReport(
    () => connection.tessoGetListButton({ home_id: payload?.home_id }),
    tessoActions.tessoGetListButtonSuccess,
    tessoActions.tessoGetListButtonFailed,
    hasSucceeded,
  );

/** Changes which scene buttons run, and loads the buttons anew. */
const buttonChange = (
  change: (body: object) => Promise<ApiResult>,
  succeeded: (body: unknown) => AppAction,
  failed: () => AppAction,
) =>
  function* ({ payload }: ActionOf<'TESSO_MAP_BUTTON_WITH_SCENE' | 'TESSO_UNLINK_BUTTON'>) {
    const { current_home_id }: ConfigState = yield select(readConfig);
    const { success } = yield* answerTo(() => change(payload));
    if (!success) {
      yield put(failed());
      return;
    }
    yield put(succeeded(payload));
    yield put(tessoActions.tessoGetListButton({ home_id: current_home_id }));
  };

export const linkButtons = buttonChange(
  connection.tessoLinkButtonWithScene,
  tessoActions.tessoMapButtonWithSceneSuccess,
  tessoActions.tessoMapButtonWithSceneFailed,
);
export const unlinkButtons = buttonChange(
  connection.tessoUnlinkButtonWithScene,
  tessoActions.tessoUnlinkButtonSuccess,
  tessoActions.tessoUnlinkButtonFailed,
);
