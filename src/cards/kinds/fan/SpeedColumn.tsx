import { StyleSheet, Text, View } from 'react-native';
import { deviceStrings } from '@/strings';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { getPanelButtonStyles, type PanelButtonsStyle } from '../panelButtons';

const palette = common();

interface SpeedColumnProps extends PanelButtonsStyle {
  /** Number of speeds, including off. */
  count: number;
  /** Current speed, or undefined if it isn't known. */
  speed?: number;
  onChoose: (speed: number) => void;
}

/** Column of buttons for a fan's speeds, from off to the fastest. */
export function SpeedColumn({ count, speed, onChoose, ...buttonsStyle }: SpeedColumnProps) {
  const { color, column, button } = getPanelButtonStyles(buttonsStyle);
  return (
    <View role="radiogroup" aria-label={deviceStrings.fanSpeed} style={column}>
      {Array.from({ length: count }, (_, step) => (
        <PressArea
          // biome-ignore lint/suspicious/noArrayIndexKey: the index is the speed
          key={step}
          role="radio"
          aria-checked={step === speed}
          accessibilityLabel={`${step}`}
          onPress={() => onChoose(step)}
          style={button(step === speed)}
        >
          <Text style={[styles.number, { color: step === speed ? palette.STATUS_OFFLINE_COLOR : color }]}>
            {step}
          </Text>
        </PressArea>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  number: { fontSize: palette.FONT_SIZE_HEADER, fontWeight: palette.FONT_WEIGHT_HEADER },
});
