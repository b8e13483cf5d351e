import { StyleSheet, View } from 'react-native';
import { Blur } from '../Blur';
import { common } from '../theme';

const palette = common();

/** What the tab bars are made of: dark enough that what lies behind doesn't look like a part of them. */
export const BarGlass = ({ amount }: { amount: number }) => (
  <>
    <Blur tint="dark" amount={amount} />
    <View style={[StyleSheet.absoluteFill, styles.shade]} />
  </>
);

const styles = StyleSheet.create({
  shade: { backgroundColor: palette.BACKGROUND_GRADIENT2, opacity: 0.8, pointerEvents: 'none' },
});
