import { type ReactElement, type RefObject, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  type DeviceSection,
  filterDeviceLines,
  getLineKey,
  useShouldRenderRows,
  useTrackListedDevices,
} from '@/cards/deviceManagement/deviceLines';
import { getAllTypeDevice } from '@/devices';
import { dismissOnDrag } from '@/platform/input/dismissOnDrag';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { ActionSheet, ButtonIcon, KeyboardAwareFlatList, SearchInput, tabBarPadding } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import type { SheetHandle } from '@/ui/sheets/useSheet';
import { common } from '@/ui/theme';
import { uiStrings } from '@/ui/uiStrings';
import { ROW_HEIGHT } from './DeviceRow';

interface DeviceTabProps {
  tabLabel: string;
  sections: readonly DeviceSection[];
  renderDevice: (device: DeviceRecord) => ReactElement;
  /** Whether the tab is in front. Its rows are rendered when it comes to the front for the first time. */
  isShown: boolean;
  /** The visible tab stores its listed devices here, so that "select all" selects only those. */
  listedDevices: RefObject<DeviceRecord[]>;
  hasSearch?: boolean;
}

const ALL_TYPES = '-1';

/** A list of devices under the names of their rooms, with filters for name and type. */
export function DeviceTab({
  sections,
  renderDevice,
  isShown,
  listedDevices,
  hasSearch = false,
}: DeviceTabProps) {
  const [search, setSearch] = useState('');
  const [type, setType] = useState(ALL_TYPES);
  const filterSheet = useRef<SheetHandle>(null);
  const types = getAllTypeDevice();

  const isReady = useShouldRenderRows(isShown);
  const lines = filterDeviceLines(sections, search, type);
  // Filters that are in use stay visible, so that the user can reset them.
  const isSearched = hasSearch || search !== '' || type !== ALL_TYPES;
  useTrackListedDevices(lines, isShown, listedDevices);

  return (
    <>
      <KeyboardAwareFlatList
        data={lines}
        extraData={renderDevice}
        keyExtractor={getLineKey}
        renderItem={({ item }) => {
          if (!isReady) return <View style={styles.placeholder} />;
          return 'title' in item ? (
            <Text role="heading" numberOfLines={1} style={styles.title}>
              {item.title}
            </Text>
          ) : (
            renderDevice(item.device)
          );
        }}
        ListHeaderComponent={
          isSearched ? (
            <View style={styles.header}>
              <SearchInput
                width="100%"
                placeholder={deviceStrings.inputSearch}
                onChangeText={setSearch}
                style={styles.search}
              />
              <ButtonIcon
                iconName="filter"
                accessibilityLabel={types.find((row) => row.type === type)?.name}
                onPress={() => filterSheet.current?.show()}
              />
            </View>
          ) : null
        }
        ListEmptyComponent={
          <EmptyListMessage
            text={
              sections.some(({ devices }) => devices.length > 0)
                ? uiStrings.nothingFound
                : emptyStrings.devices
            }
          />
        }
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={dismissOnDrag}
        contentContainerStyle={styles.list}
      />
      {isSearched && (
        <ActionSheet
          ref={filterSheet}
          defaultWidth
          renderCheckSelect
          checkSelect={types.findIndex((row) => row.type === type)}
          options={types.map((row) => ({ title: row.name, onPress: () => setType(row.type) }))}
          bottomTitle={deviceStrings.cancel}
        />
      )}
    </>
  );
}

const palette = common();

const styles = StyleSheet.create({
  list: { padding: 16, paddingBottom: tabBarPadding },
  header: { flexDirection: 'row', alignItems: 'center', gap: 4, marginBottom: 16 },
  search: { flexShrink: 1 },
  title: {
    marginTop: 4,
    marginBottom: 8,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
  },
  placeholder: {
    height: ROW_HEIGHT,
    marginBottom: 12,
    borderRadius: 13,
    backgroundColor: palette.DEVICE_BACKGROUND_COLOR_INACTIVE,
  },
});
