import { connection } from '@/connection';
import { confirm, hasSucceeded, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { PIN_LENGTH } from '@/store/selectors/homeConfigSelectors';
import { commonStrings } from '@/strings';
import { ButtonLabel } from '@/ui';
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

/** Delays of the requests for the members. The home receives its new PIN some time after the cloud's response. */
const ASK_AFTER_MS = [0, 5000, 20_000, 60_000, 180_000];

function askForMembers(): void {
  const home = connection._curentHomeId;
  const ask = () => connection._curentHomeId === home && connection.checkVersion();
  for (const pause of ASK_AFTER_MS) setTimeout(ask, pause);
}

/** Requests a new PIN, which the cloud generates and sends by e-mail. */
async function askForNewPin(): Promise<void> {
  const { isDone } = await runWithLoading(() => connection.forGotPinCode(), { isDone: hasSucceeded });
  if (!isDone) return;
  askForMembers();
  navigation.back();
}
