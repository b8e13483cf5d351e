import { showMessage } from '@/handles/feedback';
import { isName } from '@/store/services/validators';
import { sceneStrings } from '@/strings';

export const NAME_LENGTH = 30;

/** Returns whether the name is valid for a scene, ignoring spaces around it. Shows a message if it isn't. */
export function checkSceneName(name = ''): boolean {
  const isEmpty = !name.trim();
  if (!isEmpty && isName(name.trim())) return true;
  showMessage(isEmpty ? sceneStrings.errorSceneNameIsNull : sceneStrings.errorSceneNameHasSymbol);
  return false;
}
