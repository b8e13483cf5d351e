import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Polygon } from 'react-native-svg';
import type { PlanePoint } from '@/store/protocol/cameraConfig';
import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { sliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
import { CameraConfigPreview } from './CameraConfigPreview';
import { clampToPicture, type PicturePoint, pictureSize, toPicturePoint, toPlanePoint } from './plane';
import { useTouchDrag } from './useTouchDrag';

interface RegionDrawerProps {
  camera: CameraRecord;
  /** Three or four corners, read only on the first render. */
  corners: readonly PlanePoint[];
  /** Called when the user drops a corner. */
  onMove: (corner: number, to: PlanePoint) => void;
}

/** Live picture with the detection area, whose corners can be dragged. */
export function RegionDrawer({ camera, corners, onMove }: RegionDrawerProps) {
  const [places, setPlaces] = useState(() => corners.slice(0, 4).map(toPicturePoint));
  const put = (corner: number, place: PicturePoint) =>
    setPlaces((latest) => latest.map((one, index) => (index === corner ? place : one)));
  return (
    <CameraConfigPreview camera={camera}>
      <Svg width={pictureSize.width} height={pictureSize.height} style={styles.drawing}>
        <Polygon
          points={places.map(({ x, y }) => `${x},${y}`).join(' ')}
          fill="red"
          fillOpacity={0.2}
          stroke="yellow"
          strokeWidth={2}
        />
      </Svg>
      {places.map((place, corner) => (
        <Corner
          // biome-ignore lint/suspicious/noArrayIndexKey: the corners never change their order
          key={corner}
          label={`${cameraStrings.corner} ${corner + 1}`}
          place={place}
          onDrag={(to) => put(corner, to)}
          onDrop={(to) => onMove(corner, toPlanePoint(to))}
        />
      ))}
    </CameraConfigPreview>
  );
}

interface CornerProps {
  label: string;
  place: PicturePoint;
  onDrag: (place: PicturePoint) => void;
  onDrop: (place: PicturePoint) => void;
}

const KEY_STEP = 5;

function Corner({ label, place, onDrag, onDrop }: CornerProps) {
  const drag = useRef({ place, dx: 0, dy: 0 }).current;
  const moveBy = (dx: number, dy: number) => {
    drag.place = clampToPicture({ x: drag.place.x + dx, y: drag.place.y + dy });
    onDrag(drag.place);
  };
  const { panHandlers, touchStyle } = useTouchDrag({
    onStart: () => Object.assign(drag, { place, dx: 0, dy: 0 }),
    // Adds up single steps, so that a corner stopped at an edge leaves it as soon as the finger turns back.
    onMove(dx, dy) {
      moveBy(dx - drag.dx, dy - drag.dy);
      Object.assign(drag, { dx, dy });
    },
    onEnd: () => (drag.dx || drag.dy) && onDrop(drag.place),
  });
  const step = (dx: number, dy: number) => {
    drag.place = place;
    moveBy(dx * KEY_STEP, dy * KEY_STEP);
    onDrop(drag.place);
  };
  const { positionX, positionY } = toPlanePoint(place);
  return (
    <View
      {...panHandlers}
      {...sliderAccessibilityProps({
        label,
        min: 0,
        max: 1000,
        value: positionX,
        valueText: `${positionX}, ${positionY}`,
        moveBy: (steps) => step(steps, 0),
        moveUpBy: (steps) => step(0, -steps),
      })}
      style={[styles.touched, touchStyle, { left: place.x - TOUCHED / 2, top: place.y - TOUCHED / 2 }]}
    >
      <View style={styles.handle}>
        <View style={styles.dot} />
      </View>
    </View>
  );
}

const TOUCHED = 64;

const styles = StyleSheet.create({
  drawing: { position: 'absolute', pointerEvents: 'none' },
  touched: {
    position: 'absolute',
    width: TOUCHED,
    height: TOUCHED,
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
