import { vibrate } from '@/platform/phone/vibration';
import { getStore } from '@/store/storeHandle';

/** Lets a press be felt, unless the user has switched that off. */
export function vibrateIfWanted(): void {
  if (getStore()?.getState().config.vibrate) vibrate();
}
