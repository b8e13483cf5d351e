import type { ColorValue, DimensionValue, StyleProp, ViewStyle } from 'react-native';
import { isTablet } from '@/store/appUtils';
import { screenSize } from '../screenSize';
import { common } from '../theme';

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

export const rowDefaults = {
  width: (isTablet ? screenSize.width / 2 : screenSize.width) - 32,
  height: 55,
  backgroundColor: common().CARD_BACKGROUND_COLOR,
};

export function rowCorners(
  { borderRadius, firstBorder, lastBorder }: RowGeometry,
  radius = 10,
): StyleProp<ViewStyle> {
  return [
    borderRadius && { borderRadius: radius },
    firstBorder && { borderTopLeftRadius: radius, borderTopRightRadius: radius },
    lastBorder && { borderBottomLeftRadius: radius, borderBottomRightRadius: radius },
  ];
}
