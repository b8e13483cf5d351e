import { globalApp } from '@/store/services/logs/remoteLog';
import { getStore } from '@/store/storeHandle';

/** Connects the app to the developers' log server. */
export function connectRemoteLog(): void {
  const state = getStore()?.getState();
  if (!state) return;
  const { current_home_id, home_name } = state.homeStatus;
  try {
    globalApp.customLog?.connect({ home_id: current_home_id, home_name, localhost: state.config.localhost });
  } catch {
    // Shows no error message, because the developer notices that no log arrives.
  }
}
