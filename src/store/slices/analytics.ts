import type { AppAction } from '../appAction';
import type { Id } from '../types';
import { patchState } from './patchState';

/** How the dashboard sorts its favourites: as the home lists them, by use, or as the user dragged them. */
export const SORT_TYPE = { auto: 1, used: 2, custom: 3 } as const;
export type SortType = (typeof SORT_TYPE)[keyof typeof SORT_TYPE];

export const event_type = {
  devices: 'event_devices',
  cameras: 'event_cameras',
  remotes: 'event_remotes',
  scenes: 'event_scenes',
  loadEvent: 'event_loader',
  devicesUpdateOrder: 'devices_update_order',
  scenesUpdateOrder: 'scenes_update_order',
  devicesChangeTypeSort: 'devices_change_type_sort',
  scenesChangeTypeSort: 'scenes_change_type_sort',
} as const;

export type CountedKind = 'devices' | 'cameras' | 'remotes' | 'scenes';

/** Contains one of the ids, depending on the kind of item that was used. */
export interface CountEntry {
  devid?: Id;
  camid?: Id;
  remoteid?: Id;
  ruleid?: Id;
  count: number;
}

interface UseEntry extends CountEntry {
  /** Milliseconds since 1970, oldest first. */
  times: number[];
}

export interface FavoriteOrder {
  key: Id;
  order: number;
}

/** How often things were used in the current home, and the order of its favourites. */
export interface AnalyticsState {
  counts: Record<CountedKind, UseEntry[]> & { version?: number };
  /**
   * A copy of the counts, renewed when the home opens and when the user leaves the app. Lists are sorted by it, so that
   * they don't change while the user looks at them.
   */
  countsSort: Record<CountedKind, CountEntry[]> & { version?: number };
  order: { devices: FavoriteOrder[]; scenes: FavoriteOrder[] };
  sortDevicesFavoriteType: SortType;
  sortScenesFavoriteType: SortType;
}

const MAX_TIMES = 50;

export const INITIAL_STATE: Readonly<AnalyticsState> = {
  counts: { devices: [], cameras: [], remotes: [], scenes: [], version: 0 },
  countsSort: { devices: [], cameras: [], remotes: [], scenes: [], version: 0 },
  order: { devices: [], scenes: [] },
  sortDevicesFavoriteType: SORT_TYPE.auto,
  sortScenesFavoriteType: SORT_TYPE.auto,
};

export const analyticsReducer = (state = INITIAL_STATE, { type, payload }: AppAction): AnalyticsState => {
  switch (type) {
    case event_type.devices:
      return withUse(state, 'devices', 'devid', payload);
    case event_type.cameras:
      return withUse(state, 'cameras', 'camid', payload);
    case event_type.remotes:
      return withUse(state, 'remotes', 'remoteid', payload);
    case event_type.scenes:
      return withUse(state, 'scenes', 'ruleid', payload);
    case event_type.loadEvent:
      return payload;
    case event_type.devicesUpdateOrder:
      return { ...state, order: patchState(state.order, { devices: payload }) };
    case event_type.scenesUpdateOrder:
      return { ...state, order: patchState(state.order, { scenes: payload }) };
    case event_type.devicesChangeTypeSort:
      return patchState(state, { sortDevicesFavoriteType: payload });
    case event_type.scenesChangeTypeSort:
      return patchState(state, { sortScenesFavoriteType: payload });
    default:
      return state;
  }
};

const withUse = (
  state: AnalyticsState,
  kind: CountedKind,
  idField: 'devid' | 'camid' | 'remoteid' | 'ruleid',
  { id, time }: { id: Id; time: number },
): AnalyticsState => {
  const previousEntries = state.counts[kind];
  const isListed = previousEntries.some((entry) => entry[idField] === id);
  const entries = isListed
    ? previousEntries.map((entry) =>
        entry[idField] === id
          ? { ...entry, count: entry.count + 1, times: [...entry.times, time].slice(-MAX_TIMES) }
          : entry,
      )
    : [...previousEntries, { [idField]: id, count: 1, times: [time] }];
  const version = (state.counts.version ?? 0) + 1;
  return { ...state, counts: { ...state.counts, [kind]: entries, version } };
};
