import { useState } from 'react';
import { connection } from '@/connection';
import { showMessage } from '@/handles/feedback';
import { useAppSelector } from '@/store/hooks';
import { commonStrings } from '@/strings';
import { ButtonOverlay, EditorScreen } from '@/ui';
import { PIN_LENGTH, PinField } from './PinField';
import { savePin } from './savePin';

export function CreatePinCode() {
  useAppSelector(({ config }) => config.language);
  const [newPin, setNewPin] = useState('');
  const [confirmNewPin, setConfirmNewPin] = useState('');

  const findProblem = () => {
    if (!newPin) return commonStrings.errorNewPinIsNull;
    if (newPin.length < PIN_LENGTH) return commonStrings.errorNewPinMust4Character;
    if (!confirmNewPin) return commonStrings.errorConfirmNewPinIsNull;
    return confirmNewPin === newPin ? undefined : commonStrings.errorConfirmNewPinIsWrong;
  };
  const create = () => {
    const problem = findProblem();
    if (problem) {
      showMessage(problem);
      return;
    }
    void savePin(() => connection.createPinCode(newPin), {
      done: commonStrings.createPinCodeSuccess,
      failed: commonStrings.createPinCodeFail,
    });
  };

  return (
    <EditorScreen title={commonStrings.securityDevices} tabLabel={commonStrings.createPinCode}>
      <PinField label={commonStrings.newPinCode} value={newPin} onChange={setNewPin} autoFocus />
      <PinField label={commonStrings.retypeNewPin} value={confirmNewPin} onChange={setConfirmNewPin} />
      <ButtonOverlay title={commonStrings.createPinCode} onPress={create} />
    </EditorScreen>
  );
}
