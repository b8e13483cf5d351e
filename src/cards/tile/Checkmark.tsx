import { type ColorValue, StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/Icon';
import { common } from '@/ui/theme';

interface CheckmarkProps {
  isChosen: boolean;
  chosenColor?: ColorValue;
  emptyColor?: ColorValue;
}

const palette = common();

/** Round check mark that shows whether a tile or a row is selected. */
export const Checkmark = ({
  isChosen,
  chosenColor = palette.DEVICE_ICON_COLOR_ACTIVE,
  emptyColor = palette.DEVICE_ICON_COLOR_INACTIVE,
}: CheckmarkProps) => (
  <View
    style={[
      styles.checkmark,
      isChosen ? { backgroundColor: chosenColor } : { borderWidth: 1, borderColor: emptyColor },
    ]}
  >
    {isChosen && <Icon name="check" size={24} color={palette.DEVICE_BACKGROUND_COLOR_ACTIVE} />}
  </View>
);

const styles = StyleSheet.create({
  checkmark: { width: 28, height: 28, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
});
