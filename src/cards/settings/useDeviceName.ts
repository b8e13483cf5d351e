import { useState } from 'react';
import type { DeviceRecord } from '@/store/types';

interface NameOptions {
  /** Resolves with whether the device has its new name. */
  rename: (device: DeviceRecord, name: string) => Promise<boolean>;
  /** After a failure the typed text stays, for another try. */
  keepsText?: boolean;
}

/** The name as the user types it. Leaving the field saves it; a blank one goes back. */
export function useDeviceName(device: DeviceRecord, { rename, keepsText = false }: NameOptions) {
  const stored = device.name ?? '';
  const [name, setName] = useState(stored);
  const [seen, setSeen] = useState(stored);
  if (seen !== stored) {
    setSeen(stored);
    setName(stored);
  }
  const save = async () => {
    const typed = name.trim();
    if (!typed || typed === stored) {
      setName(stored);
      return;
    }
    const isSaved = await rename(device, typed);
    if (!isSaved && device.name && !keepsText) setName(stored);
  };
  return { name, setName, save };
}
