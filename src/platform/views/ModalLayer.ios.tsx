import {
  type ComponentType,
  type Context,
  type PropsWithChildren,
  useEffect,
  useLayoutEffect,
  useRef,
} from 'react';
import { Animated, Keyboard, Modal, ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';
import { useBlockPressesOnClose } from '../input/useBlockPressesOnClose';
import type { ModalLayerProps } from './ModalLayer.types';
import { useAnnouncement } from './useAnnouncement';

const ENTER_MS = 250;

/**
 * A transparent layer over the whole app. It isn't a `Modal`, because iOS refuses to open a `Modal` beside an open one,
 * or while another one is still closing. The app needs both: a dialog can open over a popup, and a popup can open while
 * the menu that contains its button is still closing.
 */
export const ModalLayer = ({ visible = true, ...layer }: ModalLayerProps) =>
  visible ? <OpenLayer {...layer} /> : null;

function OpenLayer({ animationType, label, onRequestClose, children }: ModalLayerProps) {
  useBlockPressesOnClose();
  useAnnouncement(label);
  // The page's keyboard would cover the layer. Android closes it by itself.
  useLayoutEffect(() => Keyboard.dismiss(), []);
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
        // Keeps touches from reaching the view that opened the layer.
        onStartShouldSetResponder={() => true}
        onAccessibilityEscape={onRequestClose}
        style={[StyleSheet.absoluteFill, animationType && entering[animationType]]}
      >
        <OutsideLists>{children}</OutsideLists>
      </Animated.View>
    </FullWindowOverlay>
  );
}

/**
 * Resets the list contexts, as a `Modal` does. Otherwise a list in the layer would count as part of the list that the
 * layer was opened from, and wouldn't scroll by itself.
 */
const OutsideLists = ({ children }: PropsWithChildren) => (
  <ListContextReset>
    <ScrollContext value={null}>{children}</ScrollContext>
  </ListContextReset>
);

// React Native uses these contexts in its own `Modal`, but they are missing in its types.
const { Context: ListContextReset } = Modal as unknown as { Context: ComponentType<PropsWithChildren> };
const { Context: ScrollContext } = ScrollView as unknown as { Context: Context<null> };
