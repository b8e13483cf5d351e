import { put } from 'redux-saga/effects';
import { closeDialog, showMessage } from '@/handles/feedback';
import { updates } from '@/platform/updates';
import { clearCacheListHome } from '@/store/actions/configActions';
import type { ActionOf } from '@/store/appAction';
import { commonStrings } from '@/strings';

const RESTART_AFTER_MS = 10_000;

const restart = () => updates.restart().catch(console.warn);

/**
 * Restarts the app after the user's type or permitted devices have changed, because only a restart applies them
 * everywhere. Also called when the user has lost access to the home.
 */
export function* restartAfterRightsChange({ payload }: ActionOf<'user-change-permission'>) {
  const timer = setTimeout(() => closeDialog(restart), RESTART_AFTER_MS);
  showMessage(payload?.hasEnded ? commonStrings.accessEnded : commonStrings.contentAlertRestart, {
    title: commonStrings.titleAlertRestart,
    okText: commonStrings.btnAlertRestart,
    onOk() {
      clearTimeout(timer);
      void restart();
    },
  });
  yield put(clearCacheListHome());
}
