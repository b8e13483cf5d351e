/*
 * Labelled PIN input shared by both fields of PinForm. The label is also the input's accessibility
 * label, by which screen readers and the tests find it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { PIN_LENGTH } from '@/store/selectors/homeConfigSelectors';
import { CodeInput } from '@/ui/inputs/CodeInput';
import { common } from '@/ui/theme';

/**
 * Everything except the label is passed on to CodeInput unchanged, so these names must match its
 * props.
 */
interface PinFieldProps {
  label: string;
  value: string;
  onChange: (digits: string) => void;
  autoFocus?: boolean;
}

/** Input for a PIN, with a label above its cells. */
export const PinField = ({ label, ...input }: PinFieldProps) => (
  <View style={styles.field}>
    <Text style={styles.label}>{label}</Text>
    <CodeInput accessibilityLabel={label} length={PIN_LENGTH} {...input} />
  </View>
);

const palette = common();
const styles = StyleSheet.create({
  field: { alignItems: 'flex-start', gap: 12 },
  label: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
});
