import { oval, path, picture, radialGradient, withGradient } from './svg.mjs';

const SIZE = 1000;
const MIDDLE = SIZE / 2;
const STEP_DEGREES = 0.5;

const pointAt = (degrees) => {
  const angle = (degrees * Math.PI) / 180;
  return `${(MIDDLE + SIZE * Math.cos(angle)).toFixed(2)} ${(MIDDLE - SIZE * Math.sin(angle)).toFixed(2)}`;
};

/** Each wedge overlaps the next one, so that no gap shows. */
const wedge = (hue) =>
  path(
    `M${MIDDLE} ${MIDDLE}L${pointAt(hue)}L${pointAt(hue + 2 * STEP_DEGREES)}z`,
    `hsl(${hue + STEP_DEGREES / 2}, 100%, 50%)`,
  );

/** All hues counter-clockwise from the right, with white in the middle. The app clips the square to a circle. */
export const colourWheel = () =>
  picture(
    SIZE,
    SIZE,
    ...Array.from({ length: 360 / STEP_DEGREES }, (_, index) => wedge(index * STEP_DEGREES)),
    withGradient(radialGradient([0, '#FFFFFF', 1], [1, '#FFFFFF', 0]), (white) =>
      oval(MIDDLE, MIDDLE, MIDDLE, MIDDLE, white),
    ),
  );
