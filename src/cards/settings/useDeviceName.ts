import { useState } from 'react';
import type { Outcome } from '@/handles/feedback';
import type { DeviceRecord } from '@/store/types';

interface NameOptions {
  rename: (device: DeviceRecord, name: string) => Promise<Outcome>;
  /** After a failure the typed text stays, for another try. */
  keepsText?: boolean;
}

/**
 * The name as the user types it. Leaving the field saves it; a blank one goes back. What somebody else calls the device
 * meanwhile shows after that.
 */
export function useDeviceName(device: DeviceRecord, { rename, keepsText = false }: NameOptions) {
  const stored = device.name ?? '';
  const [name, setName] = useState(stored);
  const [seen, setSeen] = useState(stored);
  /** What the field said as it got the focus, for as long as it has it: the home may not have reported that yet. */
  const [begun, setBegun] = useState<string>();
  /** The home hasn't taken this text, which may still stand in the field. */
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
