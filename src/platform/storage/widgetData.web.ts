import { credentials } from './credentials';
import type { WriteWidgetData } from './widgetData.types';

/** Stores the values as on phones, although browsers have no widget that reads them. */
export const writeWidgetData: WriteWidgetData = (_group, key, value) =>
  void credentials.set(key, JSON.stringify(value ?? null));
