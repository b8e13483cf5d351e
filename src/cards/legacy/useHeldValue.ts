import { useState } from 'react';
import { useSpinner } from '../control/useSpinner';
import type { LegacyCardProps } from './LegacyFrame';

interface Mode<Value> extends Pick<LegacyCardProps, 'isControl' | 'selectMode' | 'timeoutLoading'> {
  onChange?: (value: Value) => void;
}

/**
 * What an older card shows. A card that controls a device follows its host, and any other record of it is news; an
 * editor starts with it and goes its own way; a card to choose starts with `off`.
 */
export function useHeldValue<Value>(given: Value, off: Value, mode: Mode<Value>) {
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
    /** Holds what the user has made of it, and tells so. */
    change(changed: Value) {
      onChange?.(changed);
      hold(changed);
    },
    isLoading: spinner.isSpinning,
    /** Sends something and waits for the next value. */
    request(send: () => void) {
      spinner.start();
      send();
    },
  };
}
