/*
 * Counts quick taps and, when a series ends with exactly three, asks for a key that guards
 * `changeEngineerMode`. The count and its timer live in a ref, so taps cause no render. Each tap
 * restarts the timer, and the series is judged only when the timer runs out. The dialog then
 * compares the typed text with the key in the settings, and a match dispatches the action.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { closeDialog, confirm } from '@/handles/feedback';
import { settings } from '@/platform/environment/settings';
import { changeEngineerMode } from '@/store/actions/configActions';
import { useAppDispatch } from '@/store/hooks';
import { RowInput2 } from '@/ui';
import { common } from '@/ui/theme';

const TAPS = 3;
const PAUSE_MS = 400;
const TITLE = 'INPUT ENIGEER KEY';

/** The installers' hidden door: three quick taps, then their key. Returns what to call at each tap. */
export function useEngineerModeEntry(): () => void {
  const dispatch = useAppDispatch();
  const series = useRef<{ taps: number; end?: ReturnType<typeof setTimeout> }>({ taps: 0 }).current;
  // Without this, a series still open at unmount would bring up the dialog after the screen is
  // gone.
  useEffect(() => () => clearTimeout(series.end), [series]);

  return () => {
    series.taps += 1;
    clearTimeout(series.end);
    series.end = setTimeout(() => {
      // Judged after the pause, so that a fourth tap spoils the series: taps at 0, 300 and 600 ms
      // open the dialog at 1000 ms, but another one at 900 ms makes four and nothing opens.
      if (series.taps === TAPS) askForKey(() => dispatch(changeEngineerMode()));
      series.taps = 0;
    }, PAUSE_MS);
  };
}

function askForKey(onMatch: () => void): void {
  // A plain variable is enough, since nothing on screen is drawn from it. It starts empty for each
  // dialog.
  let typed = '';
  const compare = () => {
    // A build without a key has no engineer mode.
    if (settings.engineerKey && typed === settings.engineerKey) onMatch();
  };
  confirm({
    title: TITLE,
    hasTextInput: true,
    renderContent: () => (
      <View style={styles.content}>
        <Text role="heading" style={styles.title}>
          {TITLE}
        </Text>
        <RowInput2
          typeInput="password"
          placeholder="Enigeer key"
          width="100%"
          height={44}
          borderRadius
          maxLength={15}
          autoCapitalize="none"
          autoFocus
          returnKeyType="done"
          onChangeText={(text) => {
            typed = text;
          }}
          onSubmitEditing={() => closeDialog(compare)}
        />
      </View>
    ),
    onConfirm: compare,
  });
}

const palette = common();

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  title: {
    color: palette.ALERT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    textAlign: 'center',
  },
});
