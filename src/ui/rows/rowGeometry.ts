import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { fontScale } from '@/platform/views/fontScale';
import { common } from '../theme';

const palette = common();

/** Props that all rows have. `firstBorder` and `lastBorder` round the ends of a block of rows. */
export interface RowGeometry {
  height?: number;
  backgroundColor?: ColorValue;
  borderRadius?: boolean;
  firstBorder?: boolean;
  lastBorder?: boolean;
  style?: StyleProp<ViewStyle>;
}

const HEIGHT = 55;
export const LINE_HEIGHT = 1.25 * palette.FONT_SIZE_TITLE * fontScale;
/** Space above and below texts of several lines. */
export const ROW_PADDING = 7;
/** Row height with room for two lines, for lists that have to know the height in advance. */
export const fixedRowHeight = Math.max(HEIGHT, 2 * LINE_HEIGHT + 2 * ROW_PADDING);
const CARD_COLOR = palette.CARD_BACKGROUND_COLOR;

/** Splits a row's props into the style of its frame, its height, and the rest. The prop `style` stays in the rest. */
export function splitGeometryProps<Props extends RowGeometry>(props: Props, radius = 10) {
  const {
    height = HEIGHT,
    backgroundColor = CARD_COLOR,
    borderRadius,
    firstBorder,
    lastBorder,
    ...rest
  } = props;
  const frame: StyleProp<ViewStyle> = [
    { width: '100%', height, backgroundColor },
    borderRadius && { borderRadius: radius },
    firstBorder && { borderTopLeftRadius: radius, borderTopRightRadius: radius },
    lastBorder && { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  ];
  return { frame, height, rest };
}
