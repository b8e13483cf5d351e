import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { eventBus } from '@/store/appEvents';
import type { ApiResult } from '@/store/types';
import { homeStrings } from '@/strings';
import { collectEarlyEvents } from './earlyEvents';
import { BackupProgress } from './HubProgress';
import { ReplaceHcProgress } from './ReplaceHcProgress';

const onClose = jest.fn();
const onDone = jest.fn();
let turnApp: (state: AppStateStatus) => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    turnApp = listener;
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
});

const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));
const tell = (name: 'onBackupData' | 'onReplace', message: object) => act(() => eventBus.emit(name, message));
const hub = (machc: string, backup_state: unknown) => ({ type: 'processing', machc, backup_state });
const end = (success: unknown) => ({ type: 'complete', success });

function backUp(item_process?: { mac_hc: string }[]) {
  return render(
    <BackupProgress data={{ id: 7, item_process }} onCloseAlert={onClose} onBackupDone={onDone} />,
  );
}

test('shows the state of each hub, and a button only when the whole job has ended', () => {
  backUp([{ mac_hc: 'A' }, { mac_hc: 'B' }]);
  expect(screen.getAllByText('Backup processing')).toHaveLength(2);
  tell('onBackupData', hub('A', '1'));
  tell('onBackupData', hub('B', 0));
  tell('onBackupData', hub('C', 1));
  expect(screen.getAllByText('Backup complete')).toHaveLength(1);
  expect(screen.getAllByText('Backup error')).toHaveLength(1);
  expect(screen.queryByRole('button')).toBeNull();
  tell('onBackupData', end('1'));
  fireEvent.press(screen.getByRole('button', { name: 'Done' }));
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('a hub whose own event was missed is shown as done when the whole job is', () => {
  backUp([{ mac_hc: 'A' }, { mac_hc: 'B' }]);
  tell('onBackupData', hub('B', 0));
  tell('onBackupData', end(1));
  expect(screen.getAllByText('Backup complete')).toHaveLength(1);
  expect(screen.getAllByText('Backup error')).toHaveLength(1);
});

const away = () => {
  turnApp('background');
  jest.setSystemTime(Date.now() + 60_000);
  turnApp('active');
};

test.each<[string, () => void, string | undefined]>([
  ['40 seconds without a report', () => wait(40), undefined],
  ['41 seconds without a report', () => wait(41), 'Retry'],
  ['a failure', () => tell('onBackupData', end(0)), 'Retry'],
  [
    'a minute in the background',
    () => {
      wait(15);
      act(away);
      wait(1);
    },
    'Retry',
  ],
  [
    'a success that is reported after the timeout',
    () => {
      wait(50);
      tell('onBackupData', end(1));
    },
    'Done',
  ],
])('shows the right button after %s', (_what, happen, offered) => {
  backUp();
  happen();
  expect(lastButton()).toBe(offered);
});

const lastButton = () => ['Retry', 'Done'].find((name) => screen.queryByRole('button', { name }));

test('events from before the dialog opened are shown', () => {
  const early = collectEarlyEvents('onBackupData');
  tell('onBackupData', hub('A', 1));
  tell('onBackupData', end(1));
  const data = { id: 7, item_process: [{ mac_hc: 'A' }] };
  render(<BackupProgress data={data} early={early} onCloseAlert={onClose} onBackupDone={onDone} />);
  expect(screen.getByText('Backup complete')).toBeTruthy();
  expect(lastButton()).toBe('Done');
});

test.each<[string, Partial<ApiResult>, string | RegExp]>([
  ['is refused', { success: false, statusCode: 309 }, 'Error backup data'],
  ['is refused with a reason', { success: false, statusCode: 309, message: 'Hub is busy' }, 'Hub is busy'],
  ['gets no response', { success: false, statusCode: 597 }, /may still be at work/],
])('a retry can be sent only once, and its failure is shown when it %s', async (_how, answer, text) => {
  let reply = (_: ApiResult) => {};
  const retry = jest.spyOn(connection, 'retryBackupData').mockReturnValue(
    new Promise((resolve) => {
      reply = resolve;
    }),
  );
  backUp([{ mac_hc: 'A' }]);
  tell('onBackupData', hub('A', 0));
  tell('onBackupData', end(0));
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(lastButton()).toBeUndefined();
  expect(screen.getByText('Backup processing')).toBeTruthy();
  await act(async () => reply(answer as ApiResult));
  expect(retry.mock.calls).toEqual([[{ backup_id: 7 }]]);
  expect(screen.getByText(text)).toBeTruthy();
  // The first try was still running, and fails now.
  tell('onBackupData', end(0));
  expect(screen.getByText('Error backup data')).toBeTruthy();
});

test('closing the dialog of a running job shows that the job continues, otherwise nothing', () => {
  const pushNotify = jest.fn();
  overlays.notify = { pushNotify, show() {}, hide() {} };
  for (const close of [() => {}, () => tell('onBackupData', end(1))]) {
    const { unmount } = backUp();
    close();
    unmount();
  }
  const { unmount } = render(
    <ReplaceHcProgress data={{ machc_old: 'A', machc_new: 'B' }} onCloseAlert={onClose} />,
  );
  tell('onReplace', end(0));
  unmount();
  expect(pushNotify.mock.calls.map(([{ title }]) => title)).toEqual([homeStrings.jobGoesOn]);
});

test('a retry restarts the time limit', async () => {
  jest.spyOn(connection, 'retryBackupData').mockResolvedValue({ success: true });
  backUp();
  wait(41);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Retry' })));
  wait(40);
  expect(lastButton()).toBeUndefined();
  wait(1);
  expect(lastButton()).toBe('Retry');
});

test.each<[string, () => void, string]>([
  ['a progress report shows no error', () => tell('onReplace', { type: 'processing' }), ''],
  ['a refusal shows an error', () => tell('onReplace', { type: 'fail' }), 'Failed to replace HC'],
  ['a reported failure shows an error', () => tell('onReplace', end(0)), 'Failed to replace HC'],
  ['five minutes without a report show an error', () => wait(301), 'No news from the HCs'],
  [
    'a success shows no error, even after a long time',
    () => {
      tell('onReplace', end(1));
      wait(400);
    },
    '',
  ],
])('while a hub is replaced, %s', (_what, happen, told) => {
  const alert = jest.fn();
  overlays.customAlert = { alert, close: () => {} };
  render(<ReplaceHcProgress data={{ machc_old: 'A', machc_new: 'B' }} onCloseAlert={onClose} />);
  happen();
  expect(onClose).toHaveBeenCalledTimes(told ? 1 : 0);
  wait(1);
  expect(alert.mock.calls.map(([{ message }]) => message)).toEqual(
    told ? [expect.stringContaining(told)] : [],
  );
});
