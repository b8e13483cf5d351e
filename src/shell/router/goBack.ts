import { confirmDiscard } from '@/handles/confirmDiscard';
import { navigation } from '@/handles/navigation';
import { runScreenBackHandler } from '@/handles/screenBackHandler';

/**
 * Does the same as the back arrow of the screen in front, but asks before unsaved changes are discarded, because the
 * selected tab and the phone's back button or gesture are easily used by accident.
 */
export function goBack(): void {
  if (runScreenBackHandler()) return;
  if (navigation.isUnsaved()) confirmDiscard(navigation.back);
  else navigation.back();
}
