import { connection } from '@/connection';
import { confirm, hasSucceeded, NO_ANSWER, runUnderVeil, showBanner } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { commonStrings } from '@/strings';
import { ButtonLabel } from '@/ui';
import { PIN_LENGTH } from './PinField';
import { PinForm } from './PinForm';

export function ChangePinCode() {
  return (
    <PinForm
      title={commonStrings.changePinCode}
      firstLabel={commonStrings.oldPinCode}
      secondLabel={commonStrings.newPinCode}
      problemOf={problemOf}
      send={connection.changePinCode}
      done={commonStrings.changePinCodeSuccess}
      failed={commonStrings.changePinCodeFailed}
    >
      <ButtonLabel
        title={commonStrings.forgotPinCode}
        titleStyle={{ textDecorationLine: 'underline' }}
        onPress={() => confirm({ message: commonStrings.notifiForgotPinCode, onConfirm: askForNewPin })}
      />
    </PinForm>
  );
}

function problemOf(oldPin: string, newPin: string): string | undefined {
  if (!oldPin) return commonStrings.errorOldPinIsNull;
  if (!newPin) return commonStrings.errorNewPinIsNull;
  return newPin.length < PIN_LENGTH ? commonStrings.errorNewPinMust4Character : undefined;
}

/** The cloud makes up a new PIN and sends it by e-mail. */
async function askForNewPin(): Promise<void> {
  const answer = await runUnderVeil(() => connection.forGotPinCode(), { failed: '', isDone: hasSucceeded });
  if (answer.isDone) navigation.back();
  else {
    const message = answer.statusCode === NO_ANSWER ? commonStrings.errorInternet : answer.message;
    showBanner(message, { type: 'error' });
  }
}
