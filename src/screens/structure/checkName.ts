import { showMessage } from '@/handles/feedback';
import { isName } from '@/store/services/validators';

export const NAME_LENGTH = 30;

/** Whether something in the home may have this name. Tells the user why not. */
export function checkName(name: string, texts: { isEmpty: string; hasSymbol: string }): boolean {
  if (name.trim() && isName(name)) return true;
  showMessage(name.trim() ? texts.hasSymbol : texts.isEmpty);
  return false;
}
