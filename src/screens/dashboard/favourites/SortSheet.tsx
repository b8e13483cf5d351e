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
  /** Where the user drags the favourites into an order of their own. */
  customRoute: 'sortDevicesFavorite' | 'sortScenes';
}

const sortTypes = [SORT_TYPE.auto, SORT_TYPE.used, SORT_TYPE.custom];

/** Offers the orders that favourites can have. */
export function SortSheet({ ref, sortType, onChoose, customRoute }: SortSheetProps) {
  const titles = [dashboardStrings.auto, dashboardStrings.used, dashboardStrings.custom];
  const choose = (type: SortType) => {
    onChoose(type);
    if (type === SORT_TYPE.custom) navigation.open(customRoute);
  };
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
