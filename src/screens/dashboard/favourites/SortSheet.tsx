/*
 * Offers three ways to order favourites and reports the choice through `onChoose`. The custom
 * order also leads to the screen at `customRoute`, where the user arranges the favourites.
 */
import type { Ref } from 'react';
import { navigation } from '@/handles/navigation';
import { SORT_TYPE, type SortType } from '@/store/slices/analytics';
import { dashboardStrings } from '@/strings';
import { ActionSheet } from '@/ui';
import type { SheetHandle } from '@/ui/sheets/useSheet';

interface SortSheetProps {
  ref: Ref<SheetHandle>;
  sortType: SortType;
  onChoose: (type: SortType) => void;
  /** Route of the screen for sorting the favourites by hand. */
  customRoute: 'sortDevicesFavorite' | 'sortScenes';
}

/**
 * The order must match `titles` in `SortSheet`, because an option's title and the check mark are
 * both found by index.
 */
const sortTypes = [SORT_TYPE.auto, SORT_TYPE.used, SORT_TYPE.custom];

/** Sheet with the orders in which favourites can be shown. */
export function SortSheet({ ref, sortType, onChoose, customRoute }: SortSheetProps) {
  const titles = [dashboardStrings.auto, dashboardStrings.used, dashboardStrings.custom];
  const choose = (type: SortType) => {
    // The choice is reported first, before the custom order opens its screen.
    onChoose(type);
    if (type === SORT_TYPE.custom) navigation.open(customRoute);
  };
  // `Number` also accepts a type held as a string. An unknown type gives index -1, which
  // `Math.max` turns into 0, so the first option is checked.
  return (
    <ActionSheet
      ref={ref}
      title={dashboardStrings.chooseTypeSort}
      options={sortTypes.map((type, index) => ({ title: titles[index], onPress: () => choose(type) }))}
      renderCheckSelect
      checkSelect={Math.max(0, sortTypes.indexOf(Number(sortType) as SortType))}
      bottomTitle={dashboardStrings.cancel}
    />
  );
}
