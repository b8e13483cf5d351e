import { put } from 'redux-saga/effects';
import { closeDialog, showMessage } from '@/handles/feedback';
import { updates } from '@/platform/updates';
import { clearCacheListHome } from '@/store/actions/configActions';
import { commonStrings } from '@/strings';

const RESTART_AFTER_MS = 10_000;

const restart = () => updates.restart().catch(console.warn);

/** What the user may do in the home has changed. Only a restart makes all of the app follow. */
export function* leaveChangedHome() {
  const timer = setTimeout(() => closeDialog(restart), RESTART_AFTER_MS);
  showMessage(commonStrings.contentAlertRestart, {
    title: commonStrings.titleAlertRestart,
    okText: commonStrings.btnAlertRestart,
    onOk() {
      clearTimeout(timer);
      void restart();
    },
  });
  yield put(clearCacheListHome());
}
