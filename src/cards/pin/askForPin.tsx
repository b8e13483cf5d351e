import { overlays } from '@/handles/overlays';
import { commonStrings } from '@/strings';
import { PIN_PROMPT_WIDTH, PinCodeConfirm } from './PinCodeConfirm';

/** Goes on once the user has typed the home's PIN. The hint says which PIN that is, where it isn't clear. */
export const askForPin = (onRightPin: () => void, hint?: string): void =>
  overlays.LearnIr?.alert({
    title: commonStrings.inputPinCode,
    width: PIN_PROMPT_WIDTH,
    hasTextInput: true,
    renderContent: () => <PinCodeConfirm hint={hint} onConfirmPinCodeSuccess={onRightPin} />,
  });
