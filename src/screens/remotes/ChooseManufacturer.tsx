/*
 * Lists the manufacturers that the code library has for one kind of appliance, grouped by first
 * letter, with a strip of letters to jump by. The names go from the library hook through
 * `sortByFirstLetter`, and both the rows and the strip are built from that result, so they can't
 * disagree. A press passes the name, the kind and the device record on to the screen that tries
 * the code sets.
 */
import { useMemo, useRef } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { connection } from '@/connection';
import { navigation } from '@/handles/navigation';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { EditorScreen } from '@/ui';
import { AlphabetStrip } from '@/ui/lists/AlphabetStrip';
import { insetFocusRing } from '@/ui/press/focusRing';
import { PressArea } from '@/ui/press/PressArea';
import { common } from '@/ui/theme';
import { LibraryStatus } from './LibraryStatus';
import { sortByFirstLetter } from './sortByFirstLetter';
import { useCodeLibrary } from './useCodeLibrary';

interface ChooseManufacturerProps {
  device_type: string;
  device: DeviceRecord;
}

/**
 * Used for both the row style and `getItemLayout`. If the two differed, jumps would land beside
 * their rows.
 */
const ROW_HEIGHT = 50;

/** Screen for choosing the appliance's manufacturer from the library of IR codes. */
export function ChooseManufacturer({ device_type, device }: ChooseManufacturerProps) {
  // The hook keeps the request of the first render, so a mounted screen goes on asking for the
  // `device_type` it opened with.
  const { entries: names, load } = useCodeLibrary<string>(() =>
    connection.irv2GetListManufacture({ device_type }),
  );
  const listManufacture = useMemo(() => sortByFirstLetter(names ?? []), [names]);
  // Holds just the letters that occur, so `findIndex` in `jumpTo` finds a row for any letter taken
  // from here.
  const letters = [...new Set(listManufacture.map(({ letter }) => letter))];
  const list = useRef<FlatList>(null);
  // Can reach rows that aren't rendered yet, because `getItemLayout` gives their position: the row
  // at index 3 starts at 150. Names in a jump's target group follow the row it stops at.
  const jumpTo = (firstLetter: string) =>
    list.current?.scrollToIndex({
      index: listManufacture.findIndex(({ letter }) => letter === firstLetter),
      animated: false,
    });
  return (
    <EditorScreen title={deviceStrings.selectManufacturer} tabLabel={deviceStrings.manufacture} isList>
      <View style={styles.block}>
        <FlatList
          ref={list}
          data={listManufacture}
          ListEmptyComponent={<LibraryStatus entries={names && listManufacture} load={load} />}
          keyExtractor={(_row, index) => String(index)}
          getItemLayout={(_data, index) => ({ length: ROW_HEIGHT, offset: ROW_HEIGHT * index, index })}
          renderItem={({ item: { name } }) => (
            <PressArea
              onPress={() => navigation.open('irV2TryControl', { manufacture: name, device_type, device })}
              style={styles.row}
            >
              <Text numberOfLines={1} style={styles.name}>
                {name}
              </Text>
            </PressArea>
          )}
        />
        <AlphabetStrip letters={letters} onPress={jumpTo} />
      </View>
    </EditorScreen>
  );
}

const palette = common();
const styles = StyleSheet.create({
  block: { flex: 1, marginHorizontal: 18, marginVertical: 16, borderRadius: 12, overflow: 'hidden' },
  row: {
    height: ROW_HEIGHT,
    justifyContent: 'center',
    paddingLeft: 16,
    paddingRight: 40,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: palette.COLOR_SEPARATOR,
    backgroundColor: palette.CARD_BACKGROUND_COLOR,
    ...insetFocusRing,
  },
  name: { color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
});
