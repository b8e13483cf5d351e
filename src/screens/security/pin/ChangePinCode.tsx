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
      findError={findPinError}
      send={connection.changePinCode}
      done={commonStrings.changePinCodeSuccess}
      failed={commonStrings.changePinCodeFailed}
    >
      <ButtonLabel
        title={commonStrings.forgotPinCode}
        titleStyle={{ textDecorationLine: 'underline' }}
        onPress={() => confirm({ message: commonStrings.notifiForgotPinCode, onConfirm: requestNewPin })}
      />
    </PinForm>
  );
}

function findPinError(oldPin: string, newPin: string): string | undefined {
  if (!oldPin) return commonStrings.errorOldPinIsNull;
  if (!newPin) return commonStrings.errorNewPinIsNull;
  return newPin.length < PIN_LENGTH ? commonStrings.errorNewPinMust4Character : undefined;
}

/**
 * Delays after which the app checks for a new list of members, which contains the PIN. The home receives its new PIN
 * some time after the cloud's response.
 */
const REFRESH_DELAYS_MS = [0, 5000, 20_000, 60_000, 180_000];

function refreshMembers(): void {
  const home = connection._curentHomeId;
  const refresh = () => connection._curentHomeId === home && connection.checkVersion();
  for (const pause of REFRESH_DELAYS_MS) setTimeout(refresh, pause);
}

/** Requests a new PIN, which the cloud generates and sends by email. */
async function requestNewPin(): Promise<void> {
  const { isDone } = await runWithLoading(() => connection.forGotPinCode(), { isDone: hasSucceeded });
  if (!isDone) return;
  refreshMembers();
  navigation.back();
}
