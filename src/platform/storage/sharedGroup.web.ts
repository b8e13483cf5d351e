import { credentials } from './credentials';
import type { WriteSharedGroup } from './sharedGroup.types';

/** Browsers have no widget, but the values are stored all the same. */
export const writeSharedGroup: WriteSharedGroup = (_group, key, value) =>
  void credentials.set(key, JSON.stringify(value ?? null));
