import { overlays } from '@/handles/overlays';
import { authStrings } from '@/strings';

/** Tells what is wrong with a form that was not sent. */
export const showFormError = (message: string): void =>
  overlays.customAlert?.alert({
    title: authStrings.notification,
    message,
    leftButton: { text: authStrings.ok },
  });
