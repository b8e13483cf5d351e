import { useState } from 'react';
import { useSpinner } from '../control/useSpinner';
import type { LegacyCardProps } from './LegacyFrame';

interface Mode<Value> extends Pick<LegacyCardProps, 'isControl' | 'selectMode' | 'timeoutLoading'> {
  onChange?: (value: Value) => void;
}

/**
 * Keeps the value that an older card shows. If the card controls a device, it always shows `valueProp`, and a new value
 * ends the wait after a command. If the card is an editor, it only starts with `valueProp`. In select mode it starts
 * with `off`.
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
