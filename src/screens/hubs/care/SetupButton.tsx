import { confirm, showMessage } from '@/handles/feedback';
import { navigation, type RouteKey } from '@/handles/navigation';
import { overlays } from '@/handles/overlays';
import { brandConfig } from '@/platform/environment/brand';
import { useAppSelector, useCanEdit } from '@/store/hooks';
import { launchSettings } from '@/store/launchSettings';
import { getCurrentHomeSelected } from '@/store/selectors/homeSelectors';
import { isFlagSet } from '@/store/slices/masterHub';
import type { HcRecord } from '@/store/types';
import { hcStrings } from '@/strings';
import { ButtonOverlay } from '@/ui';
import { isTablet } from '@/ui/layout';
import { useChoiceSheet } from '@/ui/sheets/useChoiceSheet';
import { useReplaceHub } from './useReplaceHub';
import { useResetHub } from './useResetHub';

interface SetupButtonProps {
  hc?: HcRecord;
  /** The screen to return to after the hub's network was changed. */
  startsFrom: Extract<RouteKey, 'hcDetail' | 'hcInfos'>;
}

/** Opens the actions for a hub of the current home. Hidden from users who may not edit the home. */
export function SetupButton({ hc = {} as HcRecord, startsFrom }: SetupButtonProps) {
  const home = useAppSelector(getCurrentHomeSelected);
  const canEdit = useCanEdit();
  const { choose, sheet } = useChoiceSheet();
  const confirmReset = useResetHub(hc, home);
  const { chooseHubs, progress } = useReplaceHub(home);
  const isInHome = !!hc.mac && !!home?.hcs?.some(({ mac }) => mac === hc.mac);

  const showOptions = () => {
    const isMasterTab = startsFrom === 'hcInfos';
    const changeNetwork = {
      title: hcStrings.titleChangeWifiHC,
      onPress: () =>
        navigation.open('setupTuts0', {
          home,
          fromScene: isTablet ? 'setting' : startsFrom,
          macHcCurrentChange: hc.mac,
          currentHc: hc,
        }),
    };
    const reboot = {
      title: hcStrings.titleRebootHC,
      onPress: () => (isMasterTab ? confirmReboot(hc) : overlays.rebootConfirm?.show(hc, 'reboot', home?.id)),
    };
    const remove = {
      title: hcStrings.titleDeleteHC,
      isDanger: true,
      onPress: confirmReset,
    };
    const replace = { title: hcStrings.titleReplaceHC, onPress: chooseHubs };
    const hasFewOptions = isMasterTab && brandConfig.isVesk && launchSettings.typeServer === 'product';
    choose(hasFewOptions ? [reboot, remove] : [changeNetwork, reboot, remove, replace]);
  };
  return (
    <>
      {canEdit && isInHome && <ButtonOverlay title={hcStrings.setupHC} onPress={showOptions} />}
      {sheet}
      {/* Doesn't depend on `isInHome`, because a replaced hub leaves the home before its progress dialog closes. */}
      {progress}
    </>
  );
}

/** Asks twice before the master hub restarts, because nothing works without it. */
const confirmReboot = (hc: HcRecord) => {
  if (!isFlagSet(hc.is_connect)) {
    showMessage(hcStrings.warningRebootHcOffline);
    return;
  }
  confirm({
    message: hcStrings.warningRebootHcOnline,
    onConfirm: () => overlays.rebootConfirm?.show(hc, 'reboot'),
  });
};
