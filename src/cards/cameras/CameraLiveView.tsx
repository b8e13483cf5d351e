import { StyleSheet } from 'react-native';
import { global } from '@/handles/global';
import type { CameraRecord } from '@/store/types';
import { canFillScreen, useFullScreen } from '@/ui/video/useFullScreen';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { useLiveAddress } from './useLiveAddress';

interface CameraLiveViewProps {
  camera: CameraRecord;
  /** Where the floating window has come to rest. In a corner it is too small to lead to the whole screen. */
  snapIndex: number;
}

const MIDDLE_COLUMN = [2, 3, 4];

/** A camera in the window that floats over all screens. */
export function CameraLiveView({ camera, snapIndex }: CameraLiveViewProps) {
  const { address, start, tryOutside } = useLiveAddress(camera);
  const { isFull, changeFull } = useFullScreen((next) => {
    if (next) global.camera?.showFullScreen();
    else global.camera?.closeFullScreen();
  });
  return (
    <VideoPlayer
      key={start}
      address={address}
      onStop={tryOutside}
      isFull={isFull}
      onChangeFull={canFillScreen && MIDDLE_COLUMN.includes(snapIndex) ? changeFull : undefined}
      style={styles.full}
    />
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
