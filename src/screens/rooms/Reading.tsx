/*
 * Shows an icon and a text side by side in white. The row ignores touches, so that presses reach
 * whatever lies beneath it.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/ui';
import { common } from '@/ui/theme';

const palette = common();

/** What a sensor measures, behind the glyph of its kind. */
export const Reading = ({ iconName, text }: { iconName: string; text: string }) => (
  <View style={styles.reading}>
    <Icon name={iconName} size={20} color="white" />
    <Text style={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  reading: { flexDirection: 'row', alignItems: 'center', gap: 4, pointerEvents: 'none' },
  text: { color: 'white', fontSize: palette.FONT_SIZE_CONTENT },
});
