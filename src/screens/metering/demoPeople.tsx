/*
 * Holds the sample people, the picture component and the map data made from them. The markers are
 * assembled once, while the module loads, by pairing the people with a separate list of
 * coordinates.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { MapMarker, Region } from '@/platform/map/MarkerMap.types';

/**
 * The order matters: the first entry gets the framed marker, and each index selects the coordinate
 * at the same index in the positions.
 */
export const demoPeople = [
  { id: 1, name: 'Ravi (You)', room: 'Living Room', distance: '0.5km', colour: '#3D7DCA' },
  { id: 2, name: 'Arjun (Brother)', room: 'Bed Room', distance: '0.1km', colour: '#B5533C' },
  { id: 3, name: 'Kiran (Son)', room: 'Play Ground', distance: '1.5km', colour: '#3C8D5A' },
];

type Person = (typeof demoPeople)[number];

/** Initial of a person, because the demo has no photos. */
export const PersonPicture = ({ name, colour }: Person) => (
  <View accessible role="img" aria-label={name} style={[styles.picture, { backgroundColor: colour }]}>
    <Text style={styles.letter}>{name[0]}</Text>
  </View>
);

export const startRegion: Region = {
  latitude: 19.06,
  longitude: 72.89,
  latitudeDelta: 0.0922,
  longitudeDelta: 0.0221,
};

/**
 * Has to stay above the markers, which read the frame style as soon as the module loads and not at
 * a later render.
 */
const styles = StyleSheet.create({
  picture: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  letter: { color: 'white', fontSize: 18, fontWeight: 'bold' },
  frame: {
    width: 90,
    height: 90,
    borderRadius: 45,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: '#3D7DCA',
    backgroundColor: 'rgba(61, 125, 202, 0.25)',
  },
});

/**
 * Needs an entry for each person, because a missing one would leave that marker's coordinate
 * undefined.
 */
const positions = [
  { latitude: 19.076, longitude: 72.88 },
  { latitude: 19.0762, longitude: 72.889 },
  { latitude: 19.069, longitude: 72.886 },
];

/** Markers of all family members. The user's own picture has a frame. */
export const peopleMarkers: MapMarker[] = demoPeople.map((person, index) => ({
  id: person.id,
  coordinate: positions[index],
  view:
    index === 0 ? (
      <View style={styles.frame}>
        <PersonPicture {...person} />
      </View>
    ) : (
      <PersonPicture {...person} />
    ),
}));
