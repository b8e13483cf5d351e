/*
 * Shows the name and totals of a backup and restores it to the given home. The button leads to
 * `requestPin`, which needs an open home, and only `requirePin` can go on to `restore`. From there
 * `begin` sends the request and shows the progress, whose end closes the dialog and leaves the
 * page.
 */
import { requirePin } from '@/cards/pin/requirePin';
import { connection } from '@/connection';
import { showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppStore } from '@/store/hooks';
import { getCurrentHomeSelected } from '@/store/selectors/homeSelectors';
import type { BackupRecord } from '@/store/slices/backupAndRestore';
import { isHome } from '@/store/slices/listHome';
import type { Id } from '@/store/types';
import { homeStrings } from '@/strings';
import { FormRow, RowGroup } from '@/ui';
import { FooterButtonPage } from '../FooterButtonPage';
import { RestoreProgress } from '../progress/HubProgress';
import { useProgressDialog } from '../progress/useProgressDialog';
import { HomeTotalsRows } from './HomeTotalsRows';

interface RestoreBackupProps {
  item: BackupRecord;
  home_id: Id;
}

/** Shows the content of a backup, and restores it once the user has entered the home's PIN. */
export function RestoreBackup({ item, home_id }: RestoreBackupProps) {
  // The store itself rather than a selector: the open home is read at the press, so changes to it
  // don't render this page.
  const store = useAppStore();
  const { begin, close, dialog } = useProgressDialog();

  const restore = () => {
    const finish = () => {
      close();
      navigation.back();
    };
    // As with a new backup, events that arrive before the dialog opens are passed on as
    // `earlyEvents`.
    return begin({
      event: 'onRestoreData',
      request: () => connection.restoreData({ backup_id: item.id, home_id }),
      failed: homeStrings.titleRestoreFailed,
      renderProgress: (data, earlyEvents) => (
        <RestoreProgress data={data} earlyEvents={earlyEvents} onCloseAlert={close} onRestoreDone={finish} />
      ),
    });
  };
  const requestPin = () => {
    // The user has to enter the PIN of the open home. Without an open home, the app has no PIN to compare with.
    if (store.getState().config.current_home_id == null) {
      showMessage(homeStrings.openHomeForPin);
      return;
    }
    const openHome = getCurrentHomeSelected(store.getState());
    // The backup may belong to a home that isn't open. With home 5 open and `home_id` 7, the hint
    // names home 5, whose PIN is asked for. There is no hint if both are the same or the open
    // home's record isn't found.
    const isOther = openHome !== undefined && !isHome(openHome, home_id);
    const hint = isOther ? homeStrings.pinOfOpenHome(openHome.name ?? '') : undefined;
    requirePin(() => void restore(), 'createPinCode2', hint);
  };

  return (
    <FooterButtonPage
      title={homeStrings.detailRestoreData}
      hint={homeStrings.titleRestoreData}
      button={homeStrings.restoreData}
      onPress={requestPin}
      overlay={dialog}
    >
      <RowGroup>
        <FormRow isLocked leftRightRatio={1} leftTitle={homeStrings.nameBackup} rightTitle={item.name} />
        <HomeTotalsRows totals={item.description} />
      </RowGroup>
    </FooterButtonPage>
  );
}
