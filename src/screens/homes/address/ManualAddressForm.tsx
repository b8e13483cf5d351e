import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { blurWithKeyboard } from '@/platform/input/blurWithKeyboard';
import type { Coordinates } from '@/platform/map/HomeMap.types';
import type { AddressInfo } from '@/store/types';
import { homeStrings } from '@/strings';
import { KeyBoardScroll, RowInput } from '@/ui';
import { common } from '@/ui/theme';

interface ManualAddressFormProps {
  /** Initial text of the address field. Later changes are ignored. */
  name?: string;
  /** Centre of the map, once it shows a known place. */
  place?: Coordinates;
  onMove: (place: Coordinates) => void;
  onChange: (address?: AddressInfo) => void;
}

/** Form for the address and its coordinates, for builds without a places service. */
export function ManualAddressForm({
  name: initialName = '',
  place,
  onMove,
  onChange,
}: ManualAddressFormProps) {
  const [name, setName] = useState(initialName);
  const [typedCoordinates, setTypedCoordinates] = useState<string>();
  const isTyping = useRef(false);

  const position = typedCoordinates === undefined ? place : parseCoordinates(typedCoordinates);

  // biome-ignore lint/correctness/useExhaustiveDependencies: reports only changes of the shown values
  useEffect(() => {
    const location = position && { lat: position.latitude, lng: position.longitude };
    onChange(name.trim() ? { name, vicinity: name, geometry: location && { location } } : undefined);
  }, [name, position?.latitude, position?.longitude]);

  // Invalid coordinates stay in the field until the map is moved, so that the user can correct them.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the map has moved
  useEffect(() => {
    if (!isTyping.current) setTypedCoordinates(undefined);
  }, [place]);
  const moveMap = () => {
    isTyping.current = false;
    if (typedCoordinates?.trim() && !position) return;
    setTypedCoordinates(undefined);
    if (position && position !== place) onMove(position);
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
          placeholder={formatCoordinates(0, 0)}
          value={typedCoordinates ?? (place ? formatCoordinates(place.latitude, place.longitude) : '')}
          onChangeText={setTypedCoordinates}
          onFocus={() => {
            isTyping.current = true;
            blurWithKeyboard();
          }}
          onBlur={moveMap}
        />
      </View>
    </KeyBoardScroll>
  );
}

const formatCoordinates = (latitude: number, longitude: number) =>
  `${latitude.toFixed(5)}, ${longitude.toFixed(5)}`;

function parseCoordinates(text: string): Coordinates | undefined {
  const [latitude, longitude, ...others] = text
    .split(/[,;\s]+/)
    .filter(Boolean)
    .map(Number);
  const isValid = Math.abs(latitude) <= 90 && Math.abs(longitude) <= 180 && others.length === 0;
  return isValid ? { latitude, longitude } : undefined;
}

const palette = common();

const styles = StyleSheet.create({
  // Doesn't grow, so that the map above fills the remaining space.
  frame: { flexGrow: 0 },
  panel: { gap: 12, padding: 16 },
  guide: { color: palette.COLOR_TEXT_ACTIVE, fontSize: palette.FONT_SIZE_SMALL },
});
