import { StyleSheet, Text } from 'react-native';
import { useAnnouncement } from '@/platform/views/useAnnouncement';
import { common } from '../theme';

/** Error message below the input of a dialog. Screen readers announce it. */
export function DialogError({ text }: { text: string }) {
  useAnnouncement(text);
  return (
    <Text role="alert" style={styles.error}>
      {text}
    </Text>
  );
}

const palette = common();

const styles = StyleSheet.create({
  error: { color: palette.COLOR_TEXT_DANGER, fontSize: palette.FONT_SIZE_CONTENT, textAlign: 'center' },
});
