import { StyleSheet, Text } from 'react-native';
import { ButtonLabel } from '../buttons/ButtonLabel';
import { common } from '../theme';
import { emptyStrings } from './emptyStrings';

interface EmptyListMessageProps {
  text: string;
  /** Whether the page has a "+" button that this user may press. Adds a hint about it. */
  canAdd?: boolean;
  /** Called to load the list again. Set it after loading has failed: a link to try again then replaces the text. */
  onRetry?: () => void;
}

/** Shown instead of the rows of an empty list. */
export const EmptyListMessage = ({ text, canAdd = false, onRetry }: EmptyListMessageProps) =>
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
  // Together with the link's own padding, aligns its text with a note beside it.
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
