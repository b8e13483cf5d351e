import { type ColorValue, StyleSheet, Text, View } from 'react-native';
import { usePressScale } from '@/devices/cards/tile/usePressScale';
import { isTablet } from '@/store/appUtils';
import { Icon } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { chosenIconSize } from '@/ui/theme/chosenIconSize';

interface RuleDeviceTileProps {
  width: number;
  deviceName: string;
  roomName?: string;
  iconName?: string;
  /** The delay of an action, or how a condition compares. */
  rightTitle?: string;
  /** What a condition compares with. */
  rightTitle2?: string;
  isActive: boolean;
  /** Of a colour light. */
  iconColor?: ColorValue;
  onPress?: () => void;
  onLongPress?: () => void;
}

const palette = common();

/** The square of a device in an editor, with what it is there for. */
export function RuleDeviceTile({
  width,
  deviceName,
  roomName,
  iconName,
  rightTitle,
  rightTitle2,
  isActive,
  iconColor = isActive ? palette.DEVICE_ICON_COLOR_ACTIVE : palette.DEVICE_ICON_COLOR_INACTIVE,
  onPress,
  onLongPress,
}: RuleDeviceTileProps) {
  const pressScale = usePressScale(true);
  const color = isActive ? palette.DEVICE_TEXT_COLOR_ACTIVE : palette.DEVICE_TEXT_COLOR_INACTIVE;
  const backgroundColor = isActive
    ? palette.DEVICE_BACKGROUND_COLOR_ACTIVE
    : palette.DEVICE_BACKGROUND_COLOR_INACTIVE;
  return (
    <PressArea
      accessibilityLabel={[deviceName, roomName, rightTitle, rightTitle2].filter(Boolean).join(', ')}
      onPress={onPress}
      onLongPress={() => {
        onLongPress?.();
        pressScale.release();
      }}
      delayLongPress={1000}
      {...pressScale.handlers}
      style={[styles.tile, { width, height: width, backgroundColor }, pressScale.style]}
    >
      <View style={styles.top}>
        <View style={styles.icon}>
          <Icon name={iconName} size={chosenIconSize().iconDeviceSizeBase} color={iconColor} />
        </View>
        <View style={styles.titles}>
          {[rightTitle, rightTitle2].map(
            (title, place) =>
              !!title && (
                // biome-ignore lint/suspicious/noArrayIndexKey: the lines are told apart by their places
                <Text key={place} numberOfLines={1} style={[styles.text, styles.atRight, { color }]}>
                  {title}
                </Text>
              ),
          )}
        </View>
      </View>
      {[deviceName, roomName].map(
        (line, place) =>
          !!line && (
            // biome-ignore lint/suspicious/noArrayIndexKey: the lines are told apart by their places
            <Text key={place} numberOfLines={1} style={[styles.text, { color }]}>
              {line}
            </Text>
          ),
      )}
    </PressArea>
  );
}

const styles = StyleSheet.create({
  tile: { overflow: 'hidden', padding: 8, borderRadius: 10, userSelect: 'none' },
  top: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  icon: { width: isTablet ? 54 : 44, height: 36 },
  titles: { flexShrink: 1 },
  text: { fontSize: palette.FONT_SIZE_CONTENT },
  atRight: { textAlign: 'right' },
});
