import { createRestartMarker, readRestartMarker } from './createRestartMarker';
import type { Updates } from './updates.types';

const USER = 'restartedBy';

/** Browsers need no updates, because they load the newest version with the page. */
export const updates: Updates = {
  sync: async () => {},

  async restart() {
    // Throws if the browser blocks all storage.
    try {
      if (updates.user) sessionStorage.setItem(USER, createRestartMarker(updates.user));
    } catch {}
    window.location.reload();
  },

  async takeUser() {
    const mark = sessionStorage.getItem(USER);
    sessionStorage.removeItem(USER);
    return readRestartMarker(mark);
  },
};
