/*
 * Keeps the ticked devices together with two flags, whether choosing is on and whether everything
 * was chosen at once. They live in one state object, so they change together.
 */
import { useCallback, useState } from 'react';
import { deviceKey } from '@/store/automations/outputActions';
import type { DeviceRecord } from '@/store/types';

/** The devices that the user has ticked, in that order. */
export function useSelection() {
  const [state, setState] = useState(nothing);
  const toggle = useCallback((device: DeviceRecord, isChosen: boolean) => {
    setState(({ chosen: before }) => {
      // Taking the device out first means that ticking it twice leaves one entry, moved to the
      // end.
      const others = before.filter((other) => deviceKey(other) !== deviceKey(device));
      const chosen = isChosen ? [...others, device] : others;
      // Unticking the last device ends the choosing, and each single change clears isWhole.
      return { chosen, isChoosing: chosen.length > 0, isWhole: false };
    });
  }, []);
  return {
    ...state,
    /** Nothing is ticked yet. */
    begin: () => setState({ ...nothing, isChoosing: true }),
    toggle,
    // Choosing stays on even for an empty list, unlike after a toggle.
    chooseAll: (chosen: DeviceRecord[]) => setState({ chosen, isChoosing: true, isWhole: true }),
    end: () => setState(nothing),
  };
}

const nothing = { chosen: [] as DeviceRecord[], isChoosing: false, isWhole: false };
