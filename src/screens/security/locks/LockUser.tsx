/*
 * Lists the numbered user slots of a door lock and lets the user read, set or clear the code in
 * each. A tap on a row reads the slot first, and the lock's reply decides which actions the sheet
 * offers. Setting and clearing then send a request of their own and end in a banner. All three go
 * through the one function from useLockRequest, which keeps a single open request, so a newer one
 * replaces one that still waits.
 */
import { useRef, useState } from 'react';
import { lock } from '@/connection/commands/lock';
import { showBanner, showMessage } from '@/handles/feedback';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ActionSheet, EditorScreen, Row, RowGroup } from '@/ui';
import { askForText } from '@/ui/dialog/askForText';
import type { ActionSheetOption } from '@/ui/sheets/ActionSheet';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { useLockRequest } from './useLockRequest';

/**
 * Slots run from 1 to 20, not from 0, and the same number is used for the row's label and in the
 * command to the lock.
 */
const SLOTS = Array.from({ length: 20 }, (_, index) => index + 1);
const MIN_LENGTH = 4;
const MAX_LENGTH = 10;

/** Screen for the codes that open a door lock, one for each user. */
export function LockUser({ device: { devid } }: { device: Pick<DeviceRecord, 'devid'> }) {
  const sendRequest = useLockRequest(devid);
  const sheetRef = useRef<SheetHandle>(null);
  const [sheet, setSheet] = useState<{ title?: string; options: ActionSheetOption[] }>({ options: [] });

  // Without a reply the awaited promise stays pending, so no sheet opens; the hook reports the
  // silence itself.
  const read = async (slot: number) => {
    const { status, pinCode } = await sendRequest('get', slot, () => lock.getPinCode(devid, slot));
    const enter = () => askForCode(slot);
    if (status === 'success') {
      setSheet({
        title: `${deviceStrings.currentYourPinCodeIs} ${pinCode}`,
        options: [
          { title: deviceStrings.changePinCode, onPress: enter },
          { title: deviceStrings.deletePinCode, isDanger: true, onPress: () => void clear(slot) },
        ],
      });
    } else if (status === 'unknown') {
      // The slot is empty, so there is nothing to show or delete, and the sheet gets no title.
      setSheet({ options: [{ title: deviceStrings.setNewPin, onPress: enter }] });
    } else return;
    sheetRef.current?.show();
  };

  // Asks again until the code is long enough. Typing 123 gives three characters, fewer than
  // MIN_LENGTH, so the message appears and its OK button reopens the dialog with 123 still filled
  // in.
  const askForCode = (slot: number, typed?: string) =>
    askForText({
      title: deviceStrings.pinCode,
      placeholder: deviceStrings.inputPinCode,
      isPassword: true,
      isNumber: true,
      maxLength: MAX_LENGTH,
      value: typed,
      confirmText: deviceStrings.continue,
      onConfirm(code) {
        if (code.trim().length >= MIN_LENGTH) void set(slot, code);
        else showMessage(deviceStrings.pinCodeMinLengthError, { onOk: () => askForCode(slot, code) });
      },
    });

  const set = async (slot: number, code: string) => {
    const { status } = await sendRequest('set', slot, () => lock.setPinCode(devid, slot, code));
    showOutcome(status, deviceStrings.setPinCodeSuccess, deviceStrings.setPinCodeFailed);
  };
  const clear = async (slot: number) => {
    const { status } = await sendRequest('clear', slot, () => lock.clearPinCode(devid, slot));
    showOutcome(status, deviceStrings.clearPinCodeSuccess, deviceStrings.clearPinCodeFailed);
  };

  return (
    <EditorScreen
      title={deviceStrings.userCode}
      tabLabel={deviceStrings.infomation}
      overlay={
        <ActionSheet
          ref={sheetRef}
          title={sheet.title}
          options={sheet.options}
          bottomTitle={deviceStrings.cancel}
          defaultWidth
        />
      }
    >
      <RowGroup>
        {SLOTS.map((slot) => (
          <Row key={slot} leftTitle={`${deviceStrings.user} ${slot}`} onPress={() => void read(slot)} />
        ))}
      </RowGroup>
    </EditorScreen>
  );
}

/**
 * A reply without a status counts as a failure.
 */
const showOutcome = (status: string | undefined, done: string, failed: string) =>
  status === 'success' ? showBanner(done) : showBanner(failed, { type: 'error' });
