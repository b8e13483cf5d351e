import { type ColorValue, StyleSheet } from 'react-native';
import { Icon } from '@/ui/Icon';

interface TileIconProps {
  name?: string;
  size: number;
  color: ColorValue;
  /** Colour of a lamp that is on. It may equal the tile's colour, so the icon gets a dark disc behind it. */
  lightColor?: ColorValue;
}

export const TileIcon = ({ name, size, color, lightColor }: TileIconProps) => (
  <Icon
    name={name}
    size={(lightColor ? 0.7 : 1) * size}
    color={lightColor ?? color}
    style={!!lightColor && [styles.disc, { width: size, height: size, lineHeight: size }]}
  />
);

const styles = StyleSheet.create({
  disc: { borderRadius: 100, overflow: 'hidden', textAlign: 'center', backgroundColor: '#303133' },
});
