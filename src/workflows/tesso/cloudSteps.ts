import { put, select } from 'redux-saga/effects';
import { connection } from '@/connection';
import { loading, showMessage } from '@/handles/feedback';
import * as tessoActions from '@/store/actions/tessoActions';
import type { AppAction } from '@/store/appAction';
import { APP_EVENT, eventBus } from '@/store/appEvents';
import type { TessoState } from '@/store/slices/tesso';
import { tessoStrings } from '@/strings';
import {
  dispatch,
  readTesso,
  requestSafely,
  retryLater,
  showStoppableLoading,
  untilSetupStopped,
} from '../effects';

// Steps after the phone is back on the home's network. Each is retried until it succeeds, and then starts the next.

const MAX_TRIES = 12;
const HAS_OTHER_HOME = 999;
/** Number of screens to close: the list of networks and the two steps before it. */
const SETUP_SCREENS = 3;

/** Waits until the cloud has registered the reset of a speaker. Only then can the speaker be added to a home. */
export const checkReset = untilSetupStopped(function* () {
  const { info, navigation }: TessoState = yield select(readTesso);
  waitForSpeaker(navigation);
  const { success } = yield* requestSafely(() => connection.tessoCheckReset({ mac: info.macAddr }));
  if (!success) {
    yield* tryAgain(tessoActions.tessoCheckReset(), navigation);
    return;
  }
  yield put(tessoActions.tessoCheckResetSuccess());
  yield put(tessoActions.tessoMapHome());
});

export const assignSpeakerToHome = untilSetupStopped(function* () {
  const { info, token, defaultSetting, navigation }: TessoState = yield select(readTesso);
  waitForSpeaker(navigation);
  const { success, statusCode, data } = yield* requestSafely(() =>
    connection.tessoMapHome({
      mac: info.macAddr,
      default_setting: defaultSetting,
      network_session_config: token,
    }),
  );
  if (success) {
    yield put(tessoActions.tessoMapHomeSuccess({ ...info, tesso_id: data?.tesso_id }));
    yield put(tessoActions.tessoCheckNetwork());
  } else if (statusCode === HAS_OTHER_HOME)
    finishWithDialog(tessoStrings.titleSetupFailed, tessoStrings.tessoHadMapToHome, navigation);
  else yield* tryAgain(tessoActions.tessoMapHome(), navigation);
});

export const checkNetwork = untilSetupStopped(function* () {
  const { info, token, navigation }: TessoState = yield select(readTesso);
  waitForSpeaker(navigation);
  const { success, data, message } = yield* requestSafely(() =>
    connection.tessoCheckNetwork({ authorized_code: info.macAddr, network_session_config: token }),
  );
  if (!success || !data?.connected_internet) {
    yield* tryAgain(tessoActions.tessoCheckNetwork(), navigation);
    return;
  }
  yield put(tessoActions.tessoGetListVoice());
  // Refreshes the list of speakers now, because the user may return to it before the last page of the set-up.
  yield put(tessoActions.tessoGetList());
  loading.hide();
  showMessage(message, {
    title: tessoStrings.titleConfigWifiSuccess,
    onOk: () => eventBus.emit(APP_EVENT.onSettingTessoDone, info),
  });
});

const waitForSpeaker = (navigation: TessoState['navigation']) =>
  showStoppableLoading(tessoStrings.waitingForSpeaker, () =>
    finishWithDialog(tessoStrings.titleStoppedWaiting, tessoStrings.stoppedWaiting, navigation),
  );

const tryAgain = (retryAction: AppAction, navigation: TessoState['navigation']) =>
  retryLater({
    tries: (state) => readTesso(state).tessoCountCheckAuthen,
    limit: MAX_TRIES,
    retryAction,
    onGiveUp: () =>
      finishWithDialog(tessoStrings.titleSetupFailed, tessoStrings.tessoSetupTimout, navigation),
  });

/** Ends the set-up with a dialog that leads back to the list of speakers, which may already contain the new one. */
function finishWithDialog(title: string, message: string, navigation: TessoState['navigation']): void {
  loading.hide();
  dispatch(tessoActions.tessoGetList());
  showMessage(message, {
    title,
    onOk() {
      for (let openScreens = SETUP_SCREENS; openScreens > 0; openScreens--) navigation?.pop();
    },
  });
}
