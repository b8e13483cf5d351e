import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, StatusBar } from 'react-native';
import { overlays } from '@/handles/overlays';
import { NotifyBanner } from './NotifyBanner';

// Animates in JavaScript, because the mocked native driver would finish every animation at once.
jest.mock('@/ui/motion/animation', () => ({ nativeDriver: false }));

const SLIDE_MS = 300;
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const push = (title: string, options = {}) => act(() => overlays.notify?.pushNotify({ title, ...options }));
const title = () => screen.queryAllByText(/./)[0]?.props.children;

const publish = (handle: typeof overlays.notify | null) => {
  overlays.notify = handle ?? undefined;
};

beforeEach(() => {
  jest.useFakeTimers();
  render(<NotifyBanner ref={publish} />);
});

test('a new message replaces the visible one within a second', async () => {
  push('one');
  await wait(100);
  push('two', { timeDismiss: 4000 });
  await wait(500);
  expect(title()).toBe('one');
  await wait(500);
  expect(title()).toBe('two');
  await wait(SLIDE_MS + 3900);
  expect(title()).toBe('two');
  push('three', { autoHide: false });
  await wait(50);
  expect(title()).toBe('three');
  push('four');
  await wait(1000);
  expect(title()).toBe('four');
  await wait(2000 + 2 * SLIDE_MS + 50);
  expect(title()).toBeUndefined();
});

test('shows the next message after a message that failed to render', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  push({ text: 'no text' } as never);
  push('two');
  await wait(1100);
  expect(title()).toBe('two');
});

test('pressing the banner discards the messages that are waiting', async () => {
  for (const each of ['one', 'two', 'three']) push(each);
  await wait(SLIDE_MS);
  fireEvent.press(screen.getByRole('alert'));
  await wait(SLIDE_MS / 2);
  push('four');
  await wait(SLIDE_MS);
  expect(title()).toBe('four');
  await wait(2000 + SLIDE_MS + 50);
  expect(title()).toBeUndefined();
});

test('a message with `autoHide: false` stays visible', async () => {
  push('', { message: 'lost' });
  expect(title()).toBeUndefined();
  push('stay', { autoHide: false });
  await wait(60_000);
  expect(title()).toBe('stay');
});

test('screen readers announce each message once', async () => {
  const announceSpy = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReset();
  push('Failed', { message: 'The hub is offline' });
  push('Saved');
  await wait(SLIDE_MS);
  const getAnnouncements = () => announceSpy.mock.calls.map(([text]) => text);
  expect(getAnnouncements()).toEqual(['Failed. The hub is offline']);
  await wait(1000);
  for (let presses = 0; presses < 3; presses++) {
    push('Saved');
    await wait(1500);
    expect(title()).toBe('Saved');
  }
  await wait(10_000);
  expect(title()).toBeUndefined();
  expect(getAnnouncements()).toEqual(['Failed. The hub is offline', 'Saved']);
});

test('the props of the banner set the default colours and duration of messages', async () => {
  const setBarStyle = jest.spyOn(StatusBar, 'setBarStyle');
  screen.rerender(
    <NotifyBanner
      ref={publish}
      autoHide={false}
      timeDissmiss={500}
      infoColor="#000001"
      warnColor="#000002"
      errorColor="#000003"
      successColor="#000004"
      titleNumOfLines={1}
      messageNumOfLines={2}
      titleStyle={{ fontSize: 14 }}
      messageStyle={{ fontSize: 12 }}
      showStatusBar
      activeStatusBarStyle="dark-content"
      inactiveStatusBarStyle="default"
    />,
  );
  const renderToText = () => JSON.stringify(screen.toJSON());
  push('stays', { type: 'info', message: 'below' });
  for (const part of ['#000001', '"numberOfLines":1', '"numberOfLines":2', '"fontSize":14', '"fontSize":12'])
    expect(renderToText()).toContain(part);
  expect(setBarStyle).toHaveBeenLastCalledWith('dark-content', true);
  await wait(60_000);
  expect(title()).toBe('stays');
  act(() => overlays.notify?.hide?.());
  await wait(SLIDE_MS + 50);
  expect(title()).toBeUndefined();
  expect(setBarStyle).toHaveBeenLastCalledWith('default', true);
  push('goes', { type: 'warning', autoHide: true });
  expect(renderToText()).toContain('#000002');
  await wait(500 + 2 * SLIDE_MS + 50);
  expect(title()).toBeUndefined();
});
