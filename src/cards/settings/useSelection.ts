import { useCallback, useState } from 'react';
import { deviceKey } from '@/store/automations/outputActions';
import type { DeviceRecord } from '@/store/types';

/** The devices that the user has ticked, in that order. */
export function useSelection() {
  const [state, setState] = useState(nothing);
  const toggle = useCallback((device: DeviceRecord, isChosen: boolean) => {
    setState(({ chosen: before }) => {
      const others = before.filter((other) => deviceKey(other) !== deviceKey(device));
      const chosen = isChosen ? [...others, device] : others;
      return { chosen, isChoosing: chosen.length > 0, isWhole: false };
    });
  }, []);
  return {
    ...state,
    /** Nothing is ticked yet. */
    begin: () => setState({ ...nothing, isChoosing: true }),
    toggle,
    /** Ticks these and no others; unticks them when that is so already. */
    chooseAll(all: readonly DeviceRecord[]) {
      const keys = new Set(all.map(deviceKey));
      const isDone =
        keys.size === state.chosen.length && state.chosen.every((device) => keys.has(deviceKey(device)));
      setState({ chosen: isDone ? [] : [...all], isChoosing: true, isWhole: true });
    },
    end: () => setState(nothing),
  };
}

const nothing = { chosen: [] as DeviceRecord[], isChoosing: false, isWhole: false };
