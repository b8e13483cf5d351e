/*
 * Lays out a title, a scrolling body with the caller's children, and a row with a cancel and a
 * done button. It keeps no state: the caller decides when the done button is disabled and what
 * both buttons do, including closing the dialog. Sizes and colours are read once when the module
 * loads, so they don't follow a later change.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { deviceStrings } from '@/strings';
import { ButtonOverlay } from '@/ui';
import { screenSize, windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';

interface JoinDialogProps {
  heading: string;
  text: string;
  doneText: string;
  /**
   * Applies to the done button only. Cancelling stays possible.
   */
  isDisabled?: boolean;
  onDone: () => void;
  onCancel: () => void;
  children: ReactNode;
}

/** Layout of the dialogs that ask about a joining device. */
export function JoinDialog({
  heading,
  text,
  doneText,
  isDisabled,
  onDone,
  onCancel,
  children,
}: JoinDialogProps) {
  return (
    <View style={styles.dialog}>
      <Text role="heading" style={styles.title}>
        {deviceStrings.addNewDevice}
      </Text>
      <ScrollView style={styles.scroll} keyboardShouldPersistTaps="handled">
        <Text style={styles.heading}>{heading}</Text>
        <Text style={styles.text}>{text}</Text>
        {children}
      </ScrollView>
      <View style={styles.buttons}>
        <ButtonOverlay {...buttonSize} title={deviceStrings.cancel} onPress={onCancel} />
        <ButtonOverlay {...buttonSize} title={doneText} disable={isDisabled} onPress={onDone} />
      </View>
    </View>
  );
}

/**
 * Keeps at least 32 of the screen's width free: a width of 375 gives 343, and from 392 on the
 * result stays 360.
 */
export const joinDialogWidth = Math.min(360, screenSize.width - 32);
const PADDING = 16;
const GAP = 12;
/**
 * Both buttons, the gap and the two paddings fill the width exactly: for 360, (360 - 32 - 12) / 2
 * = 158.
 */
const buttonSize = { width: (joinDialogWidth - 2 * PADDING - GAP) / 2, height: 44 };

const palette = common();

/**
 * `flexGrow: 0` keeps the scroll area as low as short content, and `maxHeight` makes long content
 * scroll instead of pushing the buttons away.
 */
const styles = StyleSheet.create({
  dialog: { padding: PADDING, gap: GAP },
  scroll: { flexGrow: 0, maxHeight: windowSize.height - 220 },
  title: {
    textAlign: 'center',
    color: palette.ALERT_COLOR_TEXT,
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
  heading: { color: palette.ALERT_COLOR_TEXT, fontSize: palette.FONT_SIZE_TITLE, marginBottom: 8 },
  text: { color: palette.ALERT_COLOR_TEXT, fontSize: palette.FONT_SIZE_CONTENT, marginBottom: 12 },
  buttons: { flexDirection: 'row', gap: GAP },
});
