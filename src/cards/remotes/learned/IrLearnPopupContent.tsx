import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { common } from '@/ui/theme';

interface IrLearnPopupContentProps {
  title: string;
  content: string;
  /** Called when the popup closes or shows something else. */
  onUnmount: () => void;
}

const palette = common();

/** Content of the popup while an IR blaster learns or deletes a key. */
export function IrLearnPopupContent({ title, content, onUnmount }: IrLearnPopupContentProps) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: called once, on unmount
  useEffect(() => onUnmount, []);
  return (
    <View style={styles.box}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.content}>{content}</Text>
      <ActivityIndicator size="large" color={palette.COLOR_INDICATOR} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { height: 160, alignItems: 'center', justifyContent: 'center' },
  title: {
    marginBottom: 12,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
    color: palette.COLOR_TEXT_NORMAL,
  },
  content: {
    marginBottom: 16,
    fontSize: palette.FONT_SIZE_CONTENT,
    fontWeight: palette.FONT_WEIGHT_TITLE,
    color: palette.COLOR_TEXT_NORMAL,
    textAlign: 'center',
  },
});
