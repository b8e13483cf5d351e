import { showMessage } from '@/handles/feedback';
import { isName } from '@/store/services/validators';

export const NAME_LENGTH = 30;

/** Returns whether the name is valid for a floor, room or group. Shows a message if it isn't. */
export function checkName(name: string, texts: { emptyError: string; symbolError: string }): boolean {
  if (name.trim() && isName(name)) return true;
  showMessage(name.trim() ? texts.symbolError : texts.emptyError);
  return false;
}
