import { StyleSheet, Text, View } from 'react-native';
import { deviceStrings } from '@/strings';
import { focusRingInside } from '@/ui/press/focusRing';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { PANEL_HEIGHT, PANEL_WIDTH } from '../PanelColumn';

const palette = common();

interface SpeedColumnProps {
  /** Off included. */
  count: number;
  /** None while it isn't known. */
  speed?: number;
  onChoose: (speed: number) => void;
}

/** A fan's speeds from off to the fastest. */
export const SpeedColumn = ({ count, speed, onChoose }: SpeedColumnProps) => (
  <View role="radiogroup" aria-label={deviceStrings.fanSpeed} style={styles.speeds}>
    {Array.from({ length: count }, (_, step) => (
      <PressArea
        // biome-ignore lint/suspicious/noArrayIndexKey: a speed is its number
        key={step}
        role="radio"
        aria-checked={step === speed}
        accessibilityLabel={`${step}`}
        onPress={() => onChoose(step)}
        style={[styles.speed, step === speed && styles.current]}
      >
        <Text style={[styles.number, step === speed && styles.currentNumber]}>{step}</Text>
      </PressArea>
    ))}
  </View>
);

const styles = StyleSheet.create({
  speeds: { width: PANEL_WIDTH, height: PANEL_HEIGHT, borderRadius: 38, overflow: 'hidden' },
  speed: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.1)',
    ...focusRingInside,
  },
  current: { backgroundColor: palette.BACKGROUND_COLOR_CARD },
  number: {
    fontSize: palette.FONT_SIZE_HEADER,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    color: palette.BACKGROUND_COLOR_CARD,
  },
  currentNumber: { color: palette.STATUS_OFFLINE_COLOR },
});
