/*
 * Loads the backups of one home into the store and shows them as a list that can be refreshed and
 * swiped. A press on a row leads to the restore page, or to a progress dialog while that backup is
 * still being made. The list is loaded again when a backup completes, when the progress dialog
 * reports the end, and when the page for a new backup calls `onDone`. A deletion only removes the
 * record from the store.
 */
import { useEffect } from 'react';
import { RefreshControl, StyleSheet } from 'react-native';
import { connection } from '@/connection';
import { hasSucceeded, runWithLoading } from '@/handles/feedback';
import { navigation } from '@/handles/navigation';
import { deleteBackupDataSuccess, getListBackup } from '@/store/actions/backupActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { BackupRecord } from '@/store/slices/backupAndRestore';
import type { Id } from '@/store/types';
import { useAppEvent } from '@/store/useAppEvent';
import { homeStrings } from '@/strings';
import { Row } from '@/ui';
import { EmptyListMessage } from '@/ui/lists/EmptyListMessage';
import { SwipeList } from '@/ui/lists/SwipeList';
import { common } from '@/ui/theme';
import { FooterButtonPage } from '../FooterButtonPage';
import { BackupProgress } from '../progress/HubProgress';
import { useProgressDialog } from '../progress/useProgressDialog';

/**
 * A record with another state, or with none, counts as ready to restore.
 */
const isRunning = ({ backup_state }: BackupRecord) => backup_state === 'processing';

/** Lists the backups of a home, to restore, delete or add one. */
export function BackupAndRestoreData({ home_id }: { home_id: Id }) {
  const dispatch = useAppDispatch();
  const {
    listBackup,
    loading,
    hasFailed,
    home_id: loadedHome,
  } = useAppSelector((state) => state.backupAndRestore);
  // Uses `open` directly, because the backup is already running and there is no request to send.
  const { open, close, dialog } = useProgressDialog();
  const load = () => dispatch(getListBackup({ home_id }));
  useEffect(() => {
    // Repeats the body of `load` instead of calling it: `load` is a new function at each render,
    // so as a dependency it would make the effect run again every time.
    dispatch(getListBackup({ home_id }));
  }, [dispatch, home_id]);

  useAppEvent<{ type?: string }>('onBackupData', ({ type }) => {
    // The event's success isn't looked at, since a failed backup can change the list too.
    if (type === 'complete') load();
  });

  const remove = async (backup: BackupRecord) => {
    const { isDone } = await runWithLoading(() => connection.deleteBackupData({ backup_id: backup.id }), {
      isDone: hasSucceeded,
    });
    // After a failed request the record stays in the list, so that it can be deleted again.
    if (isDone) dispatch(deleteBackupDataSuccess(backup));
  };
  const openBackup = (backup: BackupRecord) => {
    if (!isRunning(backup)) {
      navigation.open('restoreDataDetail', { item: backup, home_id });
      return;
    }
    // Loading again gives the row its new state, so that the next press opens the restore page
    // instead of the progress.
    const finish = () => {
      close();
      load();
    };
    open(<BackupProgress data={backup} onCloseAlert={close} onBackupDone={finish} />);
  };

  // Offers a retry only if the last load failed. Without a failure, an empty list simply means
  // that there are no backups.
  const empty = <EmptyListMessage text={homeStrings.txtNoBackup} onRetry={hasFailed ? load : undefined} />;
  return (
    <FooterButtonPage
      title={homeStrings.backupAndRestore}
      hint={homeStrings.createNewBackupData}
      button={homeStrings.newBackup}
      onPress={() => navigation.open('backupData', { onDone: load, home_id })}
      isList
      overlay={dialog}
    >
      <SwipeList
        // The store may still hold another home's backups, which must never be restored here.
        items={String(loadedHome) === String(home_id) ? listBackup : []}
        getKey={({ id }) => String(id)}
        renderItem={(backup) => (
          <Row
            borderRadius
            leftRightRatio={0.85}
            leftTitle={isRunning(backup) ? `${backup.name} ${homeStrings.processing}` : backup.name}
            rightTitle={backup.created_at || ' '}
            rightTitleStyle={styles.date}
            rightIconName="chevron-right"
            onPress={() => openBackup(backup)}
          />
        )}
        getAction={(backup) => ({
          title: homeStrings.delete,
          backgroundColor: palette.STATUS_LOST_CONNECT_COLOR,
          onPress: () => void remove(backup),
        })}
        empty={loading ? undefined : empty}
        refreshControl={
          <RefreshControl refreshing={loading} onRefresh={load} tintColor={palette.COLOR_INDICATOR} />
        }
      />
    </FooterButtonPage>
  );
}

const palette = common();

const styles = StyleSheet.create({
  date: { fontSize: palette.FONT_SIZE_SMALL },
});
