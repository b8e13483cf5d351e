import { readMark, restartMark } from './restartMark';
import type { Updates } from './updates.types';

const USER = 'restartedBy';

/** A browser fetches the newest app each time the page loads. */
export const updates: Updates = {
  sync: async () => {},

  async restart() {
    // A browser may refuse all storage.
    try {
      if (updates.user) sessionStorage.setItem(USER, restartMark(updates.user));
    } catch {}
    window.location.reload();
  },

  async takeUser() {
    const mark = sessionStorage.getItem(USER);
    sessionStorage.removeItem(USER);
    return readMark(mark);
  },
};
