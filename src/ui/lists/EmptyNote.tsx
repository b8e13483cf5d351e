import { StyleSheet, Text } from 'react-native';
import { ButtonLabel } from '../buttons/ButtonLabel';
import { common } from '../theme';
import { emptyStrings } from './emptyStrings';

interface EmptyNoteProps {
  text: string;
  /** The page has a "+" that this user may press. */
  canAdd?: boolean;
  /** Given while nobody knows whether there are rows, since the list couldn't be loaded. */
  onRetry?: () => void;
}

/** In place of the rows when a list has none. */
export const EmptyNote = ({ text, canAdd = false, onRetry }: EmptyNoteProps) =>
  onRetry ? (
    <ButtonLabel
      title={emptyStrings.failed}
      onPress={onRetry}
      style={styles.retry}
      titleStyle={styles.retryTitle}
    />
  ) : (
    <Text role="status" style={styles.note}>
      {canAdd ? `${text}\n${emptyStrings.pressAdd}` : text}
    </Text>
  );

const palette = common();

const MARGIN = 32;
const LINE = 1.5 * palette.FONT_SIZE_TITLE;

const styles = StyleSheet.create({
  // With the link's own padding its text is level with a note beside it.
  retry: { marginVertical: MARGIN - 8 },
  retryTitle: { lineHeight: LINE },
  note: {
    marginVertical: MARGIN,
    paddingHorizontal: 24,
    textAlign: 'center',
    lineHeight: LINE,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
  },
});
