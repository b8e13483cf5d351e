/*
 * Draws one preset key of an air conditioner remote. A learned key shows the lines of its setting
 * as text, and any other key shows an icon. Label and press handlers go straight to the press
 * area, so the caller decides what a tap does.
 */
import { StyleSheet, Text } from 'react-native';
import { getPresetLines } from '@/devices';
import { device } from '@/platform/device';
import type { IrPreset } from '@/store/types';
import { Blur } from '@/ui/Blur';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

interface IrAirPresetKeyProps {
  isLearned: boolean;
  accessibilityLabel: string;
  /** Setting that the key's command sends. */
  arrIr?: IrPreset;
  onPress: () => void;
  onLongPress: () => void;
}

const isIos = device.os === 'ios';
const palette = common();

/** Key that sends a complete setting to an air conditioner. */
export function IrAirPresetKey({ isLearned, arrIr, ...press }: IrAirPresetKeyProps) {
  return (
    <PressArea delayPressIn={0} {...press} style={styles.key}>
      {isIos && <Blur />}
      {isLearned ? (
        getPresetLines(arrIr).map((line) => (
          <Text key={line} numberOfLines={1} style={styles.text}>
            {line}
          </Text>
        ))
      ) : (
        <Icon name="icon-ir-tv-volume-up" size={45} color={palette.IR_COLOR_ACTIVE} />
      )}
    </PressArea>
  );
}

/**
 * Three keys of 31% take 93% of a row, which leaves 7% for the gaps between them. The hidden
 * overflow clips the iOS blur to the rounded corners; other systems get a translucent background
 * instead.
 */
const styles = StyleSheet.create({
  key: {
    width: '31%',
    height: 95,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    overflow: 'hidden',
    backgroundColor: isIos ? 'transparent' : 'rgba(255, 255, 255, 0.3)',
  },
  text: { fontSize: palette.FONT_SIZE_CONTENT, color: palette.IR_COLOR_ACTIVE },
});
