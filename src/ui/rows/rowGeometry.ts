import type { ColorValue, DimensionValue, StyleProp, ViewStyle } from 'react-native';
import { isTablet } from '@/store/appUtils';
import { screenSize } from '../screenSize';
import { common } from '../theme';

const palette = common();

/** What every row takes. The first and the last row of a block round its ends. */
export interface RowGeometry {
  width?: DimensionValue;
  height?: number;
  backgroundColor?: ColorValue;
  borderRadius?: boolean;
  firstBorder?: boolean;
  lastBorder?: boolean;
  style?: StyleProp<ViewStyle>;
}

export const defaultRowWidth = (isTablet ? screenSize.width / 2 : screenSize.width) - 32;
const HEIGHT = 55;
const CARD_COLOR = palette.CARD_BACKGROUND_COLOR;

/** The row's frame, without its own `style`, and the properties that have no part in it. */
export function splitGeometry<Props extends RowGeometry>(props: Props, radius = 10) {
  const {
    width = defaultRowWidth,
    height = HEIGHT,
    backgroundColor = CARD_COLOR,
    borderRadius,
    firstBorder,
    lastBorder,
    ...rest
  } = props;
  const frame: StyleProp<ViewStyle> = [
    { width, height, backgroundColor },
    borderRadius && { borderRadius: radius },
    firstBorder && { borderTopLeftRadius: radius, borderTopRightRadius: radius },
    lastBorder && { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  ];
  return { frame, height, rest };
}
