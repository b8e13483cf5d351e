/*
 * Lays a panel with a list of people over the lower part of a map. The markers and the rows are
 * both derived from the same constant people, so a person has the same picture in both. Neither
 * component keeps state, and the panel lets touches through to the map.
 */
import { StyleSheet, Text, View } from 'react-native';
import { MarkerMap } from '@/platform/map/MarkerMap';
import { common } from '@/ui/theme';
import { demoPeople, PersonPicture, peopleMarkers, startRegion } from './demoPeople';

/** Map with the family members, and a list of where each of them is. */
export const PersonLocator = () => (
  <View style={styles.full}>
    <MarkerMap start={startRegion} markers={peopleMarkers} />
    <FamilyFinderPanel />
  </View>
);

/**
 * The rows follow the order of the people. A row takes at least 16 + 43 = 59 in height, so three
 * rows need 177 of the panel's fixed 330. The panel doesn't scroll, so more people would need a
 * higher one.
 */
export const FamilyFinderPanel = () => (
  <View style={styles.panel}>
    <View style={styles.handle} />
    <Text role="heading" style={styles.title}>
      Family Finder
    </Text>
    <View style={styles.divider} />
    {demoPeople.map((person) => (
      <View key={person.id} style={styles.person}>
        <View style={styles.disc}>
          <PersonPicture {...person} />
        </View>
        <View style={styles.texts}>
          <Text style={styles.text}>{person.name}</Text>
          <Text style={styles.room}>{person.room}</Text>
        </View>
        <Text style={styles.text}>{person.distance}</Text>
      </View>
    ))}
  </View>
);

const palette = common();

/**
 * With pointerEvents set to none, the panel and its children ignore touches, and a drag that
 * starts on it moves the map below. A button placed in the panel wouldn't react. The disc of 43
 * leaves a white ring of 1.5 around the picture of 40.
 */
const styles = StyleSheet.create({
  full: { flex: 1 },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 330,
    paddingTop: 10,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: palette.BACKGROUND_GRADIENT2,
    pointerEvents: 'none',
  },
  handle: { alignSelf: 'center', width: 21, height: 2, backgroundColor: palette.COLOR_TEXT_NORMAL },
  title: { padding: 16, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_HEADER },
  divider: { height: StyleSheet.hairlineWidth, backgroundColor: palette.COLOR_SEPARATOR },
  person: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 16 },
  disc: {
    width: 43,
    height: 43,
    borderRadius: 21.5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
  texts: { flex: 1 },
  text: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
  room: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_SMALL },
});
