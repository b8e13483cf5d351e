import { render } from '@testing-library/react-native';
import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { RtspStream } from './RtspStream';

/** Makes writing to the object throw, as React does with rendered props in development. */
const seal = (record: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(record)) {
    const set = () => {
      throw new Error(`${key} was drawn before`);
    };
    Object.defineProperty(record, key, { get: () => value, set });
  }
};

const reports = { onPlaying: jest.fn(), onError: jest.fn(), onEnd: jest.fn(), onInterrupted: jest.fn() };
const picture = (isPaused: boolean) => (
  <RtspStream address="rtsp://10.0.0.9/live" isPaused={isPaused} {...reports} />
);

test('a playing stream can be rendered again without restarting', () => {
  const view = render(picture(false));
  const native = () => view.UNSAFE_root.find(({ type }) => String(type) === 'RCTVLCPlayer').props;
  const before = native().source;
  seal(before);
  view.rerender(picture(true));
  expect(native().paused).toBe(true);
  // A changed source would restart the stream.
  expect(native().source).toEqual(before);
});

test('on Android, leaving the app interrupts the stream, unless it is paused or has failed', () => {
  let tell: ((state: AppStateStatus) => void) | undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    tell = listener;
    return { remove: () => (tell = undefined) } as unknown as NativeEventSubscription;
  });
  const leaveAndReturn = () => {
    tell?.('background');
    tell?.('active');
  };
  const view = render(picture(true));
  leaveAndReturn();
  expect(reports.onInterrupted).not.toHaveBeenCalled();
  view.rerender(picture(false));
  leaveAndReturn();
  expect(reports.onInterrupted).toHaveBeenCalledTimes(1);

  render(picture(false))
    .UNSAFE_root.find(({ type }) => String(type) === 'RCTVLCPlayer')
    .props.onVideoError({});
  leaveAndReturn();
  expect(reports.onInterrupted).toHaveBeenCalledTimes(1);
});
