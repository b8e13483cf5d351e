import { StyleSheet } from 'react-native';
import { common } from '../theme';
import { FittedTitle, inTwoLines } from './FittedTitle';

/** The name of a screen. One that is too long for its line takes two of smaller letters, or of still smaller ones. */
export const ScreenTitle = ({ title }: { title: string }) => (
  <FittedTitle role="heading" title={title} looks={LOOKS} style={styles.title} />
);

const palette = common();

const LOOKS = [
  { fontSize: palette.FONT_SIZE_HEADER, lines: 1 },
  inTwoLines(palette.FONT_SIZE_TITLE),
  inTwoLines(palette.FONT_SIZE_SMALL),
];

const styles = StyleSheet.create({
  title: { color: palette.COLOR_TEXT_NORMAL, fontWeight: palette.FONT_WEIGHT_HEADER },
});
