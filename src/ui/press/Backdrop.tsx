import { Pressable, StyleSheet } from 'react-native';
import { arePressesBlocked } from '@/platform/input/blockPresses';

/** Handles taps beside the content of an overlay. */
export const Backdrop = ({ onPress }: { onPress?: () => void }) => (
  <Pressable
    aria-hidden
    // Removes the `tabIndex`, because a modal focuses its first focusable element, and an element with -1 is still
    // focusable.
    tabIndex={null as never}
    onPress={() => arePressesBlocked() || onPress?.()}
    style={StyleSheet.absoluteFill}
  />
);
