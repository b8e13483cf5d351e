import { StyleSheet } from 'react-native';
import { global } from '@/handles/global';
import type { CameraRecord } from '@/store/types';
import { supportsFullScreen, useFullScreen } from '@/ui/video/useFullScreen';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { useLiveStreamUrl } from './useLiveStreamUrl';

interface CameraLiveViewProps {
  camera: CameraRecord;
  /** Position of the floating window. In the corners, the window is too small for the full-screen button. */
  snapIndex: number;
}

const MIDDLE_COLUMN = [2, 3, 4];

/** A camera's live stream in the floating window that lies over all screens. */
export function CameraLiveView({ camera, snapIndex }: CameraLiveViewProps) {
  const { address, playerKey, tryRemoteAddress, tryLocalAddress } = useLiveStreamUrl(camera);
  const { isFull, changeFull } = useFullScreen((next) => {
    if (next) global.camera?.showFullScreen();
    else global.camera?.closeFullScreen();
  });
  return (
    <VideoPlayer
      key={playerKey}
      address={address}
      onStop={tryRemoteAddress}
      onRetry={tryLocalAddress}
      isFull={isFull}
      onChangeFull={supportsFullScreen && MIDDLE_COLUMN.includes(snapIndex) ? changeFull : undefined}
      style={styles.full}
    />
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
