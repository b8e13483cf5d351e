import { connection } from '@/connection';
import { navigation } from '@/handles/navigation';
import { deleteHomeSuccess } from '@/store/actions/homeActions';
import type { Id } from '@/store/types';

/**
 * Removes a deleted home from the app. If it was the current home, the user has to choose another one. Otherwise
 * `close` closes the home's form.
 */
export function handleHomeDeleted(id: Id, close: () => void = navigation.back): void {
  const store = connection.getStore();
  const wasOpen = String(store.getState().homeStatus.current_home_id) === String(id);
  store.dispatch(deleteHomeSuccess(id));
  if (wasOpen) {
    connection.closeHome();
    navigation.reset('listHome');
  } else close();
}
