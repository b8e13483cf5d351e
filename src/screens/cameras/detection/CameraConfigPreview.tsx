import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useLiveAddress } from '@/cards/cameras/useLiveAddress';
import type { CameraRecord } from '@/store/types';
import { VideoPicture } from '@/ui/video/VideoPicture';
import { box } from './plane';

interface CameraConfigPreviewProps {
  camera: CameraRecord;
  /** What is drawn on the picture. */
  children: ReactNode;
}

/** The live picture under an area or a line. */
export function CameraConfigPreview({ camera, children }: CameraConfigPreviewProps) {
  const { address, tryOutside } = useLiveAddress(camera);
  return (
    <VideoPicture address={address} onStop={tryOutside} style={styles.box}>
      {children}
    </VideoPicture>
  );
}

const styles = StyleSheet.create({ box: { ...box, borderRadius: 12 } });
