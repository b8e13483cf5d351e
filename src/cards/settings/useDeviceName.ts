import { useState } from 'react';
import type { RequestOutcome } from '@/handles/feedback';
import type { DeviceRecord } from '@/store/types';

interface NameOptions {
  rename: (device: DeviceRecord, name: string) => Promise<RequestOutcome>;
  /** Whether to keep the typed text after a failure, so that the user can try again. */
  keepsText?: boolean;
}

/**
 * State of a text field for a device's name. Leaving the field saves the name; an empty one is reset. If another user
 * renames the device, the new name shows only after the field has lost the focus.
 */
export function useDeviceName(device: DeviceRecord, { rename, keepsText = false }: NameOptions) {
  const stored = device.name ?? '';
  const [name, setName] = useState(stored);
  const [seen, setSeen] = useState(stored);
  /** Text of the field when it got the focus; undefined without focus. The home may not have reported it yet. */
  const [begun, setBegun] = useState<string>();
  /** The last refused name, which may still be in the field. */
  const [refused, setRefused] = useState<string>();
  if (seen !== stored && begun === undefined) {
    setSeen(stored);
    setName(stored);
  }
  const begin = () => setBegun(name);
  const save = async () => {
    setBegun(undefined);
    const typed = name.trim();
    if (!typed || (typed === begun && typed !== refused)) {
      setName(begun ?? stored);
      return;
    }
    setSeen(stored);
    const { isDone } = await rename(device, typed);
    setRefused(isDone ? undefined : typed);
    if (!isDone && device.name && !keepsText) setName(stored);
  };
  return { name, setName, begin, save };
}
