import { closeScreen } from '@/handles/closeScreen';
import { runScreenBackHandler } from '@/handles/screenBackHandler';

/** Does the same as the back arrow of the screen in front. */
export function goBack(): void {
  if (!runScreenBackHandler()) closeScreen();
}
