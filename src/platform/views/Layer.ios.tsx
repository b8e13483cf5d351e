import { type ComponentType, type Context, type PropsWithChildren, useEffect, useRef } from 'react';
import { Animated, Modal, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useHoldAfterwards } from '../input/useHoldAfterwards';
import type { LayerProps } from './Layer.types';
import { useAnnounced } from './useAnnounced';

const ENTER_MS = 250;

/**
 * iOS refuses a `Modal` while another one is open beside it or still closing. These layers lie in the window itself,
 * so a dialog can open over a panel, and a panel right after the menu that led to it.
 */
export const Layer = ({ visible = true, ...layer }: LayerProps) => (visible ? <Open {...layer} /> : null);

function Open({ animationType, label, onRequestClose, children }: LayerProps) {
  useHoldAfterwards();
  useAnnounced(label);
  const { height } = useWindowDimensions();
  const progress = useRef(new Animated.Value(animationType ? 0 : 1)).current;
  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: ENTER_MS, useNativeDriver: true }).start();
  }, [progress]);

  const entering = {
    fade: { opacity: progress },
    slide: {
      transform: [{ translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) }],
    },
  };
  return (
    <FullWindowOverlay>
      <Animated.View
        // Touches end here, not at what the layer was opened from.
        onStartShouldSetResponder={() => true}
        onAccessibilityEscape={onRequestClose}
        style={[StyleSheet.absoluteFill, animationType && entering[animationType]]}
      >
        <OutsideLists>{children}</OutsideLists>
      </Animated.View>
    </FullWindowOverlay>
  );
}

/** As in a `Modal`: else a list in a layer that was opened from a list would leave the scrolling to that one. */
const OutsideLists = ({ children }: PropsWithChildren) => (
  <ListContextReset>
    <ScrollContext value={null}>{children}</ScrollContext>
  </ListContextReset>
);

// React Native has them for its own `Modal`, but not in its types.
const { Context: ListContextReset } = Modal as unknown as { Context: ComponentType<PropsWithChildren> };
const { Context: ScrollContext } = ScrollView as unknown as { Context: Context<null> };
