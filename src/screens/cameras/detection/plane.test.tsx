import { getLineLength, getSideLabelPoints, pictureSize, toPicturePoint, toPlanePoint } from './plane';

const places = (...numbers: number[]) => {
  const [x1, y1, x2, y2] = numbers;
  return { start: { x: x1, y: y1 }, end: { x: x2, y: y2 } };
};

test.each([
  ['horizontal', [0, 80, 200, 80], { x: 100, y: 30 }],
  ['vertical', [100, 0, 100, 160], { x: 100 + 50 / Math.SQRT2, y: 80 - 50 / Math.SQRT2 }],
  ['diagonal', [0, 0, 100, 100], { x: 50 + 50 / Math.SQRT2, y: 50 - 50 / Math.SQRT2 }],
])('side A of a %s line is the upper one, whichever way it was drawn', (_, [x1, y1, x2, y2], a) => {
  for (const line of [places(x1, y1, x2, y2), places(x2, y2, x1, y1)]) {
    const sides = getSideLabelPoints(line);
    expect(sides.a.x).toBeCloseTo(a.x);
    expect(sides.a.y).toBeCloseTo(a.y);
    expect(getLineLength({ start: sides.a, end: sides.b })).toBeCloseTo(100);
  }
});

test('the origin of the plane is the lower left corner of the picture', () => {
  expect(toPicturePoint({ positionX: 0, positionY: 1000 })).toEqual({ x: 0, y: 0 });
  expect(toPlanePoint({ x: pictureSize.width, y: pictureSize.height })).toEqual({
    positionX: 1000,
    positionY: 0,
  });
  expect(toPlanePoint({ x: 0, y: pictureSize.height * 0.1004 })).toEqual({ positionX: 0, positionY: 899 });
});
