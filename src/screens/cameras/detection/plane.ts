import type { PlanePoint } from '@/store/protocol/cameraConfig';
import { paneWidth } from '@/ui/screenSize';

/** A place on the picture, in points from its upper left corner. */
export interface Place {
  x: number;
  y: number;
}

/** Size of the picture on which areas and lines are drawn. */
export const box = { width: paneWidth - 32, height: ((paneWidth - 32) * 9) / 16 };
const RANGE = 1000;

export const toBox = ({ positionX, positionY }: PlanePoint): Place => ({
  x: (positionX * box.width) / RANGE,
  y: ((RANGE - positionY) * box.height) / RANGE,
});

export const toPlane = ({ x, y }: Place): PlanePoint => ({
  positionX: Math.floor((x * RANGE) / box.width),
  positionY: Math.floor(RANGE - (y * RANGE) / box.height),
});

export const within = ({ x, y }: Place): Place => ({
  x: Math.min(Math.max(x, 0), box.width),
  y: Math.min(Math.max(y, 0), box.height),
});

export interface Line {
  start: Place;
  end: Place;
}

export const lengthOf = ({ start, end }: Line): number => Math.hypot(end.x - start.x, end.y - start.y);

const LABEL_DISTANCE = 50;

/** Returns the label positions beside a line: A on its upper side, B on its lower side, however it was drawn. */
export function sidesOf({ start, end }: Line): { a: Place; b: Place } {
  const slope = start.x === end.x ? 1 : (start.y - end.y) / (start.x - end.x);
  const middle = { x: (start.x + end.x) / 2, y: (start.y + end.y) / 2 };
  const reach = LABEL_DISTANCE / Math.hypot(slope, 1);
  return {
    a: { x: middle.x + slope * reach, y: middle.y - reach },
    b: { x: middle.x - slope * reach, y: middle.y + reach },
  };
}
