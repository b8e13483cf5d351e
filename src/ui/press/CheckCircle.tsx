import { type ColorValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Icon } from '../Icon';
import { PressArea } from './PressArea';

interface CheckCircleProps {
  label: string;
  isChosen: boolean;
  onPress: () => void;
  color: ColorValue;
  style?: StyleProp<ViewStyle>;
}

/** Round check box of a row, for selecting several rows. */
export const CheckCircle = ({ label, isChosen, onPress, color, style }: CheckCircleProps) => (
  <PressArea
    role="checkbox"
    aria-checked={isChosen}
    accessibilityLabel={label}
    hitSlop={8}
    onPress={onPress}
    style={[styles.circle, style]}
  >
    {isChosen && <Icon name="check" size={24} color={color} />}
  </PressArea>
);

const styles = StyleSheet.create({
  circle: {
    width: 28,
    height: 28,
    borderRadius: 14,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
});
