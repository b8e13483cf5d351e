import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Body } from '../bodies';
import { imgs } from '../theme';

/** The theme's pictures, and one that no screen shows. */
const pictures = () => ({ ...imgs(), 'connect-0': require('../../../assets/imgs/connection/connect-0.png') });

export const PicturesSection = () => (
  <Body>
    <ScrollView contentContainerStyle={styles.sheet}>
      {Object.entries(pictures()).map(([name, source]) => (
        <View key={name}>
          <Image source={source} resizeMode="contain" style={styles.picture} />
          <Text style={styles.name}>{name}</Text>
        </View>
      ))}
    </ScrollView>
  </Body>
);

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, padding: 12 },
  picture: { width: 170, height: 110 },
  name: { color: '#aaa', fontSize: 11, textAlign: 'center' },
});
