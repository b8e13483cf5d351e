import { credentials } from './credentials';
import type { WriteSharedGroup } from './sharedGroup.types';

/** A browser has no widget, but keeps the same store. */
export const writeSharedGroup: WriteSharedGroup = (_group, key, value) =>
  void credentials.set(key, JSON.stringify(value ?? null));
