import { box, glow, oval, path, picture, verticalGradient, withGradient } from './svg.mjs';

const WIDTH = 1080;
const HEIGHT = 1920;

/** Returns a random number generator that repeats its numbers for the same seed. */
function createRandom(seed) {
  let state = seed * 7919 + 17;
  return () => {
    state = (state * 48271) % 2147483647;
    return state / 2147483647;
  };
}

const mixColours = (from, to, part) => {
  const channels = (colour) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));
  const target = channels(to);
  return `#${channels(from)
    .map((value, i) =>
      Math.round(value + (target[i] - value) * part)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`;
};

/** Smooth outline of hills and valleys. */
function ridge(random, y, height) {
  let d = `M0 ${HEIGHT}V${y}`;
  let [x, last] = [0, y];
  for (let isTop = true; x < WIDTH; isTop = !isTop) {
    const step = 190 + random() * 190;
    const to = isTop ? y - height * (0.35 + random() * 0.65) : y + (random() - 0.5) * 50;
    d += `C${x + step / 2} ${last} ${x + step / 2} ${to} ${x + step} ${to}`;
    x += step;
    last = to;
  }
  return `${d}V${HEIGHT}z`;
}

const pine = (x, y, size) =>
  [0, 0.28, 0.56]
    .map((at) => {
      const half = size * (0.13 + at * 0.22);
      return `M${x} ${y - size + at * size * 0.7}L${x + half} ${y - size * (0.62 - at * 0.85)}H${x - half}z`;
    })
    .join('');

const LAYERS = 5;

/** Rows of hills under a wide sky. `near` and `far` are their colours. `trees` adds trees to the nearest row. */
export const landscape =
  ({ seed, sky, far, near, sun, sunAt = [0.7, 0.3], trees = false, stars = false }) =>
  () => {
    const random = createRandom(seed);
    const [sunX, sunY] = [sunAt[0] * WIDTH, sunAt[1] * HEIGHT];
    const hills = Array.from({ length: LAYERS }, (_, layer) => {
      const colour = mixColours(far, near, layer / (LAYERS - 1));
      const y = 1020 + layer * 175;
      const hill = withGradient(verticalGradient([0, colour], [1, mixColours(colour, near, 0.5)]), (fill) =>
        path(ridge(random, y, 230 - layer * 20), fill),
      );
      if (!trees || layer < 2) return hill;
      const row = Array.from({ length: 16 }, (_, i) =>
        pine(i * 72 + random() * 50, y + 40 + random() * 50, (60 + random() * 70) * (0.6 + layer * 0.35)),
      );
      return hill + path(row.join(''), mixColours(colour, near, 0.5));
    });
    return picture(
      WIDTH,
      HEIGHT,
      withGradient(verticalGradient([0, sky[0]], [0.6, sky[1]], [1, sky[1]]), (fill) =>
        box(0, 0, WIDTH, HEIGHT, fill),
      ),
      stars
        ? Array.from({ length: 90 }, () => {
            const r = 1 + random() * 2;
            return oval(random() * WIDTH, random() * 950, r, r, '#fff', `opacity="${0.3 + random() * 0.5}"`);
          }).join('')
        : '',
      glow(sunX, sunY, 420, sun, 0.5),
      oval(sunX, sunY, 74, 74, sun),
      ...hills,
    );
  };

/**
 * Background of the sign-in form. An overlay with an opacity of 90% would hide details, so the picture has only
 * silhouettes against a bright sky. They are at the bottom, where the form doesn't cover them.
 */
export const signIn = (c) => {
  const hill = (y, height, colour) =>
    path(`M0 ${y}q300-${height} 620-20t460-${height / 3}V${HEIGHT}H0z`, colour);
  const [far, near] = c.silhouette;
  const trees = [
    [70, 200],
    [170, 130],
    [250, 90],
    [840, 110],
    [930, 170],
    [1020, 230],
  ];
  return picture(
    WIDTH,
    HEIGHT,
    withGradient(verticalGradient([0, c.dawn[0]], [0.68, c.dawn[1]]), (fill) =>
      box(0, 0, WIDTH, HEIGHT, fill),
    ),
    hill(1700, 110, far),
    path(trees.map(([x, size]) => pine(x, 1830, size)).join(''), near),
    hill(1810, 40, near),
  );
};
