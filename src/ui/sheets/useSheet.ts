import { type Ref, useImperativeHandle, useState } from 'react';

export interface SheetHandle {
  show(): void;
  hide(): void;
}

interface SheetOptions {
  ref?: Ref<SheetHandle>;
  /** A change to true opens the sheet, and a change to false closes it. The initial value is ignored. */
  isOpen?: boolean;
  /** Called after every `hide()`, whether or not the sheet was open. */
  onHide?: () => void;
}

export function useSheet({ ref, isOpen, onHide }: SheetOptions) {
  const [isShown, setIsShown] = useState(false);
  const [seenIsOpen, setSeenIsOpen] = useState(isOpen);
  if (isOpen !== seenIsOpen) {
    setSeenIsOpen(isOpen);
    setIsShown(!!isOpen);
  }
  const hide = () => {
    setIsShown(false);
    onHide?.();
  };
  useImperativeHandle(ref, () => ({ show: () => setIsShown(true), hide }));
  return { isShown, hide };
}
