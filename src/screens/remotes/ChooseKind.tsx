/*
 * Asks the code library which kinds of appliance it covers and shows those that the app can name
 * as a grid of tiles, three to a row. A press hands the kind's key and the device record on to the
 * manufacturer screen. Until the answer comes, or if it holds no usable kind, `LibraryStatus`
 * fills in.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { connection } from '@/connection';
import { IRV2_TYPE } from '@/devices';
import { navigation } from '@/handles/navigation';
import type { DeviceRecord } from '@/store/types';
import { deviceStrings } from '@/strings';
import { EditorScreen, Icon } from '@/ui';
import { SPACE_MARGIN_DEVICE } from '@/ui/layout';
import { PressArea } from '@/ui/press/PressArea';
import { paneWidth } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { LibraryStatus } from './LibraryStatus';
import { useCodeLibrary } from './useCodeLibrary';

/**
 * Three tiles share the pane, less 16 of padding on both sides and two gaps. A pane of 392 with
 * gaps of 12 gives (392 - 32 - 24) / 3 = 112. The tile's width is rounded down, so that a fraction
 * can't push the third tile onto the next row.
 */
const side = (paneWidth - 32 - 2 * SPACE_MARGIN_DEVICE) / 3;

/** Screen for choosing a kind of appliance from the library of IR codes. */
export function ChooseKind({ device }: { device: DeviceRecord }) {
  const { entries: keys, load } = useCodeLibrary<string>(() => connection.irv2GetListType());
  // Drops keys without an entry in `IRV2_TYPE`, and stays undefined during loading, which
  // `LibraryStatus` must tell from an empty list.
  const irTypes = keys?.flatMap((key) => IRV2_TYPE.filter((kind) => kind.key === String(key)));
  return (
    <EditorScreen title={deviceStrings.chooseControl} tabLabel={deviceStrings.remoteType} isList>
      <LibraryStatus entries={irTypes} load={load} />
      <ScrollView contentContainerStyle={styles.grid}>
        {irTypes?.map(({ key, text, icon }) => (
          <PressArea
            key={key}
            onPress={() => navigation.open('irV2ChoseManufacturerIrControl', { device_type: key, device })}
            style={styles.tile}
          >
            <Icon name={icon} size={Math.min(64, side * 0.6)} color={palette.COLOR_ICON_NORMAL} />
            <Text numberOfLines={1} style={styles.name}>
              {deviceStrings[text]}
            </Text>
          </PressArea>
        ))}
      </ScrollView>
    </EditorScreen>
  );
}

const palette = common();
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: SPACE_MARGIN_DEVICE,
    paddingHorizontal: 16,
    paddingVertical: 22,
  },
  tile: {
    width: Math.floor(side),
    height: side,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: palette.SCENE_THEME_BACKGROUND_INACTIVE,
  },
  name: { color: palette.COLOR_ICON_NORMAL, fontSize: palette.FONT_SIZE_CONTENT },
});
