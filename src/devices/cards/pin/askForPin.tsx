import { overlays } from '@/handles/overlays';
import { commonStrings } from '@/strings';
import { PIN_PROMPT_WIDTH, PinCodeConfirm } from './PinCodeConfirm';

/** Goes on once the user has typed the home's PIN. */
export const askForPin = (onRightPin: () => void): void =>
  overlays.LearnIr?.alert({
    title: commonStrings.inputPinCode,
    width: PIN_PROMPT_WIDTH,
    hasTextInput: true,
    renderContent: () => <PinCodeConfirm onConfirmPinCodeSuccess={onRightPin} />,
  });
