import { useContext } from 'react';
import { Modal, StyleSheet, View } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { useHoldAfterwards } from '../input/useHoldAfterwards';
import type { LayerProps } from './Layer.types';

/** A transparent layer over the whole app and the layers that opened before it. */
export function Layer({ visible, animationType, onRequestClose, children }: LayerProps) {
  useHoldAfterwards(visible);
  // The layer reaches below the bar with the system's buttons, where nothing can be pressed. What fills it still does.
  const paddingBottom = useContext(SafeAreaInsetsContext)?.bottom;
  return (
    <Modal transparent statusBarTranslucent {...{ visible, animationType, onRequestClose }}>
      <View style={[styles.full, { paddingBottom }]}>{children}</View>
    </Modal>
  );
}

const styles = StyleSheet.create({ full: { flex: 1 } });
