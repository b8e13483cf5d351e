import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { overlays } from '@/handles/overlays';
import { NotifyBanner } from './NotifyBanner';

// The tests' stand-in for the phone's own driver ends every slide at once.
jest.mock('@/ui/motion/animation', () => ({ nativeDriver: false }));

const SLIDE_MS = 300;
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const push = (title: string, options = {}) => act(() => overlays.notify?.pushNotify({ title, ...options }));
const title = () => screen.queryByText(/./)?.props.children;

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <NotifyBanner
      ref={(handle) => {
        overlays.notify = handle ?? undefined;
      }}
    />,
  );
});

test('shows messages one after the other; each new one gives the first its full time again', async () => {
  push('one');
  await wait(SLIDE_MS + 1500);
  push('two', { timeDismiss: 4000 });
  await wait(SLIDE_MS + 1900);
  expect(title()).toBe('one');
  await wait(100 + SLIDE_MS + 50);
  expect(title()).toBe('two');
  await wait(SLIDE_MS + 3900);
  expect(title()).toBe('two');
  await wait(SLIDE_MS + 200);
  expect(title()).toBeUndefined();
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
