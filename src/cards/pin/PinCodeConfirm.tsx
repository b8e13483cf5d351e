import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { overlays } from '@/handles/overlays';
import { useLatestRef } from '@/platform/views/useLatestRef';
import { useAppSelector } from '@/store/hooks';
import { getPinCode, PIN_LENGTH } from '@/store/selectors/homeConfigSelectors';
import { commonStrings } from '@/strings';
import { ButtonOverlay } from '@/ui';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { CodeEntry } from './CodeEntry';

const MARGIN = 16;
const palette = common();

/** The width of the dialog that holds the prompt. */
export const PIN_PROMPT_WIDTH = Math.min(windowSize.width - 24, 420);

interface PinCodeConfirmProps {
  hint?: string;
  onConfirmPinCodeSuccess?: () => void;
}

/**
 * Asks for the home's PIN. Shows a spinner until the PIN is known, and continues without asking if the home has none.
 * Render this prompt only in the dialog `overlays.LearnIr`, because it closes that dialog at the end.
 */
export function PinCodeConfirm({ hint, onConfirmPinCodeSuccess }: PinCodeConfirmProps) {
  const pinCode = useAppSelector(getPinCode);

  const isNeeded = pinCode !== '';
  const onSuccess = useLatestRef(onConfirmPinCodeSuccess);
  useEffect(() => {
    if (!isNeeded) overlays.LearnIr?.close(onSuccess.current);
  }, [isNeeded]);

  return (
    <View style={styles.prompt}>
      <Text style={styles.heading}>{commonStrings.inputPinCode}</Text>
      {!!hint && <Text style={styles.hint}>{hint}</Text>}
      <View style={styles.middle}>
        {pinCode ? (
          <CodeEntry
            accessibilityLabel={commonStrings.inputPinCode}
            code={pinCode}
            length={PIN_LENGTH}
            mismatchText={commonStrings.pinCodeIsWrong}
            onMatch={() => overlays.LearnIr?.close(onConfirmPinCodeSuccess)}
          />
        ) : (
          <ActivityIndicator size="large" color={palette.COLOR_INDICATOR} />
        )}
      </View>
      <ButtonOverlay
        title={commonStrings.cancel}
        width={PIN_PROMPT_WIDTH - 2 * MARGIN}
        style={styles.cancel}
        onPress={() => overlays.LearnIr?.close()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  prompt: {
    width: PIN_PROMPT_WIDTH,
    minHeight: 200,
    alignItems: 'center',
    backgroundColor: palette.BACKGROUND_COLOR_PANNEL,
  },
  heading: {
    margin: MARGIN,
    marginBottom: 24,
    textAlign: 'center',
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_TITLE,
    color: palette.COLOR_TEXT_NORMAL,
  },
  hint: {
    marginHorizontal: MARGIN,
    marginBottom: 24,
    textAlign: 'center',
    fontSize: palette.FONT_SIZE_CONTENT,
    color: palette.COLOR_TEXT_NORMAL,
  },
  middle: { flex: 1, justifyContent: 'center' },
  cancel: { margin: MARGIN },
});
