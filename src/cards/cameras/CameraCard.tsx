import { StyleSheet, Text, View } from 'react-native';
import { navigation } from '@/handles/navigation';
import type { CameraRecord } from '@/store/types';
import { Card } from '@/ui';
import { common, imgs } from '@/ui/theme';
import { CameraTilePlayer } from './CameraTilePlayer';

interface CameraCardProps {
  camera: CameraRecord;
  width: number;
  /** Whether to play the live stream. Otherwise the card shows the camera's still picture. */
  isLive?: boolean;
}

/** Card with a camera's live stream. A tap opens the camera's player. */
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
  // Transparent, so that the card's still picture shows until the stream starts.
  tile: { flex: 1, backgroundColor: 'transparent' },
  caption: { position: 'absolute', top: 8, left: 12, right: 12, pointerEvents: 'none' },
  name: { color: 'white', fontSize: common().FONT_SIZE_TITLE },
});
