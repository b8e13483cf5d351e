/*
 * Turns the sections of one tab into a flat list that can be searched and filtered. The search
 * text belongs to the tab, while the type filter comes from the parent; both are applied in one
 * step, which yields lines that are either a title or a device. The same lines go to the list and
 * to the parent's ref, so "select all" agrees with what is listed.
 */
import { type ReactElement, type RefObject, useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import {
  type DeviceSection,
  filterDeviceLines,
  getLineKey,
  useShouldRenderRows,
  useTrackListedDevices,
} from '@/cards/deviceManagement/deviceLines';
import { dismissOnDrag } from '@/platform/input/dismissOnDrag';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { Icon, KeyboardAwareFlatList } from '@/ui';
import { inputTextStyle } from '@/ui/fonts';
import { colours } from '../kit/colours';
import { ROW_HEIGHT } from './EngineerDeviceRow';

interface EngineerDevicePageProps {
  /**
   * Not read by the page itself, but meant for the `TabView` around it.
   */
  tabLabel: string;
  sections: readonly DeviceSection[];
  filter: string;
  /**
   * Has to be a new function whenever rows should look different, because the list gets it as
   * `extraData` and otherwise keeps the items it has rendered.
   */
  renderDevice: (device: DeviceRecord) => ReactElement;
  isShown: boolean;
  /** The visible tab stores its listed devices here, so that "select all" selects only those. */
  listedDevices: RefObject<DeviceRecord[]>;
}

/** Tab with the devices of a floor, grouped by room, or with the devices that have no room. */
export function EngineerDevicePage({
  sections,
  filter,
  renderDevice,
  isShown,
  listedDevices,
}: EngineerDevicePageProps) {
  const [search, setSearch] = useState('');
  const isReady = useShouldRenderRows(isShown);
  const lines = filterDeviceLines(sections, search, filter);
  useTrackListedDevices(lines, isShown, listedDevices);
  return (
    <>
      <View style={styles.search}>
        <Icon name="search" size={22} color={colours.note} />
        <TextInput
          value={search}
          onChangeText={setSearch}
          placeholder={deviceStrings.inputSearch}
          placeholderTextColor={colours.note}
          accessibilityLabel={deviceStrings.inputSearch}
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="search"
          style={styles.field}
        />
      </View>
      <KeyboardAwareFlatList
        data={lines}
        extraData={renderDevice}
        keyExtractor={getLineKey}
        renderItem={({ item }) => {
          // Until the hook allows real rows, each line is an empty box, titles included. It has
          // the height of a device row, so the list has about its final length from the start.
          if (!isReady) return <View style={styles.placeholder} />;
          // The two kinds of line are told apart by the presence of the `title` key, not by its
          // value.
          return 'title' in item ? (
            <Text role="heading" style={styles.title}>
              {item.title}
            </Text>
          ) : (
            renderDevice(item.device)
          );
        }}
        extraScrollHeight={54}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={dismissOnDrag}
        contentContainerStyle={styles.list}
      />
    </>
  );
}

const styles = StyleSheet.create({
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 40,
    marginHorizontal: 12,
    marginVertical: 8,
    paddingHorizontal: 10,
    borderRadius: 8,
    backgroundColor: colours.field,
  },
  field: { flex: 1, minWidth: 0, padding: 0, color: colours.text, fontSize: 16, ...inputTextStyle },
  title: { paddingHorizontal: 12, paddingTop: 14, paddingBottom: 4, color: colours.text, fontWeight: 'bold' },
  placeholder: {
    height: ROW_HEIGHT,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colours.line,
  },
  list: { paddingBottom: 40 },
});
