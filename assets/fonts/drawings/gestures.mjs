import { area, box, circle, join, line, move, place, symbol } from '../draw.mjs';
import { digitLine } from './remote.mjs';

/** Icons for the gestures on a gesture remote. */

const ARROWS = {
  up: 'M480 630V330M350 460l130-130l130 130',
  down: 'M480 330V630M350 500l130 130l130-130',
  left: 'M630 480H330M460 350l-130 130l130 130',
  right: 'M330 480H630M500 350l130 130l-130 130',
};

/** The remote seen from the front. If it is tilted, an arrow shows the direction. */
export function plate(direction) {
  const inside = direction ? line(ARROWS[direction]) : line(circle(480, 480, 130));
  return { shape: join(line(box(150, 150, 660, 660, 150)), inside) };
}

export function taps(count) {
  const dots = Array.from({ length: count }, (_, dot) =>
    area(circle(480 + (dot - (count - 1) / 2) * 120, 130, 38)),
  );
  return { shape: join(place(symbol('touch_app'), 0.9, 48, 110), ...dots) };
}

/** A gesture on one of the numbered buttons. */
export const onButton = (gesture, button) => ({
  shape: join(move(symbol(gesture), -90, 40), digitLine(button, { scale: 0.6, x: 500, y: -30 })),
});
