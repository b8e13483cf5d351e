import { isIr } from '@/devices';
import { browserTabs } from '@/platform/storage/browserTabs';
import { keyValueStore } from '@/platform/storage/keyValueStore';
import type { AppAction } from '@/store/appAction';
import {
  type AnalyticsState,
  type CountEntry,
  type CountedKind,
  event_type,
  type FavoriteOrder,
  INITIAL_STATE,
  type SortType,
} from '@/store/slices/analytics';
import type { AppStore } from '@/store/storeHandle';
import type { Id } from '@/store/types';
import { storedOrDefault } from '../storedOrDefault';

/** A device, camera, IR remote or scene whose uses are counted. */
interface UsedItem {
  type?: unknown;
  devid?: Id;
  camid?: Id;
  remoteid?: Id;
  ruleid?: Id;
}

const STORAGE_KEY = 'Event_analytics_home_';
const SAVE_DELAY_MS = 10;
const LAST_VERSION = 999;

/**
 * Counts how often things are used in the current home, and stores how the user sorts the favourites. All of this stays
 * on the phone.
 */
class AnaliticsService {
  private _store?: AppStore;
  private _currentState = '';
  private _currentHomeid?: Id;
  /**
   * The home whose statistics the store contains. This is still the previous home until the current home's statistics
   * have loaded.
   */
  private _loadedHomeid?: Id;

  init(store: AppStore): void {
    this._store = store;
    this._currentState = 'APP_STATE_FOREGROUND';
    this._currentHomeid = undefined;
    this._loadedHomeid = undefined;
    store.subscribe(this.listenerChange);
    browserTabs.onWritten(STORAGE_KEY, this._loadData);
  }

  getStore = () => this._store as AppStore;
  getTime = () => Date.now();

  /** Called after every action of the app. */
  listenerChange = (): void => {
    const { appState, config, analytics } = this.getStore().getState();
    if (appState.currentState !== this._currentState) {
      this._currentState = appState.currentState;
      const isSorted = analytics.counts.version && analytics.counts.version === analytics.countsSort.version;
      if (appState.currentState === 'APP_STATE_FOREGROUND') {
        // Retries a read that has failed.
        if (this._loadedHomeid === undefined) void this._loadData();
      } else if (!isSorted && appState.currentState) this.sortByUse();
    }
    if (config.current_home_id !== this._currentHomeid) {
      this._currentHomeid = config.current_home_id;
      // Loads at once. Otherwise the favourites would appear in another order first, and move under the finger.
      void this._loadData();
    }
  };

  /**
   * Sorts the tiles by the latest counts. Called when the user leaves the app, so that no tile moves while the user is
   * tapping it.
   */
  private sortByUse(): void {
    const saved = this._saveData();
    if (saved) this.getStore().dispatch({ type: event_type.loadEvent, payload: saved });
  }

  /**
   * Saves the statistics and returns them. Their `countsSort` is a new copy of the counts. The tiles are sorted by it
   * once it is in the store.
   */
  _saveData = (): AnalyticsState | undefined => {
    if (this._loadedHomeid === undefined) return undefined;
    const { analytics } = this.getStore().getState();
    const { counts } = analytics;
    const next = counts.version === undefined ? 0 : counts.version + 1;
    const version = next > LAST_VERSION ? 1 : next;
    const record: AnalyticsState = {
      ...analytics,
      counts: { ...counts, version },
      countsSort: {
        devices: withoutTimes(counts, 'devices'),
        cameras: withoutTimes(counts, 'cameras'),
        remotes: withoutTimes(counts, 'remotes'),
        scenes: withoutTimes(counts, 'scenes'),
        version,
      },
    };
    void keyValueStore.set(STORAGE_KEY + this._loadedHomeid, JSON.stringify(record));
    return record;
  };

  _loadData = async (): Promise<void> => {
    const homeid = this._currentHomeid;
    const stored = homeid == null ? null : keyValueStore.get(STORAGE_KEY + homeid);
    const text = await Promise.resolve(stored).catch(() => undefined);
    if (homeid !== this._currentHomeid) return;
    if (text === undefined) {
      // Reading has failed, but the statistics may still exist, so nothing may overwrite them.
      this._loadedHomeid = undefined;
      return;
    }
    const record = text === null ? INITIAL_STATE : parse(text);
    if (!record && homeid === this._loadedHomeid) return;
    this._loadedHomeid = homeid ?? undefined;
    this.getStore().dispatch({ type: event_type.loadEvent, payload: record ?? INITIAL_STATE });
  };

  countDevices = ({ devid }: UsedItem) => this.count(event_type.devices, devid);
  countCamera = ({ camid }: UsedItem) => this.count(event_type.cameras, camid);
  countRemote = ({ remoteid }: UsedItem) => this.count(event_type.remotes, remoteid);
  countScenes = ({ ruleid }: UsedItem) => this.count(event_type.scenes, ruleid);

  /**
   * Counts a use of a device, camera, IR remote or scene. An item with a `devid` isn't always a device: IR remotes have
   * the `devid` of their blaster, and cameras may have a `devid` and a `camid`.
   */
  countEvent = (item?: UsedItem): void => {
    if (!item) return;
    if (item.devid && !isIr(item) && !item.camid) this.countDevices(item);
    else if (item.camid) this.countCamera(item);
    else if (item.remoteid) this.countRemote(item);
    else if (item.ruleid) this.countScenes(item);
  };

  devicesFavoriteUpdateOrder = (order: FavoriteOrder[]) =>
    this.change({ type: event_type.devicesUpdateOrder, payload: order });
  scenesFavoriteUpdateOrder = (order: FavoriteOrder[]) =>
    this.change({ type: event_type.scenesUpdateOrder, payload: order });
  devicesChangeTypeSort = (type: SortType) =>
    this.change({ type: event_type.devicesChangeTypeSort, payload: type });
  scenesChangeTypeSort = (type: SortType) =>
    this.change({ type: event_type.scenesChangeTypeSort, payload: type });

  private count(type: (typeof event_type)[CountedKind], id?: Id): void {
    if (id !== undefined) this.change({ type, payload: { time: this.getTime(), id } });
  }

  /** Saves each change at once, because another browser tab may change the statistics next. */
  private change(action: AppAction): void {
    this.getStore().dispatch(action);
    setTimeout(this._saveData, SAVE_DELAY_MS);
  }
}

export const Analitics = new AnaliticsService();

const withoutTimes = (counts: AnalyticsState['counts'], kind: CountedKind): CountEntry[] =>
  counts[kind].map(({ times, ...entry }) => entry);

const { version: _version, ...lists } = INITIAL_STATE.counts;
const EXPECTED_SHAPE: AnalyticsState = { ...INITIAL_STATE, counts: lists, countsSort: lists };

function parse(text: string): AnalyticsState | undefined {
  try {
    const record = JSON.parse(text);
    return record?.counts && record.countsSort && record.order
      ? storedOrDefault(record, EXPECTED_SHAPE)
      : undefined;
  } catch {
    return undefined;
  }
}
