/*
 * Shows the name and totals of a backup and restores it after a PIN. `startRestore` checks that a
 * home is open and hands `restore` to `requirePin`. `restore` waits for the response first and
 * opens the progress dialog only if the request succeeded, with the response's data. The end of
 * the progress closes the dialog and goes back.
 */
import { connection } from '@/connection';
import { requirePin } from '@/devices/cards/pin/requirePin';
import { runUnderVeil, showBanner, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { useAppStore } from '@/store/hooks';
import type { BackupRecord } from '@/store/slices/backupAndRestore';
import type { Id } from '@/store/types';
import { homeStrings } from '@/strings';
import { FormRow, RowBlock } from '@/ui';
import { FooterPage } from '../FooterPage';
import { RestoreProgress } from '../progress/HubProgress';
import { useProgressDialog } from '../progress/useProgressDialog';
import { HomeTotalsRows } from './HomeTotalsRows';

interface RestoreDataDetailProps {
  item: BackupRecord;
  home_id: Id;
}

/**
 * The time between a successful response and the opening of the progress dialog.
 */
const OPEN_AFTER_MS = 100;

/** What a backup holds, and the way back to it: only for those who know the home's PIN. */
export function RestoreDataDetail({ item, home_id }: RestoreDataDetailProps) {
  const store = useAppStore();
  const { open, close, dialog } = useProgressDialog();

  const restore = async () => {
    const { isDone, data } = await runUnderVeil(() =>
      connection.restoreData({ backup_id: item.id, home_id }),
    );
    // After a failure the page stays as it is, so that the user can press the button again.
    if (!isDone) {
      showBanner(homeStrings.titleRestoreFailed);
      return;
    }
    // Only the end of the restore leaves the page. Closing the dialog earlier runs `close` alone.
    const finish = () => {
      close();
      navigation.back();
    };
    setTimeout(
      () => open(<RestoreProgress data={data} onCloseAlert={close} onRestoreDone={finish} />),
      OPEN_AFTER_MS,
    );
  };
  const startRestore = () => {
    // The PIN comes with the rest of an open home.
    if (store.getState().config.current_home_id == null) {
      showMessage(homeStrings.openHomeForPin);
      return;
    }
    requirePin(() => void restore(), 'createPinCode2');
  };

  return (
    <FooterPage
      title={homeStrings.detailRestoreData}
      hint={homeStrings.titleRestoreData}
      button={homeStrings.restoreData}
      onPress={startRestore}
      over={dialog}
    >
      <RowBlock>
        <FormRow isLocked leftTitle={homeStrings.nameBackup} rightTitle={item.name} />
        <HomeTotalsRows totals={item.description} />
      </RowBlock>
    </FooterPage>
  );
}
