import { useContext } from 'react';
import { findNodeHandle, Modal, StyleSheet, TextInput, UIManager, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useBlockPressesOnClose } from '../input/useBlockPressesOnClose';
import { OutsideBlurTarget } from './BlurTarget';
import type { ModalLayerProps } from './ModalLayer.types';
import { useAnnouncement } from './useAnnouncement';

/** A transparent layer over the whole app and the layers that opened before it. */
export function ModalLayer({ visible, animationType, label, onRequestClose, children }: ModalLayerProps) {
  useBlockPressesOnClose(visible);
  useAnnouncement(label, visible);
  // Keeps the content above Android's navigation bar, because nothing can be pressed behind it. Children with
  // `absoluteFill` still fill the whole screen.
  const paddingBottom = useContext(SafeAreaInsetsContext)?.bottom;
  return (
    <Modal
      transparent
      statusBarTranslucent
      onShow={openKeyboard}
      {...{ visible, animationType, onRequestClose }}
    >
      <View style={[styles.full, { paddingBottom }]}>
        <OutsideBlurTarget>{children}</OutsideBlurTarget>
      </View>
    </Modal>
  );
}

const WINDOW_OPENS_MS = 200;

/**
 * Opens the keyboard for a text field with `autoFocus`. Android doesn't open it by itself if the field got the focus
 * before the layer's window opened.
 */
function openKeyboard(): void {
  setTimeout(() => {
    const field = findNodeHandle(TextInput.State.currentlyFocusedInput() as never);
    if (field) UIManager.dispatchViewManagerCommand(field, 'focus', []);
  }, WINDOW_OPENS_MS);
}

const styles = StyleSheet.create({ full: { flex: 1 } });
