import { StyleSheet, Text } from 'react-native';
import { ButtonLabel } from '../buttons/ButtonLabel';
import { common } from '../theme';
import { emptyStrings } from './emptyStrings';

interface EmptyListMessageProps {
  text: string;
  /** Whether the page has a "+" button that this user may press. Adds a hint about it. */
  canAdd?: boolean;
  /** Called to load the list again. Only set this after loading has failed. */
  onRetry?: () => void;
}

/** Text for an empty list, or a link to try again if the list failed to load. */
export const EmptyListMessage = ({ text, canAdd = false, onRetry }: EmptyListMessageProps) =>
  onRetry ? (
    <ButtonLabel
      title={emptyStrings.failed}
      onPress={onRetry}
      style={styles.retry}
      titleStyle={styles.retryTitle}
    />
  ) : (
    <Text role="status" style={styles.message}>
      {canAdd ? `${text}\n${emptyStrings.pressAdd}` : text}
    </Text>
  );

const palette = common();

const MARGIN = 32;
const LINE_HEIGHT = 1.5 * palette.FONT_SIZE_TITLE;

const styles = StyleSheet.create({
  // Smaller than the margin of `message`, because the link already has a padding of 8.
  retry: { marginVertical: MARGIN - 8 },
  retryTitle: { lineHeight: LINE_HEIGHT },
  message: {
    marginVertical: MARGIN,
    paddingHorizontal: 24,
    textAlign: 'center',
    lineHeight: LINE_HEIGHT,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
  },
});
