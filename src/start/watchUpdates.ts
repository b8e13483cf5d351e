import { AppState } from 'react-native';
import { UPDATE_STATUS } from '@/platform/updateStatus';
import { updates } from '@/platform/updates';
import type { UpdateProgress } from '@/platform/updates.types';
import { ChangeState } from '@/store/actions/appActions';
import type { CodepushState } from '@/store/slices/codepush';
import type { AppStore } from '@/store/storeHandle';

/**
 * Checks for an over-the-air update at start and whenever the app returns to the foreground, and reports the progress
 * to the store.
 */
export function watchUpdates(store: AppStore): void {
  let state: CodepushState = { status: UPDATE_STATUS.checking, progress: 0 };
  const updateState = (fields: Partial<CodepushState>) => {
    state = { ...state, ...fields };
    store.dispatch(ChangeState(state));
  };
  const sync = () =>
    updates.sync(
      (status) => updateState({ status }),
      (progress) => updateState({ progress: toPercent(progress) }),
    );
  AppState.addEventListener('change', (appState) => {
    if (appState === 'active') void sync();
  });
  void sync();
}

const toPercent = ({ receivedBytes, totalBytes }: UpdateProgress): number =>
  totalBytes ? Math.floor((100 * receivedBytes) / totalBytes) : 0;
