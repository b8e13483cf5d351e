import { useState } from 'react';
import type { RequestOutcome } from '@/handles/feedback';
import { afterPress } from '@/platform/input/afterPress';
import { blurWithKeyboard } from '@/platform/input/blurWithKeyboard';
import type { DeviceRecord } from '@/store/types';

interface NameOptions {
  rename: (device: DeviceRecord, name: string) => Promise<RequestOutcome>;
  /** Whether to keep the typed text after a failure, so that the user can try again. */
  keepsText?: boolean;
}

/**
 * State of a text field for a device's name. When the field loses the focus, the name is saved, or reset if it is
 * empty. While the field has the focus, its text doesn't change if another user renames the device.
 */
export function useDeviceName(device: DeviceRecord, { rename, keepsText = false }: NameOptions) {
  const stored = device.name ?? '';
  const [name, setName] = useState(stored);
  const [previousStored, setPreviousStored] = useState(stored);
  /**
   * The field's text when it got the focus; undefined while the field has no focus. The text differs from `stored` if
   * the home hasn't reported a new name yet.
   */
  const [initialText, setInitialText] = useState<string>();
  /** The last name that couldn't be saved. If it is still in the field, the next `save` tries again. */
  const [refused, setRefused] = useState<string>();
  if (previousStored !== stored && initialText === undefined) {
    setPreviousStored(stored);
    setName(stored);
  }
  const begin = () => {
    setInitialText(name);
    blurWithKeyboard();
  };
  const save = async () => {
    setInitialText(undefined);
    const typed = name.trim();
    if (!typed || (typed === initialText && typed !== refused)) {
      setName(initialText ?? stored);
      return;
    }
    setPreviousStored(stored);
    // Otherwise the loading overlay would catch the click that took the focus from the field.
    await new Promise<void>(afterPress);
    const { isDone } = await rename(device, typed);
    setRefused(isDone ? undefined : typed);
    if (!isDone && device.name && !keepsText) setName(stored);
  };
  return { name, setName, begin, save };
}
