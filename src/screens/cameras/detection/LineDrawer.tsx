import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line as Stroke } from 'react-native-svg';
import type { PlanePoint } from '@/store/protocol/cameraConfig';
import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { sliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
import { CameraConfigPreview } from './CameraConfigPreview';
import {
  clampToPicture,
  getLineLength,
  getSideLabelPoints,
  type PictureLine,
  pictureSize,
  toPicturePoint,
  toPlanePoint,
} from './plane';
import { SideLabel } from './SideLabel';
import { useTouchDrag } from './useTouchDrag';

interface LineDrawerProps {
  camera: CameraRecord;
  /** Start and end, read only on the first render. Without them an example line is shown. */
  points: readonly PlanePoint[];
  /** Called with the ends of a new line, or with an empty list when a tap has removed the line. */
  onDraw: (points: PlanePoint[]) => void;
}

const SHORTEST = 10;
const example: PlanePoint[] = [
  { positionX: 10, positionY: 10 },
  { positionX: 500, positionY: 500 },
];

/** Live picture with the line that nobody may cross. Dragging a finger draws a new line. */
export function LineDrawer({ camera, points, onDraw }: LineDrawerProps) {
  const [{ line, sides }, setDrawn] = useState(() => {
    const [start, end] = (points.length < 2 ? example : points).map(toPicturePoint);
    return { line: { start, end } as PictureLine | undefined, sides: getSideLabelPoints({ start, end }) };
  });
  const drawing = useRef<PictureLine>(undefined);
  const draw = (next: PictureLine) => {
    drawing.current = next;
    setDrawn((latest) => ({
      line: next,
      sides: getLineLength(next) < SHORTEST ? latest.sides : getSideLabelPoints(next),
    }));
  };
  const { panHandlers, touchStyle } = useTouchDrag({
    onStart({ nativeEvent }) {
      const start = { x: nativeEvent.locationX, y: nativeEvent.locationY };
      draw({ start, end: clampToPicture(start) });
    },
    onMove(dx, dy) {
      const start = drawing.current?.start;
      if (start) draw({ start, end: clampToPicture({ x: start.x + dx, y: start.y + dy }) });
    },
    onEnd() {
      const drawn = drawing.current;
      if (!drawn) return;
      if (getLineLength(drawn) >= SHORTEST) onDraw([drawn.start, drawn.end].map(toPlanePoint));
      else {
        setDrawn((latest) => ({ ...latest, line: undefined }));
        onDraw([]);
      }
    },
  });

  /** Moves one end of the line, for keyboards and screen readers. */
  const moving = (end: keyof PictureLine, dx: number, dy: number) => {
    if (!line) return;
    const next = {
      ...line,
      [end]: clampToPicture({ x: line[end].x + dx * KEY_STEP, y: line[end].y + dy * KEY_STEP }),
    };
    if (getLineLength(next) < SHORTEST) return;
    draw(next);
    onDraw([next.start, next.end].map(toPlanePoint));
  };
  return (
    <CameraConfigPreview camera={camera}>
      <Svg width={pictureSize.width} height={pictureSize.height} style={styles.drawing}>
        <Stroke x1={sides.a.x} y1={sides.a.y} x2={sides.b.x} y2={sides.b.y} stroke="red" strokeWidth={2} />
        {line && (
          <Stroke
            x1={line.start.x}
            y1={line.start.y}
            x2={line.end.x}
            y2={line.end.y}
            stroke="yellow"
            strokeWidth={3}
          />
        )}
      </Svg>
      <SideLabel text="A" place={sides.a} />
      <SideLabel text="B" place={sides.b} />
      <View {...panHandlers} style={[StyleSheet.absoluteFill, touchStyle]} />
      {line &&
        (['start', 'end'] as const).map((end) => {
          const { positionX, positionY } = toPlanePoint(line[end]);
          return (
            <View
              key={end}
              {...sliderAccessibilityProps({
                label: end === 'start' ? cameraStrings.lineStart : cameraStrings.lineEnd,
                min: 0,
                max: 1000,
                value: positionX,
                valueText: `${positionX}, ${positionY}`,
                moveBy: (steps) => moving(end, steps, 0),
                moveUpBy: (steps) => moving(end, 0, -steps),
              })}
              style={[styles.end, { left: line[end].x - END / 2, top: line[end].y - END / 2 }]}
            />
          );
        })}
    </CameraConfigPreview>
  );
}

const KEY_STEP = 5;
const END = 20;

const styles = StyleSheet.create({
  drawing: { position: 'absolute', pointerEvents: 'none' },
  end: { position: 'absolute', width: END, height: END, borderRadius: END / 2, pointerEvents: 'none' },
});
