import { call, delay, put } from 'redux-saga/effects';
import { connection } from '@/connection';
import { loading, type RequestOutcome, runWithLoading, showBanner } from '@/handles/feedback';
import { brandConfig } from '@/platform/environment/brand';
import * as statusBar from '@/platform/phone/statusBar';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import { updates } from '@/platform/updates';
import * as configActions from '@/store/actions/configActions';
import type { ActionOf } from '@/store/appAction';
import { launchSettings } from '@/store/launchSettings';
import { commonStrings } from '@/strings';
import { whileSignedIn } from '../effects';

const RESTART_AFTER_MS = 2000;

export function* applyStoredSettings({ payload }: ActionOf<'persist/REHYDRATE'>) {
  yield put(configActions.setTypeConnection('auto'));
  const language = (['en', 'vi'] as const).find((known) => known === payload?.language);
  yield put(configActions.setLanguage(language ?? brandConfig.DEFAULT_LANGUAGE));
}

export function* changeServer({ payload }: ActionOf<'SERVER_CHANGE_TYPE'>) {
  launchSettings.typeServer = payload;
  void keyValueStore.set('APP_MODE', payload);
  yield* restartSoon(`Change the server to ${payload}`);
}

export function* changeEngineerMode() {
  yield* restartSoon(commonStrings.changeMode);
}

function* restartSoon(reason: string) {
  showBanner(reason, { autoHide: false });
  // The loading overlay prevents a second press, which would undo the change.
  loading.show();
  try {
    yield delay(RESTART_AFTER_MS);
    yield call(updates.restart);
  } finally {
    loading.hide();
  }
}

export const showStatusBar = ({ payload }: ActionOf<'SET_SHOW_HIDE_STATUS_BAR'>): void =>
  statusBar.showStatusBar(payload);

export const enableVoiceService = whileSignedIn(function* ({ payload }: ActionOf<'ENABLE_VOICE_SERVICE'>) {
  const { isDone }: RequestOutcome = yield call(runWithLoading, () =>
    connection.enableVoiceService({ voice_active: payload ? 1 : 0 }),
  );
  yield put(
    isDone ? configActions.enableVoiceServiceSuccess(payload) : configActions.enableVoiceServiceFailed(),
  );
});
