import type { Updates } from './updates.types';

/** A browser fetches the newest app each time the page loads. */
export const updates: Updates = {
  sync: async () => {},
  restart: async () => window.location.reload(),
};
