import { Modal } from 'react-native';
import { useFocusReturn } from '../input/focusReturn';
import { useBlockPressesOnClose } from '../input/useBlockPressesOnClose';
import type { ModalLayerProps } from './ModalLayer.types';

/** A transparent layer over the whole app and the layers that opened before it. */
export function ModalLayer({ label, labelledBy, describedBy, children, ...props }: ModalLayerProps) {
  useBlockPressesOnClose(props.visible);
  const names = { 'aria-label': label, 'aria-labelledby': labelledBy, 'aria-describedby': describedBy };
  return (
    <Modal transparent {...props} {...names}>
      <FocusReturn />
      {children}
    </Modal>
  );
}

function FocusReturn() {
  useFocusReturn();
  return null;
}
