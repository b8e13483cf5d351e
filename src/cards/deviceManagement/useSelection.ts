import { useCallback, useMemo, useState } from 'react';
import { getDeviceKey } from '@/store/automations/outputActions';
import { indexBy } from '@/store/selectors/lookups';
import type { DeviceRecord } from '@/store/types';

/** Keeps the selected devices, in the order of selection. The selection ends when other users have deleted them all. */
export function useSelection(devices: readonly DeviceRecord[]) {
  const [state, setState] = useState(noSelection);
  const chosen = useMemo(() => {
    const existing = indexBy(devices, getDeviceKey);
    return state.chosen.flatMap((device) => existing.get(getDeviceKey(device)) ?? []);
  }, [devices, state.chosen]);
  const isGone = state.chosen.length > 0 && chosen.length === 0;
  const toggle = useCallback((device: DeviceRecord, isChosen: boolean) => {
    setState(({ chosen: before }) => {
      const others = before.filter((other) => getDeviceKey(other) !== getDeviceKey(device));
      const chosen = isChosen ? [...others, device] : others;
      return { chosen, isChoosing: chosen.length > 0, isSelectAll: false };
    });
  }, []);
  return {
    ...(isGone ? noSelection : state),
    chosen,
    /** Starts a selection with no device selected. */
    begin: () => setState({ ...noSelection, isChoosing: true }),
    toggle,
    /** Selects exactly these devices. If they are already selected, deselects them. */
    chooseAll(all: readonly DeviceRecord[]) {
      // Removes duplicates, because `all` contains a device once for each of its rooms.
      const unique = indexBy(all, getDeviceKey);
      const isAllSelected =
        unique.size === chosen.length && chosen.every((device) => unique.has(getDeviceKey(device)));
      setState({ chosen: isAllSelected ? [] : [...unique.values()], isChoosing: true, isSelectAll: true });
    },
    end: () => setState(noSelection),
  };
}

const noSelection = { chosen: [] as DeviceRecord[], isChoosing: false, isSelectAll: false };
