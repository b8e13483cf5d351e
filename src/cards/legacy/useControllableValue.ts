import { useState } from 'react';
import { useSpinner } from '../control/useSpinner';
import type { LegacyCardProps } from './LegacyFrame';

interface Mode<Value> extends Pick<LegacyCardProps, 'isControl' | 'selectMode' | 'timeoutLoading'> {
  onChange?: (value: Value) => void;
}

/**
 * Keeps the value that an older card shows. A card that controls a device always shows the given value, and a new one
 * ends its wait. An editor only starts with the given value, and a card in select mode starts with `off`.
 */
export function useControllableValue<Value>(given: Value, off: Value, mode: Mode<Value>) {
  const { isControl = false, selectMode = false, timeoutLoading, onChange } = mode;
  const [held, hold] = useState(selectMode && !isControl ? off : given);
  const spinner = useSpinner({ timeoutLoading });
  if (isControl && held !== given) {
    hold(given);
    spinner.stop();
  }
  return {
    held,
    hold,
    /** Stores the user's change and calls `onChange`. */
    change(changed: Value) {
      onChange?.(changed);
      hold(changed);
    },
    isLoading: spinner.isSpinning,
    /** Sends a command and waits for the next value. */
    request(send: () => void) {
      spinner.start();
      send();
    },
  };
}
