import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import type { PlanePoint } from '@/store/protocol/cameraConfig';
import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { getSliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
import { CameraConfigPreview } from './CameraConfigPreview';
import { clampToPicture, type PicturePoint, pictureSize, toPicturePoint, toPlanePoint } from './plane';
import { useTouchDrag } from './useTouchDrag';

interface RegionDrawerProps {
  camera: CameraRecord;
  /** Initial positions of the three or four corners. Later changes are ignored. */
  corners: readonly PlanePoint[];
  /** Called when the user drops a corner. */
  onMove: (corner: number, to: PlanePoint) => void;
}

/** Live picture with the detection area, whose corners can be dragged. */
export function RegionDrawer({ camera, corners, onMove }: RegionDrawerProps) {
  const [cornerPoints, setCornerPoints] = useState(() => corners.slice(0, 4).map(toPicturePoint));
  const moveCorner = (corner: number, point: PicturePoint) =>
    setCornerPoints((latest) => latest.map((other, index) => (index === corner ? point : other)));
  return (
    <CameraConfigPreview camera={camera}>
      <Svg width={pictureSize.width} height={pictureSize.height} style={styles.drawing}>
        <Polygon
          points={cornerPoints.map(({ x, y }) => `${x},${y}`).join(' ')}
          fill="red"
          fillOpacity={0.2}
          stroke="yellow"
          strokeWidth={2}
        />
      </Svg>
      {cornerPoints.map((point, corner) => (
        <Corner
          // biome-ignore lint/suspicious/noArrayIndexKey: the corners never change their order
          key={corner}
          label={`${cameraStrings.corner} ${corner + 1}`}
          point={point}
          onDrag={(to) => moveCorner(corner, to)}
          onDrop={(to) => onMove(corner, toPlanePoint(to))}
        />
      ))}
    </CameraConfigPreview>
  );
}

interface CornerProps {
  label: string;
  point: PicturePoint;
  onDrag: (point: PicturePoint) => void;
  onDrop: (point: PicturePoint) => void;
}

const KEY_STEP = 5;

function Corner({ label, point, onDrag, onDrop }: CornerProps) {
  const drag = useRef({ point, dx: 0, dy: 0 }).current;
  const moveBy = (dx: number, dy: number) => {
    drag.point = clampToPicture({ x: drag.point.x + dx, y: drag.point.y + dy });
    onDrag(drag.point);
  };
  const { panHandlers, touchStyle } = useTouchDrag({
    onStart: () => Object.assign(drag, { point, dx: 0, dy: 0 }),
    // Adds only the movement since the last event. If the finger leaves the picture and turns back, the corner follows
    // at once. With the whole distance, it would stay at the edge until the finger is inside the picture again.
    onMove(dx, dy) {
      moveBy(dx - drag.dx, dy - drag.dy);
      Object.assign(drag, { dx, dy });
    },
    onEnd: () => (drag.dx || drag.dy) && onDrop(drag.point),
  });
  const step = (dx: number, dy: number) => {
    drag.point = point;
    moveBy(dx * KEY_STEP, dy * KEY_STEP);
    onDrop(drag.point);
  };
  const { positionX, positionY } = toPlanePoint(point);
  return (
    <View
      {...panHandlers}
      {...getSliderAccessibilityProps({
        label,
        min: 0,
        max: 1000,
        value: positionX,
        valueText: `${positionX}, ${positionY}`,
        moveBy: (steps) => step(steps, 0),
        moveUpBy: (steps) => step(0, -steps),
      })}
      style={[styles.touched, touchStyle, { left: point.x - TOUCH_SIZE / 2, top: point.y - TOUCH_SIZE / 2 }]}
    >
      <View style={styles.handle}>
        <View style={styles.dot} />
      </View>
    </View>
  );
}

const TOUCH_SIZE = 64;

const styles = StyleSheet.create({
  drawing: { position: 'absolute', pointerEvents: 'none' },
  touched: {
    position: 'absolute',
    width: TOUCH_SIZE,
    height: TOUCH_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
  handle: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: 'white' },
});
