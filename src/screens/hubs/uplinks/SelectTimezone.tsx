import { FlatList, StyleSheet } from 'react-native';
import { navigation } from '@/handles/navigation';
import { hcStrings } from '@/strings';
import { EditorScreen, Row } from '@/ui';
import { bottomPadding } from '@/ui/layout';
import { fixedRowHeight } from '@/ui/rows/rowGeometry';
import { common } from '@/ui/theme';
import { type Timezone, TimezoneTable } from './TimezoneTable';

interface SelectTimezoneProps {
  /** Name of the current time zone, such as "Asia/Bangkok". */
  zone: string;
  onSelected: (timezone: Timezone) => void;
}

const PADDING = 16;
const ROWS_ABOVE = 3;

export const SelectTimezone = ({ zone, onSelected }: SelectTimezoneProps) => (
  <EditorScreen title={hcStrings.titleSelectTimezone} tabLabel={hcStrings.titleSelectTimezone2} isList>
    <FlatList
      data={TimezoneTable}
      keyExtractor={(item) => item.zone}
      // Starts a few rows above the current time zone, so that its neighbours are visible too.
      initialScrollIndex={Math.max(0, TimezoneTable.findIndex((item) => item.zone === zone) - ROWS_ABOVE)}
      getItemLayout={(_data, index) => ({
        length: fixedRowHeight,
        offset: PADDING + fixedRowHeight * index,
        index,
      })}
      renderItem={({ item, index }) => (
        <Row
          role="radio"
          isActive={item.zone === zone}
          height={fixedRowHeight}
          firstBorder={index === 0}
          lastBorder={index === TimezoneTable.length - 1}
          leftTitleStyle={styles.zone}
          leftTitle={`${item.gmt} ${item.name}`}
          onPress={() => {
            onSelected(item);
            navigation.back();
          }}
        />
      )}
      contentContainerStyle={styles.list}
    />
  </EditorScreen>
);

const styles = StyleSheet.create({
  list: { padding: PADDING, paddingBottom: bottomPadding },
  // Smaller than usual, because some names are long.
  zone: { fontSize: common().FONT_SIZE_CONTENT },
});
