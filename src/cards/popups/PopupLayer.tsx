import { type ReactNode, useEffect } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { arePressesBlocked, blockPresses } from '@/platform/input/blockPresses';
import { onHardwareBack } from '@/platform/input/hardwareBack';
import { ModalLayer } from '@/platform/views/ModalLayer';
import { uiStrings } from '@/ui/uiStrings';

interface PopupLayerProps {
  isOpen: boolean;
  /** Label for screen readers. */
  label?: string;
  onClose: () => void;
  /** Rendered between the screen and the content. */
  backdrop?: ReactNode;
  children: ReactNode;
}

/** Modal layer above all screens. A tap beside the content, the back button or the Escape key closes it. */
export function PopupLayer({ isOpen, label, onClose, backdrop, children }: PopupLayerProps) {
  useEffect(() => {
    if (!isOpen) return;
    // Blocks the second tap of a double tap, which would press a button of the popup that the first tap has opened.
    blockPresses();
    return onHardwareBack(() => {
      onClose();
      return true;
    });
  }, [isOpen, onClose]);

  const close = () => arePressesBlocked() || onClose();
  return (
    <ModalLayer visible={isOpen} label={label} animationType="fade" onRequestClose={onClose}>
      {backdrop}
      <Pressable
        accessibilityLabel={uiStrings.closePanel}
        role="button"
        onPress={close}
        // Without this, VoiceOver taps the centre of the backdrop, where the content is.
        onAccessibilityTap={close}
        style={[StyleSheet.absoluteFill, styles.shade]}
      />
      <View onStartShouldSetResponderCapture={arePressesBlocked} style={styles.content}>
        {children}
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  content: { flex: 1, pointerEvents: 'box-none' },
});
