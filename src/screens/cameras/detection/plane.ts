import type { PlanePoint } from '@/store/protocol/cameraConfig';
import { paneWidth } from '@/ui/screenSize';

/** Position on the picture, in points from its upper left corner. */
export interface PicturePoint {
  x: number;
  y: number;
}

/** Size of the picture on which areas and lines are drawn. */
export const pictureSize = { width: paneWidth - 32, height: ((paneWidth - 32) * 9) / 16 };
const RANGE = 1000;

export const toPicturePoint = ({ positionX, positionY }: PlanePoint): PicturePoint => ({
  x: (positionX * pictureSize.width) / RANGE,
  y: ((RANGE - positionY) * pictureSize.height) / RANGE,
});

export const toPlanePoint = ({ x, y }: PicturePoint): PlanePoint => ({
  positionX: Math.floor((x * RANGE) / pictureSize.width),
  positionY: Math.floor(RANGE - (y * RANGE) / pictureSize.height),
});

export const clampToPicture = ({ x, y }: PicturePoint): PicturePoint => ({
  x: Math.min(Math.max(x, 0), pictureSize.width),
  y: Math.min(Math.max(y, 0), pictureSize.height),
});

export interface PictureLine {
  start: PicturePoint;
  end: PicturePoint;
}

export const getLineLength = ({ start, end }: PictureLine): number =>
  Math.hypot(end.x - start.x, end.y - start.y);

const LABEL_DISTANCE = 50;

/** Returns the positions of the labels beside a line. A is always above the line and B below it. */
export function getSideLabelPoints({ start, end }: PictureLine): { a: PicturePoint; b: PicturePoint } {
  const slope = start.x === end.x ? 1 : (start.y - end.y) / (start.x - end.x);
  const middle = { x: (start.x + end.x) / 2, y: (start.y + end.y) / 2 };
  const offset = LABEL_DISTANCE / Math.hypot(slope, 1);
  return {
    a: { x: middle.x + slope * offset, y: middle.y - offset },
    b: { x: middle.x - slope * offset, y: middle.y + offset },
  };
}
