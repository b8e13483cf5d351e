import { FlatList, StyleSheet, Text, View } from 'react-native';
import type { AddressInfo } from '@/store/types';
import { homeStrings } from '@/strings';
import { Row } from '@/ui';

interface PlaceListProps {
  places: AddressInfo[];
  chosen?: AddressInfo;
  onChoose: (place: AddressInfo) => void;
}

/** The places nearest to the middle of the map. */
export const PlaceList = ({ places, chosen, onChoose }: PlaceListProps) => (
  <View style={styles.sheet}>
    <View style={styles.header}>
      <Text role="heading" style={styles.title}>
        {homeStrings.chooseAddress}
      </Text>
      <Text style={styles.guide}>{homeStrings.chooseAddressGuide}</Text>
    </View>
    <FlatList
      data={places}
      keyExtractor={({ id, place_id }, index) => id ?? place_id ?? String(index)}
      renderItem={({ item }) => (
        <Row
          height={54}
          backgroundColor={isSamePlace(item, chosen) ? '#DFDFDF' : 'white'}
          leftTitle={item.name}
          leftTitleColor="black"
          onPress={() => onChoose(item)}
        />
      )}
    />
  </View>
);

/** Compares the `place_id` if there is no `id`, because newer responses of the places service contain no `id`. */
const isSamePlace = (one: AddressInfo, other?: AddressInfo): boolean =>
  !!other && (one.id ?? one.place_id) === (other.id ?? other.place_id);

const styles = StyleSheet.create({
  sheet: { height: '42%', backgroundColor: 'white' },
  header: { gap: 4, paddingHorizontal: 16, paddingVertical: 10 },
  title: { color: 'black', fontSize: 15, fontWeight: 'bold' },
  guide: { color: '#444', fontSize: 12 },
});
