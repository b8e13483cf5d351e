import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Line as Stroke } from 'react-native-svg';
import type { PlanePoint } from '@/store/protocol/cameraConfig';
import type { CameraRecord } from '@/store/types';
import { cameraStrings } from '@/strings';
import { getSliderAccessibilityProps } from '@/ui/sliders/sliderAccessibilityProps';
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
  /** Initial start and end of the line. An empty list shows an example line. Later changes are ignored. */
  points: readonly PlanePoint[];
  /** Called with the ends of a new line, or with an empty list when a tap has removed the line. */
  onDraw: (points: PlanePoint[]) => void;
}

const MIN_LINE_LENGTH = 10;
const exampleLine: PlanePoint[] = [
  { positionX: 10, positionY: 10 },
  { positionX: 500, positionY: 500 },
];

/** Live picture with the line that nobody may cross. Dragging a finger draws a new line. */
export function LineDrawer({ camera, points, onDraw }: LineDrawerProps) {
  const [{ line, labelPoints }, setDrawn] = useState(() => {
    const [start, end] = (points.length < 2 ? exampleLine : points).map(toPicturePoint);
    return {
      line: { start, end } as PictureLine | undefined,
      labelPoints: getSideLabelPoints({ start, end }),
    };
  });
  const drawing = useRef<PictureLine>(undefined);
  const draw = (next: PictureLine) => {
    drawing.current = next;
    setDrawn((latest) => ({
      line: next,
      labelPoints: getLineLength(next) < MIN_LINE_LENGTH ? latest.labelPoints : getSideLabelPoints(next),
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
      if (getLineLength(drawn) >= MIN_LINE_LENGTH) onDraw([drawn.start, drawn.end].map(toPlanePoint));
      else {
        setDrawn((latest) => ({ ...latest, line: undefined }));
        onDraw([]);
      }
    },
  });

  /** Moves one end of the line, for keyboards and screen readers. */
  const moveEnd = (end: keyof PictureLine, dx: number, dy: number) => {
    if (!line) return;
    const next = {
      ...line,
      [end]: clampToPicture({ x: line[end].x + dx * KEY_STEP, y: line[end].y + dy * KEY_STEP }),
    };
    if (getLineLength(next) < MIN_LINE_LENGTH) return;
    draw(next);
    onDraw([next.start, next.end].map(toPlanePoint));
  };
  return (
    <CameraConfigPreview camera={camera}>
      <Svg width={pictureSize.width} height={pictureSize.height} style={styles.drawing}>
        <Stroke
          x1={labelPoints.a.x}
          y1={labelPoints.a.y}
          x2={labelPoints.b.x}
          y2={labelPoints.b.y}
          stroke="red"
          strokeWidth={2}
        />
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
      <SideLabel text="A" point={labelPoints.a} />
      <SideLabel text="B" point={labelPoints.b} />
      <View {...panHandlers} style={[StyleSheet.absoluteFill, touchStyle]} />
      {line &&
        (['start', 'end'] as const).map((end) => {
          const { positionX, positionY } = toPlanePoint(line[end]);
          return (
            <View
              key={end}
              {...getSliderAccessibilityProps({
                label: end === 'start' ? cameraStrings.lineStart : cameraStrings.lineEnd,
                min: 0,
                max: 1000,
                value: positionX,
                valueText: `${positionX}, ${positionY}`,
                moveBy: (steps) => moveEnd(end, steps, 0),
                moveUpBy: (steps) => moveEnd(end, 0, -steps),
              })}
              style={[styles.end, { left: line[end].x - END_SIZE / 2, top: line[end].y - END_SIZE / 2 }]}
            />
          );
        })}
    </CameraConfigPreview>
  );
}

const KEY_STEP = 5;
const END_SIZE = 20;

const styles = StyleSheet.create({
  drawing: { position: 'absolute', pointerEvents: 'none' },
  end: {
    position: 'absolute',
    width: END_SIZE,
    height: END_SIZE,
    borderRadius: END_SIZE / 2,
    pointerEvents: 'none',
  },
});
