import { fireEvent, render, screen } from '@testing-library/react-native';
import { Swiper } from './Swiper';
import { ValueSlider } from './ValueSlider';

const LENGTH = 100;

/** A finger lands in the middle of the slider and goes this far. */
function touch(dx: number, dy: number) {
  const slider = screen.getByRole('slider');
  fireEvent(slider, 'layout', { nativeEvent: { layout: { width: LENGTH + 16 } } });
  const event = (x: number, y: number, time: number) => ({
    nativeEvent: { locationX: 58 + x, locationY: 50 + y, touches: [{}] },
    touchHistory: {
      mostRecentTimeStamp: time,
      numberActiveTouches: 1,
      indexOfSingleActiveTouch: 0,
      touchBank: [
        {
          touchActive: true,
          startPageX: 0,
          startPageY: 0,
          startTimeStamp: 0,
          previousPageX: 0,
          previousPageY: 0,
          previousTimeStamp: 0,
          currentPageX: x,
          currentPageY: y,
          currentTimeStamp: time,
        },
      ],
    },
  });
  fireEvent(slider, 'responderGrant', event(0, 0, 0));
  if (dx || dy) fireEvent(slider, 'responderMove', event(dx, dy, 10));
  fireEvent(slider, 'responderRelease', event(dx, dy, 20));
}

test.each([
  ['a tap', 0, 0, [50]],
  ['a drag along the line', 30, 10, [60]],
  ['a swipe over it, to scroll', 8, -40, []],
])('a line with a thumb: %s', (_name, dx, dy, told) => {
  const values: number[] = [];
  render(<ValueSlider label="Volume" value={30} onSlidingComplete={(value) => values.push(value)} />);
  touch(dx, dy);
  expect(values).toEqual(told);
});

test.each([
  ['a tap', 0, 0, [50]],
  ['a drag along it', 10, -30, [60]],
  ['a swipe across it', 40, 4, []],
])('a tall level: %s', (_name, dx, dy, told) => {
  const values: number[] = [];
  render(<Swiper initialValue={30} height={LENGTH} onSwiperComplete={(value) => values.push(value)} />);
  touch(dx, dy);
  expect(values).toEqual(told);
});
