import { render } from '@testing-library/react-native';
import { AppState, type AppStateStatus, type NativeEventSubscription } from 'react-native';
import { RtspStream } from './RtspStream';

/** Makes writing to the object throw, as React does with rendered props in development. */
const forbidWrites = (record: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(record)) {
    const set = () => {
      throw new Error(`${key} was drawn before`);
    };
    Object.defineProperty(record, key, { get: () => value, set });
  }
};

const callbacks = { onPlaying: jest.fn(), onError: jest.fn(), onEnd: jest.fn(), onInterrupted: jest.fn() };
const renderStream = (isPaused: boolean) => (
  <RtspStream address="rtsp://10.0.0.9/live" isPaused={isPaused} {...callbacks} />
);

test('pausing a stream does not restart it', () => {
  const view = render(renderStream(false));
  const native = () => view.UNSAFE_root.find(({ type }) => String(type) === 'RCTVLCPlayer').props;
  const before = native().source;
  forbidWrites(before);
  view.rerender(renderStream(true));
  expect(native().paused).toBe(true);
  // A changed source would restart the stream.
  expect(native().source).toEqual(before);
});

test('a playing stream is interrupted when the user leaves the app, but not by a notification on an iPhone', () => {
  let reportAppState: ((state: AppStateStatus) => void) | undefined;
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    reportAppState = listener;
    return { remove: () => (reportAppState = undefined) } as unknown as NativeEventSubscription;
  });
  const leaveAndReturn = (state: AppStateStatus = 'background') => {
    reportAppState?.(state);
    reportAppState?.('active');
  };
  const view = render(renderStream(true));
  leaveAndReturn();
  expect(callbacks.onInterrupted).not.toHaveBeenCalled();
  view.rerender(renderStream(false));
  leaveAndReturn('inactive');
  expect(callbacks.onInterrupted).not.toHaveBeenCalled();
  leaveAndReturn();
  expect(callbacks.onInterrupted).toHaveBeenCalledTimes(1);

  render(renderStream(false))
    .UNSAFE_root.find(({ type }) => String(type) === 'RCTVLCPlayer')
    .props.onVideoError({});
  leaveAndReturn();
  expect(callbacks.onInterrupted).toHaveBeenCalledTimes(1);
});
