import { Modal } from 'react-native';
import { useHoldAfterwards } from '../input/useHoldAfterwards';
import type { LayerProps } from './Layer.types';

/** A transparent layer over the whole app and the layers that opened before it. */
export function Layer({ visible, animationType, onRequestClose, children }: LayerProps) {
  useHoldAfterwards(visible);
  return (
    <Modal transparent statusBarTranslucent {...{ visible, animationType, onRequestClose }}>
      {children}
    </Modal>
  );
}
