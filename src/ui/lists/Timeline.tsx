import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { common } from '../theme';
import { getDayTitle } from './LogDateHeader';

/** One section of a log's timeline: a vertical line with a dot, and the entry beside it. */
export const Timeline = ({ children }: { children: ReactNode }) => (
  <View style={styles.line}>
    <View style={styles.rail}>
      <View style={styles.bar} />
      <View style={styles.dot} />
    </View>
    <View style={styles.content}>{children}</View>
  </View>
);

export const LogDateTimelineHeader = ({ date }: { date: string }) => (
  <Timeline>
    <Text role="heading" style={styles.date}>
      {getDayTitle(date)}
    </Text>
  </Timeline>
);

const palette = common();
const backgroundColor = palette.BACKGROUND_COLOR_BUTTON_ACTIVE;

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8 },
  rail: { width: 16, alignItems: 'center', justifyContent: 'center' },
  bar: { position: 'absolute', top: 0, bottom: 0, width: 4, backgroundColor },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor },
  content: { flex: 1, paddingVertical: 4 },
  date: { marginVertical: 8, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
});
