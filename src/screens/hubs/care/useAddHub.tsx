import { navigation, type RouteKey } from '@/handles/navigation';
import type { HomeRecord } from '@/store/types';
import { hcStrings, type settingStrings } from '@/strings';
import { ButtonIcon } from '@/ui';
import { isTablet } from '@/ui/layout';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';

interface AddHubOptions {
  home?: HomeRecord;
  /** The screen to return to after the setup, on a phone and on a tablet. */
  phone: RouteKey;
  tablet: RouteKey;
  /** Titles of the two ways to add a hub. */
  strings: Pick<typeof settingStrings, 'titleOptionAddMac' | 'titleOptionSetupNetwork'>;
}

/** Returns a button that adds a hub to the home, and the sheet that offers the two ways to do so. */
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
