import { Pressable, StyleSheet } from 'react-native';
import { arePressesHeld } from '@/platform/input/holdPresses';

/** Takes the taps beside a window's content. */
export const Backdrop = ({ onPress }: { onPress?: () => void }) => (
  <Pressable
    aria-hidden
    // A window gives the focus to the first element that takes it, and -1 would do.
    tabIndex={null as never}
    onPress={() => arePressesHeld() || onPress?.()}
    style={StyleSheet.absoluteFill}
  />
);
