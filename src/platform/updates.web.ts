import { createRestartMarker, getRestartMarkerText } from './restartMarker';
import type { Updates } from './updates.types';

const USER_KEY = 'restartedBy';

/** Browsers need no updates, because they load the newest version with the page. */
export const updates: Updates = {
  sync: async () => {},

  async restart() {
    // Throws if the browser blocks all storage.
    try {
      if (updates.user) sessionStorage.setItem(USER_KEY, createRestartMarker(updates.user));
    } catch {}
    window.location.reload();
  },

  async takeUser() {
    const marker = sessionStorage.getItem(USER_KEY);
    sessionStorage.removeItem(USER_KEY);
    return getRestartMarkerText(marker);
  },
};
