import { FlatList, StyleSheet } from 'react-native';
import { navigation } from '@/handles/navigation';
import { hcStrings } from '@/strings';
import { EditorScreen, Row } from '@/ui';
import { common } from '@/ui/theme';
import { type Timezone, TimezoneTable } from './TimezoneTable';

interface SelectTimezoneProps {
  onSelected: (timezone: Timezone) => void;
}

export const SelectTimezone = ({ onSelected }: SelectTimezoneProps) => (
  <EditorScreen title={hcStrings.titleSelectTimezone} tabLabel={hcStrings.titleSelectTimezone2} isList>
    <FlatList
      data={TimezoneTable}
      keyExtractor={({ zone }) => zone}
      renderItem={({ item, index }) => (
        <Row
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
  list: { padding: 16 },
  // Some names are long.
  zone: { fontSize: common().FONT_SIZE_CONTENT },
});
