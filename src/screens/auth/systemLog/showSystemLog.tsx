import { global } from '@/handles/global';
import { changeModeDebug } from '@/store/actions/logActions';
import { getStore } from '@/store/storeHandle';
import { SystemLogPanel } from './SystemLogPanel';

/** Opens the log panel, which stays above all screens until it is closed. */
export function showSystemLog(): void {
  const store = getStore();
  if (store && !store.getState().showLog.debugMode) store.dispatch(changeModeDebug(true));
  global.logPannel?.show({ renderContent: () => <SystemLogPanel /> });
}
