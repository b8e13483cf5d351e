import { put } from 'redux-saga/effects';
import { overlays } from '@/handles/overlays';
import { updates } from '@/platform/updates';
import { clearCacheListHome } from '@/store/actions/configActions';
import { commonStrings } from '@/strings';

const RESTART_AFTER_MS = 10_000;

const restart = () => updates.restart().catch(console.warn);

/** What the user may do in the home has changed. Only a restart makes all of the app follow. */
export function* leaveChangedHome() {
  const timer = setTimeout(() => overlays.customAlert?.close(restart), RESTART_AFTER_MS);
  overlays.customAlert?.alert({
    title: commonStrings.titleAlertRestart,
    message: commonStrings.contentAlertRestart,
    leftButton: {
      text: commonStrings.btnAlertRestart,
      onPress: () => {
        clearTimeout(timer);
        restart();
      },
    },
  });
  yield put(clearCacheListHome());
}
