import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';
import { connection } from '@/connection';
import { overlays } from '@/handles/overlays';
import { eventBus } from '@/store/appEvents';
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

test('each hub tells of itself, and only the end of the whole job offers the way on', () => {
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

test('a hub whose own word came too early is done when the whole job is', () => {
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
  ['40 seconds without a word', () => wait(40), undefined],
  ['41 seconds', () => wait(41), 'Retry'],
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
    'a success after the time was up',
    () => {
      wait(50);
      tell('onBackupData', end(1));
    },
    'Done',
  ],
])('after %s', (_what, happen, offered) => {
  backUp();
  happen();
  expect(lastButton()).toBe(offered);
});

const lastButton = () => ['Retry', 'Done'].find((name) => screen.queryByRole('button', { name }));

test('another try gets the whole time again; an answer that comes too late starts nothing', async () => {
  const retry = jest.spyOn(connection, 'retryBackupData').mockResolvedValue({ success: false });
  const { unmount } = backUp();
  wait(41);
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Retry' })));
  expect(retry).toHaveBeenCalledWith({ backup_id: 7 });
  wait(40);
  expect(lastButton()).toBeUndefined();
  wait(1);
  expect(lastButton()).toBe('Retry');

  let answer = (_: { success: boolean }) => {};
  retry.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  unmount();
  const start = jest.spyOn(globalThis, 'setInterval');
  await act(async () => answer({ success: true }));
  expect(start).not.toHaveBeenCalled();
});

test.each<[string, () => void, boolean]>([
  ['progress changes nothing', () => tell('onReplace', { type: 'processing' }), false],
  ['a refusal', () => tell('onReplace', { type: 'fail' }), true],
  ['a failed end', () => tell('onReplace', end(0)), true],
  ['five minutes of silence', () => wait(301), true],
  [
    'a success, however long it stays',
    () => {
      tell('onReplace', end(1));
      wait(400);
    },
    false,
  ],
])('a hub takes over from another: %s', (_what, happen, hasFailed) => {
  const alert = jest.fn();
  overlays.customAlert = { alert, close: () => {} };
  render(<ReplaceHcProgress data={{ machc_old: 'A', machc_new: 'B' }} onCloseAlert={onClose} />);
  happen();
  expect(onClose).toHaveBeenCalledTimes(hasFailed ? 1 : 0);
  wait(1);
  expect(alert.mock.calls.map(([{ message }]) => message)).toEqual(hasFailed ? ['Failed to replace HC'] : []);
});
