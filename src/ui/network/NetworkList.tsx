import { ActivityIndicator, FlatList, RefreshControl, StyleSheet, Text, View } from 'react-native';
import { ButtonOverlay } from '../buttons/ButtonOverlay';
import { Row } from '../rows';
import { common } from '../theme';

interface NetworkListProps<Network> {
  networks: Network[];
  getName: (network: Network) => string | undefined;
  isUnsecured?: (network: Network) => boolean | undefined;
  isSearching: boolean;
  onSearch: () => void;
  onChoose: (network: Network) => void;
  strings: Record<'searchingWifi' | 'noWifiFound' | 'searchAgain', string>;
}

/** The Wi-Fi networks within reach of a hub or a speaker. Pulling the list down searches again. */
export const NetworkList = <Network,>({
  networks,
  getName,
  isUnsecured,
  isSearching,
  onSearch,
  onChoose,
  strings,
}: NetworkListProps<Network>) => (
  <FlatList
    data={networks}
    keyExtractor={(_, index) => String(index)}
    renderItem={({ item, index }) => (
      <Row
        firstBorder={index === 0}
        lastBorder={index === networks.length - 1}
        leftTitle={getName(item)}
        leftIconName={isUnsecured?.(item) ? 'wifi' : 'signal_wifi_4_bar_lock'}
        onPress={() => onChoose(item)}
      />
    )}
    ListEmptyComponent={
      <View style={styles.empty}>
        {isSearching && <ActivityIndicator color={palette.COLOR_INDICATOR} />}
        <Text role="status" style={styles.text}>
          {isSearching ? strings.searchingWifi : strings.noWifiFound}
        </Text>
        {!isSearching && <ButtonOverlay title={strings.searchAgain} width={220} onPress={onSearch} />}
      </View>
    }
    refreshControl={
      <RefreshControl refreshing={isSearching} onRefresh={onSearch} tintColor={palette.COLOR_INDICATOR} />
    }
    contentContainerStyle={styles.list}
  />
);

const palette = common();

const styles = StyleSheet.create({
  list: { padding: 16 },
  empty: { alignItems: 'center', gap: 16, paddingVertical: 24 },
  text: { textAlign: 'center', fontSize: palette.FONT_SIZE_CONTENT, color: palette.COLOR_TEXT_NORMAL },
});
