import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useLiveStreamUrl } from '@/cards/cameras/useLiveStreamUrl';
import type { CameraRecord } from '@/store/types';
import { VideoPlayer } from '@/ui/video/VideoPlayer';
import { pictureSize } from './plane';

interface CameraConfigPreviewProps {
  camera: CameraRecord;
  /** Content drawn over the picture. */
  children: ReactNode;
}

/** Live picture on which a detection area or line is drawn. */
export function CameraConfigPreview({ camera, children }: CameraConfigPreviewProps) {
  const { address, tryRemoteAddress, tryLocalAddress } = useLiveStreamUrl(camera);
  return (
    <VideoPlayer
      address={address}
      onStop={tryRemoteAddress}
      onRetry={tryLocalAddress}
      style={styles.box}
      barStyle={styles.bar}
    >
      {children}
    </VideoPlayer>
  );
}

/** Distance from the video bar's left edge to the centre of its only button. */
const BUTTON_CENTRE_OFFSET = 29;

const styles = StyleSheet.create({
  box: { ...pictureSize, borderRadius: 12 },
  // Centres the pause button. At the left it would cover a corner of the detection area, which the user has to drag.
  bar: { left: pictureSize.width / 2 - BUTTON_CENTRE_OFFSET },
});
