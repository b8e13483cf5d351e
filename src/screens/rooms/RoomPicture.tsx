/*
 * Puts a translucent layer over a room's picture: a dark one over its own image, a coloured one
 * over the default. The layer ignores touches, so the card below still receives them.
 */
import { StyleSheet, View } from 'react-native';
import { hasHttp } from '@/store/services/validators';
import type { RoomRecord } from '@/store/types';
import { Card } from '@/ui';
import type { CardProps } from '@/ui/pictures/Card';
import { imgs } from '@/ui/theme';

interface RoomPictureProps
  extends Pick<CardProps, 'width' | 'height' | 'borderRadius' | 'isCurrent' | 'onPress' | 'onLongPress'> {
  room: RoomRecord;
}

/** The room's own picture, or a default one with a tint that helps to tell rooms apart. */
export function RoomPicture({ room, ...card }: RoomPictureProps) {
  // Decides the image, its caching and the colour of the layer together.
  const hasOwnPicture = hasHttp(room.image);
  return (
    <Card
      {...card}
      imageSource={hasOwnPicture ? room.image : undefined}
      cacheImage={hasOwnPicture}
      defaultImageSource={imgs().defaultImageRoom}
      gradientOverlay={false}
      accessibilityLabel={room.name}
    >
      <View
        style={[styles.shade, { backgroundColor: hasOwnPicture ? 'rgba(0, 0, 0, 0.35)' : getTint(room) }]}
      />
    </Card>
  );
}

const tints = ['24, 52, 92', '26, 68, 62', '84, 52, 42', '58, 46, 88', '78, 62, 34', '22, 66, 82'];

/**
 * Derives the tint from the id, so a room keeps it without storing anything. Id 12 gives 49 + 50 =
 * 99, and 99 % 6 = 3 picks the fourth entry. Adding or reordering tints recolours existing rooms.
 */
const getTint = ({ roomid }: RoomRecord): string => {
  const sum = [...String(roomid)].reduce((total, letter) => total + letter.charCodeAt(0), 0);
  return `rgba(${tints[sum % tints.length]}, 0.45)`;
};

const styles = StyleSheet.create({
  shade: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
