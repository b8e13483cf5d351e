import { type ColorValue, ScrollView, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/platform/views/CachedImage';

export interface Tip {
  /** URL of the picture. */
  image: string;
  title: string;
  content: string;
}

export const TipPage = ({ tip, backgroundColor }: { tip: Tip; backgroundColor: ColorValue }) => (
  <ScrollView
    showsVerticalScrollIndicator={false}
    style={{ backgroundColor }}
    contentContainerStyle={styles.page}
  >
    <View style={styles.picture}>
      <CachedImage source={{ uri: tip.image }} style={StyleSheet.absoluteFill} />
    </View>
    <View style={styles.texts}>
      <Text role="heading" style={styles.title}>
        {tip.title}
      </Text>
      <Text style={styles.content}>{tip.content}</Text>
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  picture: { flex: 2, minHeight: 200 },
  texts: { flex: 1, gap: 8, padding: 16, paddingBottom: 44 },
  title: { color: 'white', fontSize: 20, fontWeight: '500' },
  content: { color: 'white', fontSize: 16 },
});
