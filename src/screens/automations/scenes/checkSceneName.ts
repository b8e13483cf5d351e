import { showMessage } from '@/handles/feedback';
import { isName } from '@/store/services/validators';
import { sceneStrings } from '@/strings';

export const NAME_LENGTH = 30;

/** Whether a scene may have the name, blanks around it aside. Tells the user why not. */
export function checkSceneName(name = ''): boolean {
  const isEmpty = !name.trim();
  if (!isEmpty && isName(name.trim())) return true;
  showMessage(isEmpty ? sceneStrings.errorSceneNameIsNull : sceneStrings.errorSceneNameHasSymbol);
  return false;
}
