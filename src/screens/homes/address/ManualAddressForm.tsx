import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Coordinates } from '@/platform/map/HomeMap.types';
import type { AddressInfo } from '@/store/types';
import { homeStrings } from '@/strings';
import { KeyBoardScroll, RowInput } from '@/ui';
import { common } from '@/ui/theme';

interface ManualAddressFormProps {
  /** The current address, read only on the first render. */
  name?: string;
  /** Centre of the map, once it shows a known place. */
  place?: Coordinates;
  onMove: (place: Coordinates) => void;
  onChange: (address?: AddressInfo) => void;
}

/** Form for the address and its coordinates, for builds without a places service. */
export function ManualAddressForm({ name: firstName = '', place, onMove, onChange }: ManualAddressFormProps) {
  const [name, setName] = useState(firstName);
  const [typedPlace, setTypedPlace] = useState<string>();
  const isTyping = useRef(false);

  const wanted = typedPlace === undefined ? place : parsePlace(typedPlace);

  // biome-ignore lint/correctness/useExhaustiveDependencies: reports only changes of the shown values
  useEffect(() => {
    const location = wanted && { lat: wanted.latitude, lng: wanted.longitude };
    onChange(name.trim() ? { name, vicinity: name, geometry: location && { location } } : undefined);
  }, [name, wanted?.latitude, wanted?.longitude]);

  // An invalid place stays in the field for correction until the map is moved.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the map has moved
  useEffect(() => {
    if (!isTyping.current) setTypedPlace(undefined);
  }, [place]);
  const goThere = () => {
    isTyping.current = false;
    if (typedPlace?.trim() && !wanted) return;
    setTypedPlace(undefined);
    if (wanted && wanted !== place) onMove(wanted);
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
          placeholder={coordinates(0, 0)}
          value={typedPlace ?? (place ? coordinates(place.latitude, place.longitude) : '')}
          onChangeText={setTypedPlace}
          onFocus={() => {
            isTyping.current = true;
          }}
          onBlur={goThere}
        />
      </View>
    </KeyBoardScroll>
  );
}

const coordinates = (latitude: number, longitude: number) =>
  `${latitude.toFixed(5)}, ${longitude.toFixed(5)}`;

function parsePlace(text: string): Coordinates | undefined {
  const [latitude, longitude, ...more] = text
    .split(/[,;\s]+/)
    .filter(Boolean)
    .map(Number);
  const isPlace = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 && more.length === 0;
  return isPlace ? { latitude, longitude } : undefined;
}

const palette = common();

const styles = StyleSheet.create({
  // The map fills the remaining space.
  frame: { flexGrow: 0 },
  panel: { gap: 12, padding: 16 },
  guide: { color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_SMALL },
});
