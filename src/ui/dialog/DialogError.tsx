import { StyleSheet, Text } from 'react-native';
import { common } from '../theme';

/** Why an answer wasn't taken, where the user gives the next one. */
export const DialogError = ({ text }: { text: string }) => (
  <Text role="alert" style={styles.error}>
    {text}
  </Text>
);

const palette = common();

const styles = StyleSheet.create({
  error: { color: palette.COLOR_TEXT_DANGER, fontSize: palette.FONT_SIZE_CONTENT, textAlign: 'center' },
});
