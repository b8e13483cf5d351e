import { render } from '@testing-library/react-native';
import { RtspStream } from './RtspStream';

const seal = require('react-native/Libraries/Utilities/deepFreezeAndThrowOnMutationInDev').default;

test('a picture can be paused after React has sealed what was drawn, as it does while an app is developed', () => {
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
