/*
 * Shows one gallery section at a time under a horizontal menu of section names. A press in the
 * menu stores a name, and the name selects the component to render. The store provider surrounds
 * everything, so each section can read from Redux.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { Provider } from 'react-redux';
import { galleryOptions } from './galleryOptions';
import { galleryStore } from './galleryStore';
import { sections } from './sections';

const names = Object.keys(sections);

export function Gallery() {
  // A name that `sections` doesn't have falls back to the first one, since rendering an undefined
  // component would throw.
  const [name, setName] = useState(galleryOptions.section in sections ? galleryOptions.section : names[0]);
  const Section = sections[name];
  return (
    <Provider store={galleryStore}>
      <View style={styles.page}>
        <ScrollView horizontal style={styles.menu} contentContainerStyle={styles.names}>
          {names.map((other) => (
            <Pressable key={other} role="link" onPress={() => setName(other)}>
              <Text style={[styles.name, other === name && styles.chosen]}>{other}</Text>
            </Pressable>
          ))}
        </ScrollView>
        <View style={styles.content}>
          <Section key={name} />
        </View>
      </View>
    </Provider>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#222' },
  menu: { flexGrow: 0 },
  names: { padding: 8, gap: 14 },
  name: { color: '#999', fontSize: 13 },
  chosen: { color: '#fff', fontWeight: '700' },
  content: { flex: 1 },
});
