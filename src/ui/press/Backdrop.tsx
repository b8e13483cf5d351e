import { Pressable, StyleSheet } from 'react-native';
import { arePressesBlocked } from '@/platform/input/blockPresses';

/** Handles taps beside the content of an overlay. */
export const Backdrop = ({ onPress }: { onPress?: () => void }) => (
  <Pressable
    aria-hidden
    // Without a `tabIndex` the backdrop isn't focusable. With -1 it still would be, and a modal focuses its first
    // focusable element.
    tabIndex={null as never}
    onPress={() => arePressesBlocked() || onPress?.()}
    style={StyleSheet.absoluteFill}
  />
);
