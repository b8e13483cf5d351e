import { useState } from 'react';
import { connection } from '@/connection';
import { confirm, hasSucceeded, NO_ANSWER, runUnderVeil, showBanner, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppSelector } from '@/store/hooks';
import { commonStrings } from '@/strings';
import { ButtonLabel, ButtonOverlay, EditorScreen } from '@/ui';
import { PIN_LENGTH, PinField } from './PinField';
import { savePin } from './savePin';

export function ChangePinCode() {
  useAppSelector(({ config }) => config.language);
  const [oldPin, setOldPin] = useState('');
  const [newPin, setNewPin] = useState('');

  const findProblem = () => {
    if (!oldPin) return commonStrings.errorOldPinIsNull;
    if (!newPin) return commonStrings.errorNewPinIsNull;
    return newPin.length < PIN_LENGTH ? commonStrings.errorNewPinMust4Character : undefined;
  };
  const change = () => {
    const problem = findProblem();
    if (problem) {
      showMessage(problem);
      return;
    }
    void savePin(() => connection.changePinCode(oldPin, newPin), {
      done: commonStrings.changePinCodeSuccess,
      failed: commonStrings.changePinCodeFailed,
    });
  };

  return (
    <EditorScreen title={commonStrings.securityDevices} tabLabel={commonStrings.changePinCode}>
      <PinField label={commonStrings.oldPinCode} value={oldPin} onChange={setOldPin} autoFocus />
      <PinField label={commonStrings.newPinCode} value={newPin} onChange={setNewPin} />
      <ButtonLabel
        title={commonStrings.forgotPinCode}
        titleStyle={{ textDecorationLine: 'underline' }}
        onPress={() => confirm({ message: commonStrings.notifiForgotPinCode, onConfirm: askForNewPin })}
      />
      <ButtonOverlay title={commonStrings.changePinCode} onPress={change} />
    </EditorScreen>
  );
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
