import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { Body } from '../bodies';
import { Icon } from '../Icon';
import { icons } from '../icons/iconSelection.json';
import materialGlyphs from '../icons/materialGlyphs.json';
import { MaterialIcon } from '../MaterialIcon';
import { common } from '../theme';

const sets = [
  { Glyph: Icon, names: icons.map(({ properties }) => properties.name) },
  { Glyph: MaterialIcon, names: Object.keys(materialGlyphs) },
];

export const IconsSection = () => (
  <Body>
    <ScrollView contentContainerStyle={styles.sheet}>
      {sets.map(({ Glyph, names }) =>
        names.map((name) => (
          <View key={name} style={styles.cell}>
            <Glyph name={name} size={36} color={common().COLOR_ICON_NORMAL} />
            <Text style={styles.name}>{name}</Text>
          </View>
        )),
      )}
    </ScrollView>
  </Body>
);

const styles = StyleSheet.create({
  sheet: { flexDirection: 'row', flexWrap: 'wrap', paddingBottom: 40 },
  cell: { width: 92, height: 80, alignItems: 'center', paddingTop: 8 },
  name: { color: '#aaa', fontSize: 10, textAlign: 'center' },
});
