import { navigation } from '@/handles/navigation';
import { runScreenBackHandler } from '@/handles/screenBackHandler';
import { confirmDiscard } from './confirmDiscard';

/**
 * Does the same as the back arrow of the screen in front, but asks before unsaved changes are discarded, because the
 * active tab and the phone's back button are easily pressed by accident.
 */
export function goBack(): void {
  if (runScreenBackHandler()) return;
  if (navigation.isUnsaved()) confirmDiscard(navigation.back);
  else navigation.back();
}
