import type { StyleProp, ViewStyle } from 'react-native';
import type { CameraRecord } from '@/store/types';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { useLiveStreamUrl } from './useLiveStreamUrl';

interface CameraTilePlayerProps {
  camera: CameraRecord;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The live stream on a camera's card. */
export function CameraTilePlayer({ camera, onPress, style }: CameraTilePlayerProps) {
  const { address, playerKey, tryRemoteAddress, tryLocalAddress } = useLiveStreamUrl(camera);
  return (
    <VideoPlayer
      key={playerKey}
      address={address}
      onStop={tryRemoteAddress}
      onRetry={tryLocalAddress}
      onPress={onPress}
      label={camera.name}
      style={style}
    />
  );
}
