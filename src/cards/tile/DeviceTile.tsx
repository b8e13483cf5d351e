import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '@/ui/Icon';
import { PressArea, type PressAreaProps } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { getDeviceIconSize } from '@/ui/theme/selectedIconSizes';
import { FixedSizeText } from './FixedSizeText';
import { fitTileTexts, getMaxNameFontSize, LINE_HEIGHT_RATIO } from './fitTileTexts';

interface DeviceTileProps extends Omit<PressAreaProps, 'children'> {
  /** Width and height of the square that the tile fills. */
  width?: number;
  iconColor?: ColorValue;
  backgroundColor?: ColorValue;
  /** The colour of both texts. */
  titleColor?: ColorValue;
  /** The style of the box around the texts. */
  stylesBottom?: StyleProp<ViewStyle>;
  iconName?: string;
  deviceName: string;
  /** Name of the room, on a line of its own. An empty string leaves that line blank. */
  roomName?: string;
}

const palette = common();
const PADDING = 8;
/** Largest icon, as a fraction of the tile's inner width. */
const MAX_ICON_RATIO = 0.42;

/** Tile with a device's icon, name and room, but without its state. */
export function DeviceTile({
  width = 108,
  iconColor = palette.COLOR_ICON_NORMAL,
  backgroundColor = palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
  titleColor = palette.COLOR_TEXT_NORMAL,
  stylesBottom,
  iconName,
  deviceName,
  roomName,
  style,
  ...pressAreaProps
}: DeviceTileProps) {
  const innerWidth = width - 2 * PADDING;
  const iconSize = getDeviceIconSize(innerWidth, MAX_ICON_RATIO);
  const { fontSize, lines, roomSize } = fitTileTexts(
    deviceName,
    roomName,
    { width: innerWidth, height: innerWidth - iconSize, maxLines: 2 },
    getMaxNameFontSize(innerWidth, palette.FONT_SIZE_CONTENT),
  );
  const getTextStyle = (size: number) => ({
    color: titleColor,
    fontSize: size,
    lineHeight: size * LINE_HEIGHT_RATIO,
  });
  return (
    <PressArea
      accessibilityLabel={[deviceName, roomName].filter(Boolean).join(', ')}
      {...pressAreaProps}
      style={[styles.tile, { backgroundColor }, style]}
    >
      {!!iconName && <Icon name={iconName} size={iconSize} color={iconColor} />}
      <View style={[styles.texts, stylesBottom]}>
        <FixedSizeText numberOfLines={lines} style={getTextStyle(fontSize)}>
          {deviceName}
        </FixedSizeText>
        {roomName !== undefined && (
          <FixedSizeText numberOfLines={1} style={getTextStyle(roomSize)}>
            {roomName}
          </FixedSizeText>
        )}
      </View>
    </PressArea>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    padding: PADDING,
    borderRadius: 10,
    overflow: 'hidden',
  },
  texts: { marginTop: 'auto' },
});
