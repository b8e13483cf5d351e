import { StyleSheet, Text } from 'react-native';
import { type PicturePoint, pictureSize } from './plane';

/** Label of one side of the line, kept inside the picture. */
export const SideLabel = ({ text, place }: { text: string; place: PicturePoint }) => (
  <Text
    style={[
      styles.label,
      { left: inside(place.x, pictureSize.width), top: inside(place.y, pictureSize.height) },
    ]}
  >
    {text}
  </Text>
);

const SIZE = 20;
const inside = (at: number, length: number) => Math.min(Math.max(at, 0), length - SIZE);

const styles = StyleSheet.create({
  label: { position: 'absolute', color: 'red', fontSize: 16, fontWeight: '500', pointerEvents: 'none' },
});
