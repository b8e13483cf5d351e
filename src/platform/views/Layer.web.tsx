import { Modal } from 'react-native';
import { useFocusReturn } from '../input/focusReturn';
import { useHoldAfterwards } from '../input/useHoldAfterwards';
import type { LayerProps } from './Layer.types';

/** A transparent layer over the whole app and the layers that opened before it. */
export function Layer({ label, labelledBy, describedBy, children, ...props }: LayerProps) {
  useHoldAfterwards(props.visible);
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
