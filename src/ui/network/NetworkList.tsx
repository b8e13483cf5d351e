import type { ReactElement } from 'react';
import { FlatList, RefreshControl, StyleSheet } from 'react-native';
import { Row } from '../rows';
import { common } from '../theme';

interface NetworkListProps<Network> {
  networks: Network[];
  nameOf: (network: Network) => string | undefined;
  isOpen?: (network: Network) => boolean | undefined;
  isSearching: boolean;
  onSearch: () => void;
  onChoose: (network: Network) => void;
  /** In place of the networks when there are none. */
  empty?: ReactElement;
}

/** The Wi-Fi networks that a hub or a speaker sees. Pulling the list down searches anew. */
export const NetworkList = <Network,>({
  networks,
  nameOf,
  isOpen,
  isSearching,
  onSearch,
  onChoose,
  empty,
}: NetworkListProps<Network>) => (
  <FlatList
    data={networks}
    keyExtractor={(_, index) => String(index)}
    renderItem={({ item, index }) => (
      <Row
        firstBorder={index === 0}
        lastBorder={index === networks.length - 1}
        leftTitle={nameOf(item)}
        leftIconName={isOpen?.(item) ? 'wifi' : 'signal_wifi_4_bar_lock'}
        onPress={() => onChoose(item)}
      />
    )}
    ListEmptyComponent={empty}
    refreshControl={
      <RefreshControl refreshing={isSearching} onRefresh={onSearch} tintColor={common().COLOR_INDICATOR} />
    }
    contentContainerStyle={styles.list}
  />
);

const styles = StyleSheet.create({ list: { padding: 16 } });
