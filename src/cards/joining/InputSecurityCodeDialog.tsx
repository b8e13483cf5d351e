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

const LENGTH = 5;
const SHORTEST = 4;
/** Number of blocks beside the input field. The others are below it. */
const FIRST_LINE = 3;

/**
 * Asks for the first block of the device's security key, which only its label shows. The user compares the other
 * blocks with the label.
 */
export function InputSecurityCodeDialog({
  dskKey,
  onDoneInputSecurityCode,
  onCancelInputSecurityCode,
}: InputSecurityCodeDialogProps) {
  const [typed, setTyped] = useState('');
  const blocks = dskKey.split('-').slice(1);
  const asText = (some: string[]) => some.map((block) => `-${block}`).join('');
  return (
    <JoinDialog
      heading={deviceStrings.matchSecurityCode}
      text={deviceStrings.txtInputSecurityCode}
      doneText={deviceStrings.done}
      isDisabled={typed.trim().length < SHORTEST}
      onDone={() => onDoneInputSecurityCode(typed + dskKey)}
      onCancel={onCancelInputSecurityCode}
    >
      <View style={styles.line}>
        <TextInput
          autoFocus
          accessibilityLabel={deviceStrings.matchSecurityCode}
          keyboardType="number-pad"
          maxLength={LENGTH}
          value={typed}
          onChangeText={setTyped}
          style={[styles.text, styles.field]}
        />
        <Text style={styles.text}>{asText(blocks.slice(0, FIRST_LINE))}</Text>
      </View>
      <Text style={styles.text}>{asText(blocks.slice(FIRST_LINE))}</Text>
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
