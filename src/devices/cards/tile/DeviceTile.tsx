/*
 * Draws a pressable tile with an icon in its upper half and the device's name, and perhaps its
 * room, in the lower one. The tile stretches to its parent, which therefore sets the size.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { PressArea, type PressAreaProps } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { chosenIconSize } from '@/ui/theme/chosenIconSize';

/**
 * Other press props go to the PressArea after the tile's own label, so a given accessibilityLabel
 * replaces the one built from the names. A given style is applied over the tile's.
 */
interface DeviceTileProps extends Omit<PressAreaProps, 'children'> {
  /**
   * Without an icon the upper half stays empty, so the name doesn't move.
   */
  iconName?: string;
  /**
   * With roomName undefined the name is centred and may take two lines. Any string, even an empty
   * one, limits it to one line and keeps a second line below.
   */
  deviceName: string;
  /** A second line, which stays free for a device without a room. */
  roomName?: string;
}

const palette = common();

/** A device by its looks alone: it tells no state. It fills its place. */
export const DeviceTile = ({ iconName, deviceName, roomName, style, ...press }: DeviceTileProps) => (
  <PressArea
    accessibilityLabel={[deviceName, roomName].filter(Boolean).join(', ')}
    {...press}
    style={[styles.tile, style]}
  >
    <View style={styles.half}>
      {!!iconName && (
        <Icon
          name={iconName}
          size={chosenIconSize().iconDeviceSizeBase}
          color={palette.DEVICE_ICON_COLOR_INACTIVE}
        />
      )}
    </View>
    <View style={[styles.half, roomName === undefined ? styles.middle : styles.end]}>
      <Text numberOfLines={roomName === undefined ? 2 : 1} style={styles.text}>
        {deviceName}
      </Text>
      {roomName !== undefined && (
        <Text numberOfLines={1} style={styles.text}>
          {roomName}
        </Text>
      )}
    </View>
  </PressArea>
);

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    padding: 8,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
  },
  half: { flex: 1 },
  middle: { justifyContent: 'center' },
  end: { justifyContent: 'flex-end' },
  text: { color: palette.DEVICE_ICON_COLOR_INACTIVE, fontSize: palette.FONT_SIZE_CONTENT },
});
