import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { deviceStrings } from '@/strings';
import { inputTextStyle } from '@/ui/fonts';
import { common } from '@/ui/theme';
import { JoinDialog } from './JoinDialog';

interface InputSecurityCodeDialogProps {
  /** The device's security key without its first block. */
  dskKey: string;
  onDoneInputSecurityCode: (dskKey: string) => void;
  onCancelInputSecurityCode: () => void;
}

const MAX_CODE_LENGTH = 5;
const MIN_CODE_LENGTH = 4;
/** Number of key blocks on the line of the input field. The others are on the line below. */
const FIRST_LINE_BLOCKS = 3;

/**
 * Asks for the first block of the device's security key. The whole key is printed on the device's label, so that the
 * user can type this block and compare the others.
 */
export function InputSecurityCodeDialog({
  dskKey,
  onDoneInputSecurityCode,
  onCancelInputSecurityCode,
}: InputSecurityCodeDialogProps) {
  const [typed, setTyped] = useState('');
  const blocks = dskKey.split('-').slice(1);
  const joinBlocks = (parts: string[]) => parts.map((block) => `-${block}`).join('');
  return (
    <JoinDialog
      heading={deviceStrings.matchSecurityCode}
      text={deviceStrings.txtInputSecurityCode}
      doneText={deviceStrings.done}
      isDisabled={typed.trim().length < MIN_CODE_LENGTH}
      onDone={() => onDoneInputSecurityCode(typed + dskKey)}
      onCancel={onCancelInputSecurityCode}
    >
      <View style={styles.line}>
        <TextInput
          autoFocus
          accessibilityLabel={deviceStrings.matchSecurityCode}
          keyboardType="number-pad"
          maxLength={MAX_CODE_LENGTH}
          value={typed}
          onChangeText={setTyped}
          style={[styles.text, styles.field]}
        />
        <Text style={styles.text}>{joinBlocks(blocks.slice(0, FIRST_LINE_BLOCKS))}</Text>
      </View>
      <Text style={styles.text}>{joinBlocks(blocks.slice(FIRST_LINE_BLOCKS))}</Text>
    </JoinDialog>
  );
}

const palette = common();

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { color: palette.ALERT_COLOR_TEXT, fontSize: palette.FONT_SIZE_TITLE, fontVariant: ['tabular-nums'] },
  field: {
    width: 72,
    height: 40,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.COLOR_BUTTON_OVERLAY,
    backgroundColor: palette.INPUT_BACKGROUND_FORCUS,
    ...inputTextStyle,
  },
});
