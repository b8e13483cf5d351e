import { useRef, useState } from 'react';
import { deviceStrings } from '@/strings';
import { ActionSheet, type ActionSheetOption } from './ActionSheet';
import type { SheetHandle } from './useSheet';

/** One sheet for all choices of a panel or an editor: `choose` opens it with what there is to choose from. */
export function useChoiceSheet() {
  const [options, setOptions] = useState<readonly ActionSheetOption[]>([]);
  const handle = useRef<SheetHandle>(null);
  return {
    choose(from: readonly ActionSheetOption[]) {
      setOptions(from);
      handle.current?.show();
    },
    sheet: <ActionSheet ref={handle} defaultWidth options={options} bottomTitle={deviceStrings.cancel} />,
  };
}
