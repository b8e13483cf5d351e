import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { common } from '@/ui/theme';

interface CodeEntryProps {
  /** What the digits are compared with. */
  code?: string;
  length: number;
  accessibilityLabel: string;
  /** Stands below the cells that a mismatch has emptied. */
  mismatchText: string;
  /** The last cell is filled. After a mismatch the cells are empty again. */
  onFill: (isMatch: boolean) => void;
}

const palette = common();

/** Cells for the digits of a code, which nobody can read while they are typed. */
export function CodeEntry({ code, length, accessibilityLabel, mismatchText, onFill }: CodeEntryProps) {
  const [digits, setDigits] = useState('');
  const [isWrong, setIsWrong] = useState(false);

  const change = (text: string) => {
    const typed = text.replace(/\D/g, '').slice(0, length);
    const isFull = typed.length === length;
    const isMatch = isFull && typed === code;
    setDigits(isFull && !isMatch ? '' : typed);
    if (!isFull) return;
    setIsWrong(!isMatch);
    onFill(isMatch);
  };

  return (
    <View style={styles.entry}>
      <View style={styles.cells}>
        {Array.from({ length }, (_, index) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
            key={index}
            style={[styles.cell, index === digits.length && styles.next]}
          >
            {index < digits.length && <View style={styles.dot} />}
          </View>
        ))}
        <TextInput
          autoFocus
          accessibilityLabel={accessibilityLabel}
          autoComplete="off"
          caretHidden
          editable={digits.length < length}
          inputMode="numeric"
          maxLength={length}
          onChangeText={change}
          secureTextEntry
          style={styles.input}
          value={digits}
        />
      </View>
      <Text role="alert" style={styles.mismatch}>
        {isWrong && !digits ? mismatchText : ''}
      </Text>
    </View>
  );
}

const CELL_SIZE = 44;

const styles = StyleSheet.create({
  entry: { alignItems: 'center' },
  cells: { flexDirection: 'row', gap: 12 },
  // Its line is always there, so that the box keeps its height.
  mismatch: {
    marginTop: 12,
    height: 20,
    fontSize: palette.FONT_SIZE_CONTENT,
    color: palette.COLOR_TEXT_NORMAL,
  },
  cell: {
    width: CELL_SIZE,
    height: CELL_SIZE,
    borderRadius: CELL_SIZE / 2,
    borderWidth: 1,
    borderColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.INPUT_BACKGROUND_COLOR,
  },
  next: { borderColor: palette.COLOR_TEXT_NORMAL },
  dot: { width: 12, height: 12, borderRadius: 6, backgroundColor: palette.COLOR_TEXT_NORMAL },
  // The cells show what it holds. An iPhone gives no taps to what can't be seen at all.
  input: { ...StyleSheet.absoluteFill, opacity: 0.02 },
});
