import { useState } from 'react';
import { useSpinner } from '../control/useSpinner';
import type { LegacyCardProps } from './LegacyFrame';

interface Mode<Value> extends Pick<LegacyCardProps, 'isControl' | 'selectMode' | 'timeoutLoading'> {
  onChange?: (value: Value) => void;
}

/**
 * Keeps the value that an older card shows. If the card controls a device, the value always equals `valueProp`, and a
 * new `valueProp` stops the spinner. If the card is an editor, `valueProp` is only the initial value. In select mode,
 * the initial value is `off`.
 */
export function useControllableValue<Value>(valueProp: Value, off: Value, mode: Mode<Value>) {
  const { isControl = false, selectMode = false, timeoutLoading, onChange } = mode;
  const [value, setValue] = useState(selectMode && !isControl ? off : valueProp);
  const spinner = useSpinner({ timeoutLoading });
  if (isControl && value !== valueProp) {
    setValue(valueProp);
    spinner.stop();
  }
  return {
    value,
    setValue,
    /** Stores the user's change and calls `onChange`. */
    change(changed: Value) {
      onChange?.(changed);
      setValue(changed);
    },
    isLoading: spinner.isSpinning,
    /** Sends a command and waits for the next value. */
    request(send: () => void) {
      spinner.start();
      send();
    },
  };
}
