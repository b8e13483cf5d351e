/*
 * Asks for a text in a dialog that `confirm` opens. The text lives in a variable of the call, not
 * in React state: the field updates it, and both the confirm button and the submit key of the
 * keyboard pass it on through `submit`. The text isn't checked here, so `onConfirm` must expect an
 * empty one.
 */
import { StyleSheet, Text, View } from 'react-native';
import { closeDialog, confirm } from '@/handles/feedback';
import { RowInput2 } from '../rows';
import { common } from '../theme';
import { DialogError } from './DialogError';

interface TextQuestion {
  title: string;
  message?: string;
  /**
   * Also the field's accessibility label. Without it, the message or else the title is used.
   */
  placeholder?: string;
  isPassword?: boolean;
  /**
   * Only selects the numeric keyboard. `onConfirm` still gets a string, which may contain other
   * characters.
   */
  isNumber?: boolean;
  maxLength?: number;
  /** Initial text of the field. */
  value?: string;
  /** Error message for the text that was entered last. */
  error?: string;
  /** Text of the right button. Default: "Confirm". */
  confirmText?: string;
  onConfirm: (text: string) => void;
}

/** Opens a dialog with a text field. */
export function askForText({
  title,
  message,
  placeholder,
  isPassword,
  isNumber,
  maxLength,
  value = '',
  error,
  confirmText,
  onConfirm,
}: TextQuestion) {
  // Starts with the initial text, so that confirming without typing returns that text.
  let enteredText = value;
  const submit = () => onConfirm(enteredText);
  confirm({
    title,
    hasTextInput: true,
    // Custom content replaces the dialog's own title and message, so both are drawn here.
    renderContent: () => (
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        {!!message && <Text style={styles.message}>{message}</Text>}
        <RowInput2
          typeInput={isPassword ? 'password' : 'normal'}
          accessibilityLabel={placeholder ?? message ?? title}
          placeholder={placeholder}
          height={44}
          borderRadius
          inputMode={isNumber ? 'numeric' : undefined}
          maxLength={maxLength}
          autoCapitalize="none"
          autoFocus
          returnKeyType="done"
          value={value}
          onChangeText={(text) => {
            enteredText = text;
          }}
          onSubmitEditing={() => closeDialog(submit)}
        />
        {!!error && <DialogError text={error} />}
      </View>
    ),
    confirmText,
    onConfirm: submit,
  });
}

const palette = common();

const styles = StyleSheet.create({
  content: { padding: 16, gap: 12 },
  title: {
    color: palette.ALERT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    textAlign: 'center',
  },
  message: { color: palette.ALERT_COLOR_TEXT, fontSize: palette.FONT_SIZE_CONTENT, textAlign: 'center' },
});
