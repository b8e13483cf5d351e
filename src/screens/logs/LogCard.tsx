/*
 * Draws one entry of a log as a card inside a Timeline: a row with an optional badge and the clock
 * time, then whatever children the caller passes. LogTitle is a ready-made child for entries that
 * read as a description and an outcome. The colours and font sizes come from the theme, which is
 * read once when the module loads.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { formatClockTime } from '@/store/automations/dateTimeUtils';
import { Timeline } from '@/ui/lists/Timeline';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

interface LogCardProps {
  /** Unix time in seconds. */
  time: number;
  /** Shown before the time. */
  badge?: ReactNode;
  /**
   * Without it the card is a plain View and gives no feedback to a touch.
   */
  onPress?: () => void;
  children: ReactNode;
}

/** Entry of a log: its time, with the event below. */
export function LogCard({ time, badge, onPress, children }: LogCardProps) {
  // Built in one place, so that the pressable and the plain card can't differ in content.
  const content = (
    <>
      <View style={styles.time}>
        {badge}
        <Text style={styles.clock}>{formatClockTime(time)}</Text>
      </View>
      {children}
    </>
  );
  return (
    <Timeline>
      {onPress ? (
        <PressArea feedback="fade" activeOpacity={0.8} onPress={onPress} style={styles.card}>
          {content}
        </PressArea>
      ) : (
        <View style={styles.card}>{content}</View>
      )}
    </Timeline>
  );
}

/** Description of an event, followed by its outcome in a colour. */
export const LogTitle = ({ title, status, color }: { title: string; status: string; color: string }) => (
  <Text style={styles.title}>
    {`${title} `}
    <Text style={[styles.status, { color }]}>{status}</Text>
  </Text>
);

const palette = common();

/**
 * The components above can use this constant because they run only after the module has loaded.
 */
const styles = StyleSheet.create({
  card: {
    gap: 4,
    padding: 12,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
  },
  time: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  clock: {
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_SMALL,
    fontWeight: palette.FONT_WEIGHT_CONTENT,
  },
  title: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
  status: { fontWeight: '500' },
});
