import { type ReactNode, useRef, useState } from 'react';
import { confirmDiscard } from '@/handles/confirmDiscard';
import { confirm } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { brandConfig } from '@/platform/environment/brand';
import { selectHome } from '@/store/actions/homeActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { isHome } from '@/store/slices/listHome';
import type { HomeRecord } from '@/store/types';
import { homeStrings } from '@/strings';
import { ActionSheet } from '@/ui';
import { isTablet } from '@/ui/layout';
import type { SheetHandle } from '@/ui/sheets/useSheet';

/** Whether a hub has to be added before the home can be opened. */
const needsHub = ({ hcs, is_admin }: HomeRecord): boolean =>
  !hcs || (hcs.length === 0 && Number(is_admin) === 1);

/**
 * Returns a press handler that opens a home or, if the home has no hub yet, offers to add one. The screen has to render
 * `hubSheet`, which lists the ways to add a hub.
 */
export function useChooseHome(backToMain: boolean): {
  chooseHome(home: HomeRecord): void;
  hubSheet: ReactNode;
} {
  const dispatch = useAppDispatch();
  const openHomeId = useAppSelector(({ config }) => config.current_home_id);
  const sheet = useRef<SheetHandle>(null);
  const [home, setHome] = useState<HomeRecord>();
  const addHub = (key: 'setupAddMac' | 'setupTuts1', to = home) =>
    navigation.open(key, { home: to, fromScene: 'listHome' });

  return {
    chooseHome(chosen) {
      if (!needsHub(chosen)) {
        const open = () => dispatch(selectHome(chosen, backToMain));
        const isReturning = backToMain && isHome(chosen, openHomeId);
        // Opening a home closes the editors in all tabs.
        if (!isReturning && navigation.hasUnsavedChanges()) confirmDiscard(open);
        else open();
        return;
      }
      setHome(chosen);
      confirm({
        title: homeStrings.titleWarning,
        message: homeStrings.titleWarningContentAddHC,
        onConfirm: () =>
          brandConfig.isVesk && !isTablet ? addHub('setupAddMac', chosen) : sheet.current?.show(),
      });
    },
    hubSheet: (
      <ActionSheet
        ref={sheet}
        position="center"
        options={[
          { title: homeStrings.titleOptionAddMac, onPress: () => addHub('setupAddMac') },
          { title: homeStrings.titleOptionSetupNetwork, onPress: () => addHub('setupTuts1') },
        ]}
        bottomTitle={homeStrings.cancel}
      />
    ),
  };
}
