/*
 * Holds the typed code and leaves the rest to the parent, which opens and closes the dialog
 * through the ref, supplies the error and the resent flag, and receives the code on confirmation.
 * The code is cleared when the dialog closes or a new code is requested. After a wrong code it
 * stays, so that the user can correct it.
 */
import { type Ref, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useAnnouncement } from '@/platform/views/useAnnouncement';
import { cleanCode } from '@/store/services/cleanCode';
import { commonStrings } from '@/strings';
import { Alert, RowInput2 } from '@/ui';
import type { DialogHandle } from '@/ui/dialog/Alert';
import { DialogError } from '@/ui/dialog/DialogError';
import { common } from '@/ui/theme';

interface CodeDialogProps {
  /**
   * Passed on to the Alert, so the parent controls that dialog directly.
   */
  ref: Ref<DialogHandle>;
  /** Whether the code was sent again. */
  isResent: boolean;
  /**
   * When missing or empty, no error line is rendered.
   */
  error?: string;
  onResend: () => void;
  /**
   * Gets the current code, even an empty one, as nothing is checked before the call.
   */
  onConfirm: (code: string) => void;
}

/** Asks for the code that was sent to a new address or number, until it is correct or the user cancels. */
export function CodeDialog({ ref, isResent, error, onResend, onConfirm }: CodeDialogProps) {
  const [code, setCode] = useState('');
  // The same text replaces the message in the form, and the announcement depends on the same flag.
  useAnnouncement(commonStrings.successResendVerifycode, isResent);
  const clear = () => setCode('');
  const resend = () => {
    // The typed code belongs to the earlier message, so it is dropped before another one is
    // requested.
    clear();
    onResend();
  };
  const renderForm = () => (
    <View style={styles.form}>
      <Text role="heading" style={styles.title}>
        {commonStrings.notify}
      </Text>
      <Text role="status" style={styles.message}>
        {isResent ? commonStrings.successResendVerifycode : commonStrings.verifyCode}
      </Text>
      <RowInput2
        height={44}
        borderRadius
        accessibilityLabel={commonStrings.inputVerifyCode}
        placeholder={commonStrings.inputVerifyCode}
        inputMode="numeric"
        autoCapitalize="none"
        autoComplete="one-time-code"
        mask={cleanCode}
        value={code}
        onChangeText={setCode}
      />
      {!!error && <DialogError text={error} />}
    </View>
  );
  // Resending and confirming set unHide, so those presses leave the dialog open and the parent
  // closes it once the code is accepted. Cancelling doesn't set it, so it closes the dialog, and
  // onClose then empties the code for the next time.
  return (
    <Alert
      ref={ref}
      title={commonStrings.notify}
      renderContent={renderForm}
      hasTextInput
      onClose={clear}
      leftButton={{ text: commonStrings.cancel }}
      middleButton={{ text: commonStrings.resendCode, unHide: true, onPress: resend }}
      rightButton={{ text: commonStrings.confirm, unHide: true, onPress: () => onConfirm(code) }}
    />
  );
}

const palette = common();
const text = { color: palette.ALERT_COLOR_TEXT, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  form: { gap: 12, padding: 16 },
  title: { ...text, fontSize: palette.FONT_SIZE_HEADER, fontWeight: palette.FONT_WEIGHT_HEADER },
  message: { ...text, fontSize: palette.FONT_SIZE_TITLE },
});
