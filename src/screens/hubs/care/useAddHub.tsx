import { navigation, type RouteKey } from '@/handles/navigation';
import type { HomeRecord } from '@/store/types';
import { hcStrings, type settingStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { isTablet } from '@/ui/layout';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';

interface AddHubOptions {
  home?: HomeRecord;
  /** Where a set-up that begins here returns to. */
  phone: RouteKey;
  tablet: RouteKey;
  /** What the two ways are called. */
  strings: Pick<typeof settingStrings, 'titleOptionAddMac' | 'titleOptionSetupNetwork'>;
}

/** A button that adds a hub to the home, and the sheet with the two ways to do so. */
export function useAddHub({ home, phone, tablet, strings }: AddHubOptions) {
  const { choose, sheet } = useChoiceSheet();
  const add = () =>
    choose([
      { title: strings.titleOptionAddMac, onPress: () => navigation.open('setupAddMac', { home }) },
      {
        title: strings.titleOptionSetupNetwork,
        onPress: () => navigation.open('setupTuts1', { home, fromScene: isTablet ? tablet : phone }),
      },
    ]);
  return {
    renderAdd: () => (
      <ButtonIcon iconName="add" accessibilityLabel={hcStrings.titleSetupAddMacContent} onPress={add} />
    ),
    sheet,
  };
}
