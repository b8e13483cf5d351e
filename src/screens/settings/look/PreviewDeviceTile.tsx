import { StyleSheet, Text, View } from 'react-native';
import { tileWidth } from '@/cards/tile/TileGrid';
import { settingStrings } from '@/strings';
import { Icon } from '@/ui';
import { common } from '@/ui/theme';

interface PreviewDeviceTileProps {
  iconSize: number;
  textSize: number;
}

/** A lamp as it stands among the home's devices. */
export function PreviewDeviceTile({ iconSize, textSize }: PreviewDeviceTileProps) {
  const line = (text: string) => (
    <Text numberOfLines={1} style={[styles.text, { fontSize: textSize }]}>
      {text}
    </Text>
  );
  return (
    <View style={styles.tile}>
      <View style={styles.top}>
        <View style={styles.icon}>
          <Icon name="ic-zw-down-light" size={iconSize} color={palette.DEVICE_ICON_COLOR_ACTIVE} />
        </View>
        {line(settingStrings.rightDeviceTitlePreview)}
      </View>
      <View>
        {line(settingStrings.dimmerPreview)}
        {line(settingStrings.roomNamePreview)}
      </View>
    </View>
  );
}

const palette = common();

const styles = StyleSheet.create({
  tile: {
    width: tileWidth,
    height: tileWidth,
    justifyContent: 'space-between',
    padding: 8,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: palette.DEVICE_BACKGROUND_COLOR_ACTIVE,
  },
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  icon: { width: 44, height: 36, justifyContent: 'center' },
  text: { color: palette.DEVICE_TEXT_COLOR_ACTIVE },
});
