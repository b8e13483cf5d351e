/**
 * Gives each contour the direction that fonts need: outlines run one way, holes inside them the other way. A contour is
 * a hole if an odd number of other contours enclose it. Contours must not cross each other. Takes and returns SVG
 * commands (M, L, Q, C with absolute points).
 */
export function orientContours(path) {
  const contours = [...path.matchAll(/M[^M]+/g)].map(([text]) => parse(text)).filter((c) => c.length > 1);
  const outlines = contours.map(flatten);
  return contours
    .map((contour, index) => {
      const depth = outlines.filter(
        (other, at) => at !== index && contains(other, outlines[index][0]),
      ).length;
      const isFilled = depth % 2 === 0;
      return write(signedArea(outlines[index]) > 0 === isFilled ? contour : reverse(contour));
    })
    .join('');
}

/**
 * Splits a contour into segments, each a list of points. The first list has only the contour's starting point. The
 * others leave out the point where the segment starts, because the segment before ends there.
 */
const parse = (text) =>
  [...text.matchAll(/([MLQC])([^MLQCZ]+)/g)].map(([, , numbers]) => {
    const values = numbers.match(/-?[\d.]+(e-?\d+)?/g).map(Number);
    return Array.from({ length: values.length / 2 }, (_, i) => [values[2 * i], values[2 * i + 1]]);
  });

function reverse(contour) {
  const [start, ...points] = contour.flat().reverse();
  const lengths = contour.slice(1).map((segment) => segment.length);
  return [[start], ...lengths.reverse().map((length) => points.splice(0, length))];
}

const write = (contour) =>
  `${contour
    .map(
      (points) =>
        'MLQC'[points === contour[0] ? 0 : points.length] +
        points
          .flat()
          .map((value) => Number(value.toFixed(2)))
          .join(' '),
    )
    .join('')}Z`;

const STEPS = [0.25, 0.5, 0.75, 1];

function flatten([[start], ...segments]) {
  let from = start;
  const outline = [start];
  for (const points of segments) {
    const curve = [from, ...points];
    if (points.length === 1) outline.push(points[0]);
    else outline.push(...STEPS.map((t) => pointAt(curve, t)));
    from = points.at(-1);
  }
  return outline;
}

function pointAt(points, t) {
  if (points.length === 1) return points[0];
  const between = points
    .slice(1)
    .map(([x, y], i) => [points[i][0] + (x - points[i][0]) * t, points[i][1] + (y - points[i][1]) * t]);
  return pointAt(between, t);
}

const edges = (outline) => outline.map((point, i) => [point, outline[(i + 1) % outline.length]]);

const signedArea = (outline) =>
  edges(outline).reduce((area, [[x1, y1], [x2, y2]]) => area + x1 * y2 - x2 * y1, 0);

const contains = (outline, [x, y]) =>
  edges(outline).filter(
    ([[x1, y1], [x2, y2]]) => y1 > y !== y2 > y && x < x1 + ((y - y1) / (y2 - y1)) * (x2 - x1),
  ).length %
    2 ===
  1;
