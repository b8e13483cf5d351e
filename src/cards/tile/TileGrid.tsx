import { Children, Fragment, type ReactElement, type ReactNode } from 'react';
import { SectionList, StyleSheet, Text, View } from 'react-native';
import { dismissOnDrag } from '@/platform/input/dismissOnDrag';
import { getDeviceKey } from '@/store/automations/outputActions';
import type { DeviceRecord } from '@/store/types';
import { isTablet, SPACE_MARGIN_DEVICE, tabbarHeightContain } from '@/ui/layout';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { emptyStrings } from '@/ui/lists/emptyStrings';
import { listKeys } from '@/ui/lists/listKeys';
import { paneWidth } from '@/ui/screenSize';
import { common } from '@/ui/theme';
import { DEFAULT_FONT_SIZE } from '@/ui/theme/fontSizeBase';

const palette = common();

/** Number of columns. A phone with a large font has only two, because the texts need wider tiles. */
export const tileColumns = !isTablet && palette.FONT_SIZE_BASE > DEFAULT_FONT_SIZE ? 2 : 3;
export const tileWidth = (paneWidth - 32 - (tileColumns - 1) * SPACE_MARGIN_DEVICE) / tileColumns;

/** Grid of tiles that are `tileWidth` wide. */
export const TileGrid = ({ children }: { children?: ReactNode }) =>
  Children.count(children) > 0 && <View style={styles.grid}>{children}</View>;

export interface TileSection<Item> {
  key: string;
  /** The room's name. */
  title?: string;
  items: readonly Item[];
}

interface TileSectionsProps<Item> {
  sections: TileSection<Item>[];
  renderTile: (item: Item, width: number) => ReactElement;
  /** Shown if all sections are empty. */
  emptyText?: string;
  /**
   * Whether the page has a "+" button that this user may press. The text for an empty list then mentions the button.
   */
  canAdd?: boolean;
}

/** List of tiles, grouped by room. It leaves out empty rooms and renders only the tiles near the visible area. */
export function TileSections<Item extends DeviceRecord>({
  sections,
  renderTile,
  emptyText = emptyStrings.devices,
  canAdd,
}: TileSectionsProps<Item>) {
  return (
    <SectionList
      sections={sections
        .filter(({ items }) => items.length > 0)
        .map(({ items, ...section }) => ({ ...section, data: groupInRows(items) }))}
      keyExtractor={(_row, index) => String(index)}
      renderSectionHeader={({ section: { title } }) =>
        title ? (
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {title}
          </Text>
        ) : null
      }
      renderItem={({ item: row }) => {
        const keys = listKeys(row, getDeviceKey);
        return (
          <View style={styles.row}>
            {row.map((item, index) => (
              <Fragment key={keys[index]}>{renderTile(item, tileWidth)}</Fragment>
            ))}
          </View>
        );
      }}
      ListEmptyComponent={<EmptyListMessage text={emptyText} canAdd={canAdd} />}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={dismissOnDrag}
      contentContainerStyle={styles.list}
    />
  );
}

const groupInRows = <Item,>(items: readonly Item[]): Item[][] =>
  Array.from({ length: Math.ceil(items.length / tileColumns) }, (_, row) =>
    items.slice(row * tileColumns, (row + 1) * tileColumns),
  );

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: SPACE_MARGIN_DEVICE },
  row: { flexDirection: 'row', gap: SPACE_MARGIN_DEVICE, marginBottom: SPACE_MARGIN_DEVICE },
  list: { padding: 16, paddingBottom: isTablet ? 0 : tabbarHeightContain },
  title: { marginBottom: 12, color: palette.COLOR_TEXT_NORMAL, fontSize: palette.FONT_SIZE_TITLE },
});
