import { useRef, useState } from 'react';
import { deviceStrings } from '@/strings';
import { ActionSheet, type ActionSheetOption, type SheetColours } from './ActionSheet';
import type { SheetHandle } from './useSheet';

/** One sheet for all choices of a panel or an editor. `choose` opens it with the given options. */
export function useChoiceSheet(colours?: SheetColours) {
  const [sheet, setSheet] = useState<{ options: readonly ActionSheetOption[]; title?: string }>({
    options: [],
  });
  const handle = useRef<SheetHandle>(null);
  return {
    choose(options: readonly ActionSheetOption[], title?: string) {
      setSheet({ options, title });
      handle.current?.show();
    },
    sheet: (
      <ActionSheet
        ref={handle}
        defaultWidth
        colours={colours}
        {...sheet}
        bottomTitle={deviceStrings.cancel}
      />
    ),
  };
}
