import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, StatusBar } from 'react-native';
import { overlays } from '@/handles/overlays';
import { NotifyBanner } from './NotifyBanner';

// The tests' stand-in for the phone's own driver ends every slide at once.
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

test('a new message shows after a second at most, and the last one stays for its time', async () => {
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

test('a text that can’t be drawn leaves the next ones alone', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  push({ text: 'no text' } as never);
  push('two');
  await wait(1100);
  expect(title()).toBe('two');
});

test('a tap drops what waits, but not what comes after it', async () => {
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

test('stays without autoHide, and ignores a message without a title', async () => {
  push('', { message: 'lost' });
  expect(title()).toBeUndefined();
  push('stay', { autoHide: false });
  await wait(60_000);
  expect(title()).toBe('stay');
});

test('a screen reader says each message once, when it comes', async () => {
  const say = jest.spyOn(AccessibilityInfo, 'announceForAccessibilityWithOptions').mockReset();
  push('Failed', { message: 'The hub is offline' });
  push('Saved');
  await wait(SLIDE_MS);
  const said = () => say.mock.calls.map(([text]) => text);
  expect(said()).toEqual(['Failed. The hub is offline']);
  await wait(1000);
  for (let presses = 0; presses < 3; presses++) {
    push('Saved');
    await wait(1500);
    expect(title()).toBe('Saved');
  }
  await wait(10_000);
  expect(title()).toBeUndefined();
  expect(said()).toEqual(['Failed. The hub is offline', 'Saved']);
});

test('its settings hold for messages that say nothing else, and whoever told something can take it away', async () => {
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
  const drawn = () => JSON.stringify(screen.toJSON());
  push('stays', { type: 'info', message: 'below' });
  for (const part of ['#000001', '"numberOfLines":1', '"numberOfLines":2', '"fontSize":14', '"fontSize":12'])
    expect(drawn()).toContain(part);
  expect(setBarStyle).toHaveBeenLastCalledWith('dark-content', true);
  await wait(60_000);
  expect(title()).toBe('stays');
  act(() => overlays.notify?.hide?.());
  await wait(SLIDE_MS + 50);
  expect(title()).toBeUndefined();
  expect(setBarStyle).toHaveBeenLastCalledWith('default', true);
  push('goes', { type: 'warning', autoHide: true });
  expect(drawn()).toContain('#000002');
  await wait(500 + 2 * SLIDE_MS + 50);
  expect(title()).toBeUndefined();
});
