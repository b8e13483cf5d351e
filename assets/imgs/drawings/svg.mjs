/** Basic shapes of the pictures. */

export const box = (x, y, width, height, fill, r = 0, attributes = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}" ${attributes}/>`;

export const oval = (x, y, rx, ry, fill, attributes = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${attributes}/>`;

export const path = (d, fill, attributes = '') => `<path d="${d}" fill="${fill}" ${attributes}/>`;

/**
 * Round ends add half the width at both ends of a stroke. Drawings rely on this to turn very short
 * dashes into dots.
 */
export const line = (d, stroke, width, attributes = '') =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" ${attributes}/>`;

/**
 * The scale applies to the content before the shift, so x and y are in units of the surrounding
 * picture. With `move(100, 50, content, 2)`, the point (10, 0) lands at (120, 50).
 */
export const move = (x, y, content, scale = 1) =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${content}</g>`;

/**
 * Counts on across all pictures, so that no two gradients in one SVG share an id. With a
 * duplicate, a shape could get the wrong gradient.
 */
let ids = 0;

/** Gradients. Each returns [definition, reference]; stops are [offset, colour, opacity]. */
export const verticalGradient = (...stops) =>
  gradient('linearGradient', 'x1="0" y1="0" x2="0" y2="1"', stops);
export const diagonalGradient = (...stops) =>
  gradient('linearGradient', 'x1="0" y1="0" x2="1" y2="1"', stops);
/**
 * Without a direction, SVG puts the centre in the middle of the filled shape and the last stop at
 * the edge of its bounding box.
 */
export const radialGradient = (...stops) => gradient('radialGradient', '', stops);

function gradient(kind, direction, stops) {
  ids += 1;
  const stopElements = stops
    .map(
      ([at, colour, opacity = 1]) =>
        `<stop offset="${at}" stop-color="${colour}" stop-opacity="${opacity}"/>`,
    )
    .join('');
  return [`<${kind} id="g${ids}" ${direction}>${stopElements}</${kind}>`, `url(#g${ids})`];
}

/** A shape filled with a gradient. */
export const withGradient = ([definition, reference], draw) => `<defs>${definition}</defs>${draw(reference)}`;

/** Soft light around a point. */
export const glow = (x, y, radius, colour, strength = 0.6) =>
  withGradient(
    radialGradient([0, colour, strength], [0.4, colour, strength * 0.35], [1, colour, 0]),
    (fill) => oval(x, y, radius, radius, fill),
  );

/**
 * One unit is one pixel. Callers must spread or join lists of shapes, because a nested array would
 * put commas between them.
 */
export const picture = (width, height, ...content) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${content.join('')}</svg>`;
