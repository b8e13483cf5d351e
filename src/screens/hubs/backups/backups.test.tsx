/*
 * Tests the pages for creating and listing backups with a mocked connection and real rendering.
 * The first two tests press the button of `CreateBackup` and check what the user sees, what the
 * caller is told and what is requested. The last one deletes a backup and checks both the request
 * and the store.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { withStore } from '@tests/withStore';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { getListBackupSuccess } from '@/store/actions/backupActions';
import { eventBus } from '@/store/appEvents';
import { configureStore } from '@/store/configureStore';
import type { ApiResult } from '@/store/types';
import { BackupAndRestoreData } from './BackupAndRestoreData';
import { CreateBackup } from './CreateBackup';

const completeEvent = { type: 'complete', success: 1 };

// In each row: the case, the response to the request, and the text of the last message. Without a
// text, the progress dialog has to show a success.
test.each<[string, Partial<ApiResult>, string | undefined]>([
  ['finishes before the progress dialog opens', { success: true, data: { id: 7 } }, undefined],
  ['is refused', { success: false, statusCode: 500 }, 'Error backup data'],
  ['cannot be requested', { success: false, statusCode: 597 }, 'Error backup data'],
  [
    'may still be running after a request timeout',
    { success: false, statusCode: 597, message: 'Request timeout' },
    'No news from the HCs',
  ],
])('shows the result of a backup that %s', async (_how, result, shownText) => {
  // Collects the titles of notifications and the messages of alerts in one list, so that a row
  // needn't say which of the two shows its text.
  const texts: (string | undefined)[] = [];
  overlays.notify = { pushNotify: ({ title }) => void (title && texts.push(title)), show() {}, hide() {} };
  overlays.customAlert = { alert: ({ message }) => void texts.push(message), close: () => {} };
  jest.spyOn(connection, 'getInfoHome').mockResolvedValue({ success: false });
  // Emits the end of the backup before the response arrives. A page that began to listen only
  // after the response would miss it.
  jest.spyOn(connection, 'backupData').mockImplementation(async () => {
    eventBus.emit('onBackupData', completeEvent);
    // The row comes last, so its `statusCode` replaces the 200. The first row has none and keeps
    // it.
    return { statusCode: 200, ...result } as ApiResult;
  });
  const onDone = jest.fn();
  render(<CreateBackup home_id={95} onDone={onDone} />, withStore());
  // Lets the request for the totals settle, so that its state update happens inside `act`.
  await act(async () => {});
  fireEvent.changeText(screen.getByPlaceholderText('Input backup name'), 'Spring');
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Backup data' })));
  // Once in every row, even after a refusal. The second call would come from the end of the
  // progress, which isn't reached here.
  expect(onDone).toHaveBeenCalledTimes(1);
  if (shownText) expect(texts.at(-1)).toContain(shownText);
  else expect(screen.getByText('Backup data success')).toBeTruthy();
});

test('after a failure, "Backup data" requests another backup with the same name', async () => {
  jest.spyOn(connection, 'getInfoHome').mockResolvedValue({ success: false });
  const backupData = jest
    .spyOn(connection, 'backupData')
    .mockResolvedValue({ success: false, statusCode: 597 });
  // Unless mocks are restored between tests, `spyOn` returns the spy of the test above together
  // with its calls.
  backupData.mockClear();
  render(<CreateBackup home_id={95} />, withStore());
  await act(async () => {});
  fireEvent.changeText(screen.getByPlaceholderText('Input backup name'), 'Spring');
  const press = () => act(async () => fireEvent.press(screen.getByRole('button', { name: 'Backup data' })));
  await press();
  await press();
  // The description is undefined because the totals couldn't be loaded.
  const request = { name: 'Spring', home_id: 95, description: undefined };
  expect(backupData.mock.calls).toEqual([[request], [request]]);
});

test('a backup is deleted at once and leaves the list', async () => {
  const remove = jest
    .spyOn(connection, 'deleteBackupData')
    .mockResolvedValue({ success: true, statusCode: 200 });
  const store = configureStore(function* () {});
  render(<BackupAndRestoreData home_id={95} />, withStore(store));
  // This action names no home. The 95 that the list is compared with comes from the load at
  // mounting, so the render has to come first.
  act(() => void store.dispatch(getListBackupSuccess([{ id: 1, name: 'Spring' }])));
  // No question comes in between: a single press sends the request.
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Delete' })));
  expect(remove).toHaveBeenCalledWith({ backup_id: 1 });
  expect(store.getState().backupAndRestore.listBackup).toEqual([]);
});
