import { render } from '@testing-library/react-native';
import { RtspStream } from './RtspStream';

/** As React does with a view's properties while an app is developed. */
const seal = (record: Record<string, unknown>) => {
  for (const [key, value] of Object.entries(record)) {
    const set = () => {
      throw new Error(`${key} was drawn before`);
    };
    Object.defineProperty(record, key, { get: () => value, set });
  }
};

test('a stream that plays can be drawn again', () => {
  const picture = (isPaused: boolean) => (
    <RtspStream
      address="rtsp://10.0.0.9/live"
      isPaused={isPaused}
      onPlaying={() => {}}
      onError={() => {}}
      onEnd={() => {}}
    />
  );
  const view = render(picture(false));
  const native = () => view.UNSAFE_root.find(({ type }) => String(type) === 'RCTVLCPlayer').props;
  const before = native().source;
  seal(before);
  view.rerender(picture(true));
  expect(native().paused).toBe(true);
  // Else the stream would start anew.
  expect(native().source).toEqual(before);
});
