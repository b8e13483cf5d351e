import { useEffect } from 'react';
import { getVolume } from '@/devices';
import { onVolumeKey } from '@/platform/input/volumeKeys';
import type { VolumeKey } from '@/platform/input/volumeKeys.types';
import { useAppStore } from '@/store/hooks';
import { getChosenSpeaker } from '@/store/selectors/speakerSelectors';
import { changeVolume } from '../speakerCommands';

/** Presses within this time count as one step. */
const DEBOUNCE_MS = 500;
/** Volume change for one key press, in percent. An iPhone's own volume has 16 steps, too. */
const STEP = 100 / 16;

/** Lets the phone's volume keys control the selected speaker while its player is shown. */
export function useVolumeKeys(): void {
  const store = useAppStore();
  useEffect(() => {
    let debounceTimer: ReturnType<typeof setTimeout>;
    const step = (key: VolumeKey) => {
      const speaker = getChosenSpeaker(store.getState());
      const volume = Number.parseInt(String(getVolume(speaker)), 10) || 0;
      const next = Math.round(key === 'UP' ? volume + STEP : volume - STEP);
      if (speaker?.devid !== undefined) void changeVolume(speaker.devid, Math.min(Math.max(next, 0), 100));
    };
    // The timer isn't cleared on unmount, so that a press right before the player closes still counts.
    return onVolumeKey((key) => {
      clearTimeout(debounceTimer);
      debounceTimer = setTimeout(() => step(key), DEBOUNCE_MS);
    });
  }, [store]);
}
