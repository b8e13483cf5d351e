import { StyleSheet, View } from 'react-native';
import { FixedSizeText } from '@/cards/tile/FixedSizeText';
import { fitTileTexts } from '@/cards/tile/fitTileTexts';
import { tileWidth } from '@/cards/tile/TileGrid';
import { settingStrings } from '@/strings';
import { Icon } from '@/ui';
import { common } from '@/ui/theme';

interface PreviewDeviceTileProps {
  iconSize: number;
  textSize: number;
}

/** Preview of a device tile, with a lamp that is on. */
export function PreviewDeviceTile({ iconSize, textSize }: PreviewDeviceTileProps) {
  const name = settingStrings.dimmerPreview;
  const room = settingStrings.roomNamePreview;
  const contentWidth = tileWidth - 2 * PADDING;
  const { roomSize } = fitTileTexts(
    name,
    room,
    { width: contentWidth, height: contentWidth - ICON_HEIGHT, maxLines: 1 },
    textSize,
  );
  const renderLine = (text: string) => (
    <FixedSizeText numberOfLines={1} style={[styles.text, { fontSize: roomSize }]}>
      {text}
    </FixedSizeText>
  );
  return (
    <View style={styles.tile}>
      <View style={styles.top}>
        <View style={styles.icon}>
          <Icon name="ic-zw-down-light" size={iconSize} color={palette.DEVICE_ICON_COLOR_ACTIVE} />
        </View>
        {renderLine(settingStrings.rightDeviceTitlePreview)}
      </View>
      <View>
        {renderLine(name)}
        {renderLine(room)}
      </View>
    </View>
  );
}

const palette = common();
const PADDING = 8;
const ICON_HEIGHT = 36;

const styles = StyleSheet.create({
  tile: {
    width: tileWidth,
    height: tileWidth,
    justifyContent: 'space-between',
    padding: PADDING,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: palette.DEVICE_BACKGROUND_COLOR_ACTIVE,
  },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  icon: { width: 44, height: ICON_HEIGHT, justifyContent: 'center' },
  text: { color: palette.DEVICE_TEXT_COLOR_ACTIVE },
});
