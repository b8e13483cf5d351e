/*
 * Draws text at a picture point, clamped so that it stays visible near the edges.
 */
import { StyleSheet, Text } from 'react-native';
import { type PicturePoint, pictureSize } from './plane';

/** Label of one side of the line, kept inside the picture. */
export const SideLabel = ({ text, point }: { text: string; point: PicturePoint }) => (
  <Text
    style={[
      styles.label,
      { left: clampOffset(point.x, pictureSize.width), top: clampOffset(point.y, pictureSize.height) },
    ]}
  >
    {text}
  </Text>
);

const LABEL_SIZE = 20;
/**
 * With a length of 320, an offset of 315 becomes 300 and -5 becomes 0.
 */
const clampOffset = (offset: number, length: number) => Math.min(Math.max(offset, 0), length - LABEL_SIZE);

const styles = StyleSheet.create({
  label: { position: 'absolute', color: 'red', fontSize: 16, fontWeight: '500', pointerEvents: 'none' },
});
