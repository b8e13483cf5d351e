import { credentials } from './credentials';
import type { WriteWidgetData } from './widgetData.types';

/** Browsers have no widget, but the values are stored all the same. */
export const writeWidgetData: WriteWidgetData = (_group, key, value) =>
  void credentials.set(key, JSON.stringify(value ?? null));
