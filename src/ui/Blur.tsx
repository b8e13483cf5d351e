import { BlurView } from 'expo-blur';
import { StyleSheet } from 'react-native';
import { device } from '@/platform/device';

interface BlurProps {
  tint?: 'light' | 'dark';
  /** How strong on Android; iPhones have one strength for all. */
  amount?: number;
}

const IOS_AMOUNT = 11;

/** Fills its parent with a blurred picture of what lies behind. */
export function Blur({ tint = 'light', amount = 80 }: BlurProps) {
  return (
    <BlurView
      tint={tint}
      intensity={device.os === 'ios' ? IOS_AMOUNT : amount}
      style={[StyleSheet.absoluteFill, styles.untouched]}
    />
  );
}

const styles = StyleSheet.create({ untouched: { pointerEvents: 'none' } });
