import { globalApp } from '@/store/services/logs/remoteLog';
import { getStore } from '@/store/storeHandle';

/** Lets the developers' server watch what the app does. */
export function connectLog(): void {
  const state = getStore()?.getState();
  if (!state) return;
  const { current_home_id, home_name } = state.homeStatus;
  try {
    globalApp.customLog?.connect({ home_id: current_home_id, home_name, localhost: state.config.localhost });
  } catch {
    // The developer sees that nothing arrives.
  }
}
