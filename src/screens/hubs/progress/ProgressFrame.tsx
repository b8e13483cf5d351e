import type { ReactNode } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useScreenOn } from '@/platform/phone/useScreenOn';
import { ButtonOverlay } from '@/ui';
import type { ButtonProps } from '@/ui/buttons/ButtonBar';
import { windowSize } from '@/ui/screenSize';
import { common } from '@/ui/theme';

interface ProgressFrameProps {
  title: string;
  rows: [left: string, right: string][];
  children: ReactNode;
}

/** Shows a row for each hub with its state or role and, below the rows, the state of the whole job. */
export const ProgressFrame = ({ title, rows, children }: ProgressFrameProps) => (
  <View style={styles.box}>
    <View style={styles.header}>
      <Text role="heading" style={[styles.text, styles.title]}>
        {title}
      </Text>
    </View>
    <ScrollView style={styles.rows}>
      {rows.map(([left, right], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a hub may be listed twice
        <View key={index} style={styles.row}>
          <Text style={styles.text}>{left}</Text>
          <Text style={styles.text}>{right}</Text>
        </View>
      ))}
    </ScrollView>
    <View role="status" style={styles.state}>
      {children}
    </View>
  </View>
);

export function JobRunning({ text }: { text: string }) {
  // The app gets no reports about the job while the phone is locked.
  useScreenOn();
  return (
    <>
      <ActivityIndicator size="small" color={palette.ALERT_COLOR_TEXT} />
      <Text style={styles.text}>{text}</Text>
    </>
  );
}

/** Shows the result of the job and the buttons for what to do next. */
export const JobResult = ({ text, buttons }: { text: string; buttons: ButtonProps[] }) => (
  <>
    <Text style={styles.text}>{text}</Text>
    <View style={styles.buttons}>
      {buttons.map((button) => (
        <ButtonOverlay key={button.title} width={buttons.length > 1 ? 120 : 200} height={44} {...button} />
      ))}
    </View>
  </>
);

const palette = common();

const styles = StyleSheet.create({
  box: { maxHeight: windowSize.height - 32 },
  header: { padding: 12, backgroundColor: palette.CARD_BACKGROUND_COLOR },
  rows: { flexGrow: 0, flexShrink: 1 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  state: { alignItems: 'center', gap: 12, padding: 16 },
  text: { fontSize: palette.FONT_SIZE_CONTENT, color: palette.ALERT_COLOR_TEXT, textAlign: 'center' },
  title: { fontSize: palette.FONT_SIZE_TITLE, fontWeight: palette.FONT_WEIGHT_HEADER },
});
