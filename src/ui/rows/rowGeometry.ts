import type { ColorValue, StyleProp, ViewStyle } from 'react-native';
import { common } from '../theme';
import { roomForLetters } from '../theme/letterScale';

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
/** Of rows whose list has to know it: they can't grow with their names. */
export const fixedRowHeight = HEIGHT * roomForLetters;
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
