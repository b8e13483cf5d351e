/*
 * Checks where the side labels of a line land and how picture points convert to detection
 * coordinates and back.
 */
import { getLineLength, getSideLabelPoints, pictureSize, toPicturePoint, toPlanePoint } from './plane';

const createLine = (...numbers: number[]) => {
  const [x1, y1, x2, y2] = numbers;
  return { start: { x: x1, y: y1 }, end: { x: x2, y: y2 } };
};

// For the vertical case the slope counts as 1, so A lies 50 / √2 to the right of and above the
// middle (100, 80).
test.each([
  ['horizontal', [0, 80, 200, 80], { x: 100, y: 30 }],
  ['vertical', [100, 0, 100, 160], { x: 100 + 50 / Math.SQRT2, y: 80 - 50 / Math.SQRT2 }],
  ['diagonal', [0, 0, 100, 100], { x: 50 + 50 / Math.SQRT2, y: 50 - 50 / Math.SQRT2 }],
])(
  'label A of a %s line stays in the same place if the line is drawn in reverse',
  (_, [x1, y1, x2, y2], a) => {
    for (const line of [createLine(x1, y1, x2, y2), createLine(x2, y2, x1, y1)]) {
      const labelPoints = getSideLabelPoints(line);
      expect(labelPoints.a.x).toBeCloseTo(a.x);
      expect(labelPoints.a.y).toBeCloseTo(a.y);
      // Each label is 50 from the middle, on opposite sides.
      expect(getLineLength({ start: labelPoints.a, end: labelPoints.b })).toBeCloseTo(100);
    }
  },
);

test('detection coordinates start at the lower left corner of the picture', () => {
  expect(toPicturePoint({ positionX: 0, positionY: 1000 })).toEqual({ x: 0, y: 0 });
  expect(toPlanePoint({ x: pictureSize.width, y: pictureSize.height })).toEqual({
    positionX: 1000,
    positionY: 0,
  });
  // 1000 - 100.4 = 899.6, which is rounded down, not to 900.
  expect(toPlanePoint({ x: 0, y: pictureSize.height * 0.1004 })).toEqual({ positionX: 0, positionY: 899 });
});
