import { StyleSheet } from 'react-native';
import { common } from '../theme';
import { FittedTitle, getTwoLineTitleStyle } from './FittedTitle';

/** The title of a screen. If it is too long for one line, it takes two lines in a smaller font. */
export const ScreenTitle = ({ title }: { title: string }) => (
  <FittedTitle role="heading" title={title} titleStyles={TITLE_STYLES} style={styles.title} />
);

const palette = common();

const TITLE_STYLES = [
  { fontSize: palette.FONT_SIZE_HEADER, lines: 1 },
  getTwoLineTitleStyle(palette.FONT_SIZE_TITLE),
  getTwoLineTitleStyle(palette.FONT_SIZE_SMALL),
];

const styles = StyleSheet.create({
  title: { color: palette.COLOR_TEXT_NORMAL, fontWeight: palette.FONT_WEIGHT_HEADER },
});
