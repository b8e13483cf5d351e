import { overlays } from '@/handles/overlays';
import { commonStrings } from '@/strings';
import { PIN_PROMPT_WIDTH, PinCodeConfirm } from './PinCodeConfirm';

/** Asks for the home's PIN and calls `onRightPin` after the right one. `hint` is shown below the title. */
export const askForPin = (onRightPin: () => void, hint?: string): void =>
  overlays.LearnIr?.alert({
    title: commonStrings.inputPinCode,
    width: PIN_PROMPT_WIDTH,
    hasTextInput: true,
    renderContent: () => <PinCodeConfirm hint={hint} onConfirmPinCodeSuccess={onRightPin} />,
  });
