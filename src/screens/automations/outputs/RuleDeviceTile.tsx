import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FixedSizeText } from '@/cards/tile/FixedSizeText';
import { fitTileTexts, LINE_HEIGHT_RATIO } from '@/cards/tile/fitTileTexts';
import { TileIcon } from '@/cards/tile/TileIcon';
import { usePressScale } from '@/cards/tile/usePressScale';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { getDeviceIconSize } from '@/ui/theme/selectedIconSizes';

interface RuleDeviceTileProps {
  width?: number;
  deviceName: string;
  roomName?: string;
  iconName?: string;
  /** The delay of an action, or the comparison sign of a condition. */
  rightTitle?: string;
  /** The action, or the value that a condition compares with. */
  rightTitle2?: string;
  /** Whether the tile has the colours of an active device. The colour props below override them. */
  isActive?: boolean;
  backgroundColor?: ColorValue;
  iconColor?: ColorValue;
  /** The colour of all texts. */
  titleColor?: ColorValue;
  /** The colour that a colour light will have. */
  lightColor?: ColorValue;
  /** Whether a press shows a ripple. If false, the tile fades instead. */
  materialButton?: boolean;
  style?: StyleProp<ViewStyle>;
  delayLongPress?: number;
  onPress?: () => void;
  onLongPress?: () => void;
}

const palette = common();
const PADDING = 8;
/** Largest sizes as fractions of the tile's inner width, so that the icon and three lines of text fit. */
const ICON_SIZE_RATIO = 0.38;
const FONT_SIZE_RATIO = 0.155;

/** Square tile of a device in an editor of scenes or rules. */
export function RuleDeviceTile({
  width = 108,
  deviceName,
  roomName,
  iconName,
  rightTitle,
  rightTitle2,
  isActive = false,
  backgroundColor = isActive
    ? palette.DEVICE_BACKGROUND_COLOR_ACTIVE
    : palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
  iconColor = isActive ? palette.DEVICE_ICON_COLOR_ACTIVE : palette.DEVICE_ICON_COLOR_INACTIVE,
  titleColor = isActive ? palette.DEVICE_TEXT_COLOR_ACTIVE : palette.DEVICE_TEXT_COLOR_INACTIVE,
  lightColor,
  materialButton = true,
  style,
  delayLongPress = 1000,
  onPress,
  onLongPress,
}: RuleDeviceTileProps) {
  const pressScale = usePressScale(true);
  const innerWidth = width - 2 * PADDING;
  const iconSize = getDeviceIconSize(innerWidth, ICON_SIZE_RATIO);
  const getTextStyle = (fontSize: number) => ({
    color: titleColor,
    fontSize,
    lineHeight: fontSize * LINE_HEIGHT_RATIO,
  });
  const maxFontSize = Math.min(palette.FONT_SIZE_CONTENT, innerWidth * FONT_SIZE_RATIO);
  const text = getTextStyle(maxFontSize);
  const heightAbove = iconSize + (rightTitle2 ? maxFontSize * LINE_HEIGHT_RATIO : 0);
  const { fontSize, lines, roomSize } = fitTileTexts(
    deviceName,
    roomName,
    { width: innerWidth, height: innerWidth - heightAbove, maxLines: 2 },
    maxFontSize,
  );
  return (
    <PressArea
      feedback={materialButton ? 'ripple' : 'fade'}
      accessibilityLabel={[deviceName, roomName, rightTitle, rightTitle2?.trim()].filter(Boolean).join(', ')}
      onPress={onPress}
      onLongPress={() => {
        onLongPress?.();
        pressScale.release();
      }}
      delayLongPress={delayLongPress}
      {...pressScale.handlers}
      style={[styles.tile, { width, height: width, backgroundColor }, pressScale.style, style]}
    >
      <View style={styles.top}>
        <TileIcon name={iconName} size={iconSize} color={iconColor} lightColor={lightColor} />
        <FixedSizeText style={[text, styles.atRight]}>{rightTitle}</FixedSizeText>
      </View>
      {!!rightTitle2 && (
        <FixedSizeText numberOfLines={1} style={[text, styles.atRight]}>
          {rightTitle2}
        </FixedSizeText>
      )}
      <FixedSizeText numberOfLines={lines} style={getTextStyle(fontSize)}>
        {deviceName}
      </FixedSizeText>
      {!!roomName && (
        <FixedSizeText numberOfLines={1} style={getTextStyle(roomSize)}>
          {roomName}
        </FixedSizeText>
      )}
    </PressArea>
  );
}

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', padding: PADDING, borderRadius: 10, userSelect: 'none' },
  top: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  atRight: { textAlign: 'right' },
});
