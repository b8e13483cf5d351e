import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { geocodeAddress } from '@/platform/phone/geocoder';
import type { FoundPlace } from '@/platform/phone/geocoder.types';
import { homeStrings } from '@/strings';
import { Row, SearchInput } from '@/ui';

const DEBOUNCE_MS = 300;

/** Search field for places. Choosing a result only moves the map. */
export function AddressSearch({ onChoose }: { onChoose: (position: FoundPlace['position']) => void }) {
  const [found, setFound] = useState<FoundPlace[]>([]);
  /** Text of the latest search. Results of earlier searches are ignored. */
  const latestSearch = useRef('');
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  const search = (typed: string) => {
    clearTimeout(pause.current);
    const text = typed.trim();
    latestSearch.current = text;
    const show = (places: FoundPlace[]) => latestSearch.current === text && setFound(places);
    if (text) pause.current = setTimeout(() => geocodeAddress(text).then(show, () => {}), DEBOUNCE_MS);
    else setFound([]);
  };
  return (
    <View style={styles.search}>
      <SearchInput
        width="100%"
        height={40}
        placeholder={homeStrings.address}
        maxLength={50}
        backgroundColor={DARK}
        color="white"
        canClear
        onChangeText={search}
      />
      {found.length > 0 && (
        <ScrollView keyboardShouldPersistTaps="handled" style={styles.results}>
          {found.map(({ formattedAddress, position }) => (
            <Row
              key={`${formattedAddress} ${position.lat} ${position.lng}`}
              backgroundColor="transparent"
              leftTitle={formattedAddress}
              leftTitleColor="white"
              onPress={() => {
                search('');
                onChoose(position);
              }}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const DARK = 'rgba(0, 0, 0, 0.6)';

const styles = StyleSheet.create({
  search: { position: 'absolute', top: 8, right: 8, left: 8, maxWidth: 480 },
  results: { maxHeight: 220, marginTop: 4, borderRadius: 10, backgroundColor: '#333' },
});
