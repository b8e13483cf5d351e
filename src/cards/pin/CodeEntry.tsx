import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { announce } from '@/platform/views/announce';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { common } from '@/ui/theme';

interface CodeEntryProps {
  /** Code that the user has to enter. */
  code?: string;
  length: number;
  accessibilityLabel: string;
  /** Text below the input after a wrong code. */
  mismatchText: string;
  onMatch: () => void;
}

const palette = common();

/** Input for a code, which is checked as soon as the last digit is entered. */
export function CodeEntry({ code, length, accessibilityLabel, mismatchText, onMatch }: CodeEntryProps) {
  const [digits, setDigits] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  const change = (typed: string) => {
    const isFull = typed.length === length;
    const isMatch = isFull && typed === code;
    setDigits(isFull && !isMatch ? '' : typed);
    if (!isFull) return;
    setIsWrong(!isMatch);
    if (isMatch) onMatch();
    else announce(mismatchText);
  };

  return (
    <View style={styles.entry}>
      <CodeInput
        autoFocus
        accessibilityLabel={accessibilityLabel}
        editable={digits.length < length}
        length={length}
        value={digits}
        onChange={change}
      />
      <Text role="alert" style={styles.mismatch}>
        {isWrong && !digits ? mismatchText : ''}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  entry: { alignItems: 'center' },
  // The fixed height keeps the dialog from growing when the text appears.
  mismatch: {
    marginTop: 12,
    height: 20,
    fontSize: palette.FONT_SIZE_CONTENT,
    color: palette.COLOR_TEXT_NORMAL,
  },
});
