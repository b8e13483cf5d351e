import { StyleSheet, Text, View } from 'react-native';
import { dashboardStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { common } from '@/ui/theme';

interface FavouritesTitleProps {
  title: string;
  /** Accessibility label of the button for adding favourites. */
  addLabel: string;
  /** Called by the button for sorting. Leave it out if there is nothing to sort. */
  onSort?: () => void;
  onAdd: () => void;
}

/** Heading of a list of favourites, with buttons for sorting and adding. */
export function FavouritesTitle({ title, addLabel, onSort, onAdd }: FavouritesTitleProps) {
  const color = palette.COLOR_ICON_ACTIVE;
  return (
    <View style={styles.line}>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      {onSort && (
        <ButtonIcon
          iconName="settings"
          size={18}
          iconColor={color}
          accessibilityLabel={`${dashboardStrings.sort}: ${title}`}
          onPress={onSort}
        />
      )}
      <ButtonIcon iconName="add" size={24} iconColor={color} accessibilityLabel={addLabel} onPress={onAdd} />
    </View>
  );
}

const palette = common();
const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 40,
    paddingLeft: 16,
    paddingRight: 8,
    marginBottom: 8,
  },
  title: {
    flex: 1,
    color: palette.COLOR_TEXT_NORMAL,
    fontSize: palette.FONT_SIZE_TITLE,
    fontWeight: palette.FONT_WEIGHT_HEADER,
  },
});
