import { Pressable, StyleSheet } from 'react-native';
import { arePressesBlocked } from '@/platform/input/blockPresses';

/** Handles taps beside the content of an overlay. */
export const Backdrop = ({ onPress }: { onPress?: () => void }) => (
  <Pressable
    aria-hidden
    // Modals focus their first focusable element. Null keeps the backdrop from being focusable, while -1 would only
    // make the Tab key skip it.
    tabIndex={null as never}
    onPress={() => arePressesBlocked() || onPress?.()}
    style={StyleSheet.absoluteFill}
  />
);
