import { type ColorValue, Pressable, StyleSheet } from 'react-native';
import { Icon } from '../Icon';

interface SquareCheckboxProps {
  checked?: boolean;
  onCheckedChange?: (checked: boolean) => void;
  fillColor?: ColorValue;
  /** The colour of the border while the box is ticked. */
  borderOnColor?: ColorValue;
  /** Colour of the tick, and of the border while the box isn't ticked. */
  borderOffColor?: ColorValue;
  accessibilityLabel: string;
}

/** A large box to tick, without a title. */
export const SquareCheckbox = ({
  checked = false,
  onCheckedChange,
  fillColor = 'green',
  borderOnColor = 'red',
  borderOffColor = 'black',
  accessibilityLabel,
}: SquareCheckboxProps) => (
  <Pressable
    role="checkbox"
    aria-checked={checked}
    accessibilityLabel={accessibilityLabel}
    onPress={() => onCheckedChange?.(!checked)}
    style={[
      styles.box,
      { backgroundColor: fillColor, borderColor: checked ? borderOnColor : borderOffColor },
    ]}
  >
    {checked && <Icon name="check" size={15} color={borderOffColor} />}
  </Pressable>
);

const styles = StyleSheet.create({
  box: {
    width: 40,
    height: 40,
    margin: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
});
