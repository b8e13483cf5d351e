import { vibrate } from '@/platform/phone/vibration';
import { getStore } from '@/store/storeHandle';

/** Vibrates to confirm a press, if the user has vibration switched on. */
export function vibrateIfEnabled(): void {
  if (getStore()?.getState().config.vibrate) vibrate();
}
