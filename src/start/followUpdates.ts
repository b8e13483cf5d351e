import { AppState } from 'react-native';
import { UPDATE_STATUS } from '@/platform/updateStatus';
import { updates } from '@/platform/updates';
import type { UpdateProgress } from '@/platform/updates.types';
import { ChangeState } from '@/store/actions/appActions';
import type { CodepushState } from '@/store/slices/codepush';
import type { AppStore } from '@/store/storeHandle';

/** Looks for a new version of the app at start and each time the user comes back to it, and tells the store. */
export function followUpdates(store: AppStore): void {
  let state: CodepushState = { status: UPDATE_STATUS.checking, progress: 0 };
  const change = (fields: Partial<CodepushState>) => {
    state = { ...state, ...fields };
    store.dispatch(ChangeState(state));
  };
  const sync = () =>
    updates.sync(
      (status) => change({ status }),
      (progress) => change({ progress: percent(progress) }),
    );
  AppState.addEventListener('change', (appState) => {
    if (appState === 'active') void sync();
  });
  void sync();
}

const percent = ({ receivedBytes, totalBytes }: UpdateProgress): number =>
  totalBytes ? Math.floor((100 * receivedBytes) / totalBytes) : 0;
