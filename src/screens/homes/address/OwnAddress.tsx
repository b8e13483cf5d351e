import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Coordinates } from '@/platform/map/HomeMap.types';
import type { AddressInfo } from '@/store/types';
import { homeStrings } from '@/strings';
import { KeyBoardScroll, RowInput } from '@/ui';
import { common } from '@/ui/theme';

interface OwnAddressProps {
  /** Of the present address. */
  name?: string;
  /** The middle of the map. */
  place: Coordinates;
  onMove: (place: Coordinates) => void;
  onChange: (address?: AddressInfo) => void;
}

/** In a build without a service for places, the user types what that would know. */
export function OwnAddress({ name: firstName = '', place, onMove, onChange }: OwnAddressProps) {
  const [name, setName] = useState(firstName);
  const [typedPlace, setTypedPlace] = useState<string>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: follows what the user sees
  useEffect(() => {
    const location = { lat: place.latitude, lng: place.longitude };
    onChange(name.trim() ? { name, vicinity: name, geometry: { location } } : undefined);
  }, [name, place]);

  const goThere = () => {
    const wanted = typedPlace === undefined ? undefined : parsePlace(typedPlace);
    setTypedPlace(undefined);
    if (wanted) onMove(wanted);
  };
  return (
    <KeyBoardScroll style={styles.frame} contentContainerStyle={styles.panel}>
      <Text style={styles.guide}>{homeStrings.noPlaces}</Text>
      <View>
        <RowInput
          firstBorder
          leftRightRatio={false}
          leftTitle={homeStrings.address}
          placeholder={homeStrings.selectAddress}
          value={name}
          onChangeText={setName}
        />
        <RowInput
          lastBorder
          leftRightRatio={false}
          leftTitle={homeStrings.latitudeLongitude}
          keyboardType="numbers-and-punctuation"
          returnKeyType="done"
          value={typedPlace ?? `${place.latitude.toFixed(5)}, ${place.longitude.toFixed(5)}`}
          onChangeText={setTypedPlace}
          onBlur={goThere}
        />
      </View>
    </KeyBoardScroll>
  );
}

function parsePlace(text: string): Coordinates | undefined {
  const [latitude, longitude, ...more] = text.split(/[,;\s]+/).map(Number);
  const isPlace = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 && more.length === 0;
  return isPlace ? { latitude, longitude } : undefined;
}

const palette = common();

const styles = StyleSheet.create({
  // The map takes what is left.
  frame: { flexGrow: 0 },
  panel: { gap: 12, padding: 16 },
  guide: { color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_SMALL },
});
