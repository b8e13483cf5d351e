import { StyleSheet, Text } from 'react-native';
import { formatDay } from '@/store/selectors/groupByDay';
import { dashboardStrings } from '@/strings';
import { common } from '../theme';

export const getDayTitle = (date: string): string =>
  date === formatDay(new Date()) ? dashboardStrings.today : date;

/** Heading above the log entries of a day. */
export const LogDateHeader = ({ date }: { date: string }) => (
  <Text role="heading" style={styles.date}>
    {getDayTitle(date)}
  </Text>
);

const palette = common();
const styles = StyleSheet.create({
  date: {
    marginVertical: 12,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: palette.FONT_WEIGHT_TITLE,
  },
});
