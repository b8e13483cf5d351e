import './qrReader';
import { CameraView } from 'expo-camera';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';

const QR_ONLY = { barcodeTypes: ['qr' as const] };

/** The picture of the camera, as large as its parent. It reports the first QR code that it sees, and no other. */
export function QrCamera({ onRead }: { onRead: (text: string) => void }) {
  const hasRead = useRef(false);
  return (
    <CameraView
      style={StyleSheet.absoluteFill}
      barcodeScannerSettings={QR_ONLY}
      onBarcodeScanned={({ data }) => {
        if (hasRead.current) return;
        hasRead.current = true;
        onRead(data);
      }}
    />
  );
}
