import { type ColorValue, PixelRatio, type StyleProp, type ViewStyle } from 'react-native';
import { common } from '../theme';

const palette = common();

/** What every row takes. The first and the last row of a block round its ends. */
export interface RowGeometry {
  height?: number;
  backgroundColor?: ColorValue;
  borderRadius?: boolean;
  firstBorder?: boolean;
  lastBorder?: boolean;
  style?: StyleProp<ViewStyle>;
}

const HEIGHT = 55;
export const LINE_HEIGHT = 1.25 * palette.FONT_SIZE_TITLE * PixelRatio.getFontScale();
/** The height of rows in lists that have to know it beforehand: there is room for two lines. */
export const fixedRowHeight = Math.max(HEIGHT, 2 * LINE_HEIGHT + 4);
const CARD_COLOR = palette.CARD_BACKGROUND_COLOR;

/** The row's frame, without its own `style`, and the properties that have no part in it. */
export function splitGeometry<Props extends RowGeometry>(props: Props, radius = 10) {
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
