import { StyleSheet, View } from 'react-native';
import { device } from '@/platform/device';
import { Blur } from '../Blur';
import { common } from '../theme';

const palette = common();

/**
 * Blurred background of the tab bars. It is dark enough that the content behind it doesn't look like a part of the bar.
 */
export const BarBackground = ({ amount }: { amount: number }) => (
  <>
    <Blur tint="dark" amount={amount} />
    <View style={[StyleSheet.absoluteFill, styles.shade]} />
  </>
);

const styles = StyleSheet.create({
  shade: {
    backgroundColor: palette.BACKGROUND_GRADIENT2,
    // Android can't blur the screen that the bar belongs to, so text behind the bar would stay legible.
    opacity: device.platform === 'android' ? 0.95 : 0.8,
    pointerEvents: 'none',
  },
});
