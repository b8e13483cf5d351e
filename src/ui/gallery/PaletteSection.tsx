import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Body } from '../bodies';
import { common } from '../theme';

export const PaletteSection = () => (
  <Body>
    <ScrollView contentContainerStyle={styles.sheet}>
      {Object.entries(common()).map(([key, value]) => (
        <View key={key} style={styles.line}>
          <View
            style={[styles.colour, /^[#rwt]/.test(String(value)) && { backgroundColor: String(value) }]}
          />
          <Text style={styles.text}>
            {key} {value}
          </Text>
        </View>
      ))}
    </ScrollView>
  </Body>
);

const styles = StyleSheet.create({
  sheet: { padding: 12, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  colour: { width: 44, height: 22, borderRadius: 4 },
  text: { color: '#ddd', fontSize: 12 },
});
