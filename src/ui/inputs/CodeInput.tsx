import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { common } from '../theme';
import { secretAutoComplete } from './secretAutoComplete';

interface CodeInputProps {
  value: string;
  /** Called with all digits after each change. */
  onChange: (digits: string) => void;
  length: number;
  accessibilityLabel: string;
  autoFocus?: boolean;
  editable?: boolean;
}

/** Input for a numeric code. Each digit has a cell and shows as a dot. */
export function CodeInput({
  value,
  onChange,
  length,
  accessibilityLabel,
  autoFocus,
  editable,
}: CodeInputProps) {
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.cells}>
      {Array.from({ length }, (_, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: the cells never change places
          key={index}
          style={[styles.cell, isFocused && index === value.length && styles.next]}
        >
          {index < value.length && <View style={styles.dot} />}
        </View>
      ))}
      <TextInput
        autoFocus={autoFocus}
        accessibilityLabel={accessibilityLabel}
        autoComplete={secretAutoComplete ?? 'off'}
        caretHidden
        editable={editable}
        inputMode="numeric"
        maxLength={length}
        onChangeText={(text) => onChange(text.replace(/\D/g, '').slice(0, length))}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        secureTextEntry
        style={styles.input}
        value={value}
      />
    </View>
  );
}

const CELL_SIZE = 44;
const palette = common();

const styles = StyleSheet.create({
  cells: { flexDirection: 'row', gap: 12 },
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
  // The text field is almost invisible, because the cells show its text. With opacity 0 it would get no touches on iOS.
  input: { ...StyleSheet.absoluteFill, opacity: 0.02 },
});
