import { StyleSheet, Text, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import { authStrings } from '@/strings';
import { Button } from '@/ui';
import { common } from '@/ui/theme';

const palette = common();

/** Stands in for a screen that isn't built yet. */
export function ComingLater({ title, back = true }: { title: string; back?: boolean }) {
  return (
    <View style={[styles.screen, { backgroundColor: palette.BACKGROUND_GRADIENT2 }]}>
      <Text role="heading" style={{ color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_HEADER }}>
        {title}
      </Text>
      {back && <Button title={authStrings.back} onPress={navigation.back} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 16 },
});
