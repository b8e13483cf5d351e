import { StyleSheet, Text } from 'react-native';
import { Icon } from '@/ui';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';

export const SelectionButton = (props: { iconName: string; title: string; onPress: () => void }) => (
  <PressArea onPress={props.onPress} style={styles.button}>
    <Icon name={props.iconName} size={24} color={palette.PANNEL_ICON_ACTIVE} />
    <Text numberOfLines={1} style={styles.title}>
      {props.title}
    </Text>
  </PressArea>
);

const palette = common();
const styles = StyleSheet.create({
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { flexShrink: 1, color: palette.PANNEL_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_CONTENT },
});
