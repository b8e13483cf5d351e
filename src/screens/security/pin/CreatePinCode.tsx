/*
 * Form for a home's first PIN, typed twice. PinForm holds the input and sends it; this code
 * supplies the texts, the request and the check.
 */
import { connection } from '@/connection';
import { PIN_LENGTH } from '@/store/selectors/homeConfigSelectors';
import { commonStrings } from '@/strings';
import { PinForm } from './PinForm';

export function CreatePinCode() {
  return (
    <PinForm
      title={commonStrings.createPinCode}
      firstLabel={commonStrings.newPinCode}
      secondLabel={commonStrings.retypeNewPin}
      findError={findPinError}
      send={connection.createPinCode}
      done={commonStrings.createPinCodeSuccess}
      failed={commonStrings.createPinCodeFail}
    />
  );
}

/**
 * Reports the first problem only. Length comes before the comparison, so 12 typed twice is called
 * too short, although both entries match.
 */
function findPinError(newPin: string, retyped: string): string | undefined {
  if (!newPin) return commonStrings.errorNewPinIsNull;
  if (newPin.length < PIN_LENGTH) return commonStrings.errorNewPinMust4Character;
  if (!retyped) return commonStrings.errorConfirmNewPinIsNull;
  return retyped === newPin ? undefined : commonStrings.errorConfirmNewPinIsWrong;
}
