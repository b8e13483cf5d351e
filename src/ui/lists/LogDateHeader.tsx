import { StyleSheet, Text } from 'react-native';
import { dayText } from '@/store/selectors/byDay';
import { dashboardStrings } from '@/strings';
import { common } from '../theme';

/** The day over the entries of a log. */
export const LogDateHeader = ({ date }: { date: string }) => (
  <Text role="heading" style={styles.date}>
    {date === dayText(new Date()) ? dashboardStrings.today : date}
  </Text>
);

const palette = common();
const styles = StyleSheet.create({
  date: { marginVertical: 12, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
});
