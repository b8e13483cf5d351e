import { StyleSheet, Text } from 'react-native';
import { getColorName } from '@/devices';
import { Icon } from '@/ui/Icon';
import { PressArea } from '@/ui/press/PressArea';
import { usePressThrottle } from '@/ui/press/usePressThrottle';
import { common } from '@/ui/theme';

interface ColorRowProps {
  title?: string;
  color: string;
  isChosen: boolean;
  onPress: () => void;
}

const palette = common();
const DARK_COLORS = ['black', '#0000ff', '#ff0000'];

/** Row that is filled with the colour it selects. */
export function ColorRow({ title, color, isChosen, onPress }: ColorRowProps) {
  const throttled = usePressThrottle();
  const textColor = DARK_COLORS.includes(color) ? 'white' : 'black';
  return (
    <PressArea
      role="radio"
      aria-checked={isChosen}
      accessibilityLabel={title ?? getColorName(color)}
      onPress={() => throttled(onPress)}
      style={[styles.row, { backgroundColor: color }]}
    >
      <Text style={[styles.title, { color: textColor }]}>{title}</Text>
      {isChosen && <Icon name="check" size={24} color={textColor} />}
    </PressArea>
  );
}

const styles = StyleSheet.create({
  row: {
    height: 55,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  title: { fontSize: palette.FONT_SIZE_TITLE },
});
