/*
 * Asks for a name and sends it, with the totals of the home, as a request for a backup. `begin`
 * gets everything that belongs to the request: the event to listen to, the call, the text for a
 * failure and the progress to show. `onDone` is called after each request, whatever its result,
 * and again when the progress reports the end. Only that end leaves the page.
 */
import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { connection } from '@/connection';
import { isOk, showMessage } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import type { HomeTotals } from '@/store/slices/backupAndRestore';
import type { Id } from '@/store/types';
import { homeStrings } from '@/strings';
import { RowGroup, RowInput } from '@/ui';
import { useUnsavedWarning } from '@/ui/editing/unsavedChanges';
import type { RowFieldHandle } from '@/ui/rows/useRowField';
import { common } from '@/ui/theme';
import { FooterButtonPage } from '../FooterButtonPage';
import { BackupProgress } from '../progress/HubProgress';
import { useProgressDialog } from '../progress/useProgressDialog';
import { HomeTotalsRows } from './HomeTotalsRows';

interface CreateBackupProps {
  home_id: Id;
  /** Called when the home's list of backups may have changed. */
  onDone?: () => void;
}

/** Backs up all data on the hubs of a home. */
export function CreateBackup({ home_id, onDone }: CreateBackupProps) {
  const [name, setName] = useState('');
  // The name in the last request. The form counts as unsaved while the two differ: typing "Spring"
  // turns the warning on, and after the request both are "Spring" and it is off until the next
  // edit.
  const [sentName, setSentName] = useState('');
  useUnsavedWarning(name !== sentName);
  const nameField = useRef<RowFieldHandle>(null);
  const { totals, isLoading } = useTotals(home_id);
  const { begin, close, dialog } = useProgressDialog();

  const start = async () => {
    if (!name.trim()) {
      showMessage(homeStrings.errorBackupNameIsNull, {
        title: homeStrings.notify,
        // The focus waits for the user to close the message. The field may be gone by then, hence
        // the `?.`.
        onOk: () => nameField.current?.focus(),
      });
      return;
    }
    // Calls `onDone` once more, because the backup's state may have changed since the request.
    const finish = () => {
      close();
      onDone?.();
      navigation.back();
    };
    // The backup can end before its request is answered. Events from that time reach the progress
    // as `earlyEvents`, so the end isn't missed.
    await begin({
      event: 'onBackupData',
      // The totals are stored as the backup's description, which the restore page shows later.
      // They are undefined if they haven't arrived, which doesn't prevent a backup.
      request: () => connection.backupData({ name, home_id, description: totals }),
      failed: homeStrings.titleBackupFail,
      renderProgress: (data, earlyEvents) => (
        <BackupProgress data={data} earlyEvents={earlyEvents} onCloseAlert={close} onBackupDone={finish} />
      ),
    });
    // Even if the request got no response, it may have started a backup.
    setSentName(name);
    onDone?.();
  };

  return (
    <FooterButtonPage
      title={homeStrings.backupdata}
      hint={homeStrings.titleBackupdata}
      button={homeStrings.backupdata}
      onPress={start}
      overlay={dialog}
    >
      <RowGroup>
        <RowInput
          ref={nameField}
          leftRightRatio={false}
          leftTitle={homeStrings.nameBackup}
          leftTitleStyle={{ fontSize: common().FONT_SIZE_CONTENT }}
          placeholder={homeStrings.inputNameBackup}
          returnKeyType="done"
          value={name}
          onChangeText={setName}
        />
      </RowGroup>
      {isLoading && <ActivityIndicator color={common().COLOR_INDICATOR} />}
      {totals && (
        <RowGroup>
          <HomeTotalsRows totals={totals} />
        </RowGroup>
      )}
    </FooterButtonPage>
  );
}

/**
 * Loads the totals of a home. A refused request and a rejected promise both end the loading
 * without totals, so the page shows neither the spinner nor the rows.
 */
function useTotals(home_id: Id) {
  const [state, setState] = useState<{ totals?: HomeTotals; isLoading: boolean }>({ isLoading: true });
  useEffect(() => {
    connection.getInfoHome({ home_id }).then(
      (result) => setState({ totals: isOk(result) ? result.data : undefined, isLoading: false }),
      () => setState({ isLoading: false }),
    );
  }, [home_id]);
  return state;
}
