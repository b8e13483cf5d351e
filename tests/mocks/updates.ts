/*
 * Replaces app updates with calls that do nothing, except that each restart raises a counter,
 * which tests can read instead of the app really restarting.
 */
import type { Updates } from '@/platform/updates.types';

export const updates: Updates & { restarts: number } = {
  restarts: 0,
  sync: async () => {},
  restart: async () => {
    updates.restarts += 1;
  },
  takeUser: async () => null,
};
