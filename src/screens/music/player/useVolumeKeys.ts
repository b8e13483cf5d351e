import { useEffect } from 'react';
import { getVolume } from '@/devices';
import { onVolumeKey } from '@/platform/input/volumeKeys';
import type { VolumeKey } from '@/platform/input/volumeKeys.types';
import { useAppStore } from '@/store/hooks';
import { getChosenSpeaker } from '@/store/selectors/speakerSelectors';
import { changeVolume } from '../speakerCommands';

/** Several quick presses are one step. */
const PRESSES_TOGETHER_MS = 500;
/** Phones have 16 steps, too. */
const STEP = 100 / 16;

/** The phone's volume keys change the chosen speaker's volume as long as its player is there. */
export function useVolumeKeys(): void {
  const store = useAppStore();
  useEffect(() => {
    let waiting: ReturnType<typeof setTimeout>;
    const step = (key: VolumeKey) => {
      const speaker = getChosenSpeaker(store.getState());
      const volume = Number.parseInt(String(getVolume(speaker)), 10) || 0;
      const next = Math.round(key === 'UP' ? volume + STEP : volume - STEP);
      if (speaker?.devid !== undefined) void changeVolume(speaker.devid, Math.min(Math.max(next, 0), 100));
    };
    // The last press counts, even when the player goes right after it.
    return onVolumeKey((key) => {
      clearTimeout(waiting);
      waiting = setTimeout(() => step(key), PRESSES_TOGETHER_MS);
    });
  }, [store]);
}
