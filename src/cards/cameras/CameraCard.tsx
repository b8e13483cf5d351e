import { StyleSheet, Text, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import type { CameraRecord } from '@/store/types';
import { Card } from '@/ui';
import { common, imgs } from '@/ui/theme';
import { CameraTilePlayer } from './CameraTilePlayer';

interface CameraCardProps {
  camera: CameraRecord;
  width: number;
  /** False for a card that is only half in sight: it shows its own picture, and no stream runs. */
  isLive?: boolean;
}

/** A camera with its live picture. A tap opens its player. */
export function CameraCard({ camera, width, isLive = true }: CameraCardProps) {
  const open = () => navigation.open('playCamera', { camera });
  return (
    <Card
      width={width}
      height={(width * 9) / 16}
      imageSource={camera.avatar}
      cacheImage={!!camera.avatar}
      defaultImageSource={imgs().defaultImageRoom}
      {...(!isLive && { accessibilityLabel: camera.name, onPress: open })}
    >
      {isLive && <CameraTilePlayer camera={camera} onPress={open} style={styles.tile} />}
      <View style={styles.caption}>
        <Text numberOfLines={1} style={styles.name}>
          {camera.name}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  // Until the camera's picture comes, the card's own shows.
  tile: { flex: 1, backgroundColor: 'transparent' },
  caption: { position: 'absolute', top: 8, left: 12, right: 12, pointerEvents: 'none' },
  name: { color: 'white', fontSize: common().FONT_SIZE_TITLE },
});
