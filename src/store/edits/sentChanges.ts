import { weakMapMemoize } from 'reselect';
import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { RootState } from '../rootState';
import { findRecord } from '../selectors/lookups';
import type { HomeConfigState } from '../slices/homeConfig';

// The store, and so the lists on screen, contain only what the hub has reported. A report may arrive seconds after a
// change, or get lost. To compute the next change, read records with the functions below: they include the changes that
// the hub has accepted but not reported yet.

export type EditedType =
  'floors' | 'rooms' | 'groups' | 'devices' | 'rules' | 'remotes' | 'cameras' | 'users';

type RecordOf<Type extends EditedType> = HomeConfigState[Type][number];
type HomeConfig = Pick<RootState, 'homeConfig'>;
type Fields = Record<string, unknown>;

interface SentChange {
  /** The id of the request. The hub's report of the change contains the same id. */
  reqid: string;
  /** The changed fields and the id of each record. New records have no id. */
  records: readonly Fields[];
  deleted: readonly string[];
  expiresAt: number;
  isAccepted?: boolean;
  isReported?: boolean;
}

/** Time within which the hub has to report a change. Otherwise the change counts as lost. */
const REPORT_TIMEOUT_MS = 60_000;
const POLL_INTERVAL_MS = 100;

/** Sent changes by type, oldest first. */
const changes = new Map<EditedType, SentChange[]>();

const getPendingChanges = (type: EditedType) =>
  (changes.get(type) ?? []).filter(({ expiresAt }) => Date.now() < expiresAt);
const getAcceptedChanges = (type: EditedType) =>
  getPendingChanges(type).filter(({ isAccepted }) => isAccepted);

/**
 * Registers a change. Call this before sending the change, because the hub's report may arrive before the response.
 * `data` contains records for "post" and ids for "delete".
 */
export function trackSentChange(
  reqid: string,
  cmd: 'post' | 'delete',
  type: EditedType,
  data: readonly unknown[],
) {
  const change = cmd === 'post' ? { records: data as Fields[] } : { deleted: data.map(String) };
  const expiresAt = Date.now() + REPORT_TIMEOUT_MS;
  changes.set(type, [...getPendingChanges(type), { reqid, expiresAt, records: [], deleted: [], ...change }]);
}

/** Marks a change as accepted by the hub, so that `getLatestRecord` includes it. */
export function markChangeAccepted(reqid: string): void {
  for (const change of [...changes.values()].flat()) if (change.reqid === reqid) change.isAccepted = true;
}

/**
 * Removes the change that a message from the hub reports. Call this before the message updates the store.
 *
 * A reported change is kept while an older change is still unreported. The report of the older change will contain the
 * record without the newer change, so `getLatestRecord` has to apply the newer change again.
 */
export function markChangeReported(type: string, reqid?: string): void {
  const pending = getPendingChanges(type as EditedType);
  const oldest = pending.findIndex(({ isReported }) => !isReported);
  const remaining = oldest < 0 ? [] : pending.slice(oldest);
  const reported = remaining.find((change) => change.reqid === reqid);
  if (reported) reported.isReported = true;
  changes.set(type as EditedType, reported === remaining[0] ? remaining.slice(1) : remaining);
}

export const isChangeUnreported = (reqid: string): boolean =>
  [...changes.values()].flat().some((change) => change.reqid === reqid && !change.isReported);

/**
 * Removes changes that need no report any more, because the hub has refused them or the app has requested the latest
 * lists.
 */
export function discardSentChanges(reqids: readonly string[]): void {
  for (const [type, pending] of changes)
    changes.set(
      type,
      pending.filter(({ reqid }) => !reqids.includes(reqid)),
    );
}

/** Call this when the app closes the current home, for example to open another one. */
export const discardAllSentChanges = (): void => changes.clear();

/**
 * Returns the latest version of a record, including changes that the hub has accepted but not reported yet. Returns
 * undefined if the record has been deleted.
 */
export function getLatestRecord<Type extends EditedType>(
  { homeConfig }: HomeConfig,
  type: Type,
  id: unknown,
): RecordOf<Type> | undefined {
  const stored = findRecord<object>(type, homeConfig[type], id);
  return stored && (applyChanges(type, stored, getAcceptedChanges(type)) as RecordOf<Type> | undefined);
}

/**
 * Returns all records of a type, including changes that the hub has accepted but not reported yet. New records are
 * missing until the hub reports them.
 */
export function getLatestRecords<Type extends EditedType>(
  { homeConfig }: HomeConfig,
  type: Type,
): RecordOf<Type>[] {
  const accepted = getAcceptedChanges(type);
  const records: readonly object[] = homeConfig[type];
  // Without changes, the same array is returned so that selectors don't recompute.
  const latest =
    accepted.length > 0 ? records.flatMap((stored) => applyChanges(type, stored, accepted) ?? []) : records;
  return latest as RecordOf<Type>[];
}

/**
 * Returns the state including changes that the hub has accepted but not reported yet. Use this state to compute changes
 * that depend on a whole list, such as a new order of the rooms.
 */
export const withSentChanges = (state: RootState, types: readonly EditedType[]): RootState => ({
  ...state,
  homeConfig: {
    ...state.homeConfig,
    ...Object.fromEntries(types.map((type) => [type, getLatestRecords(state, type)])),
  },
});

/**
 * Whether the ids of records in the store may be outdated, because the hub hasn't reported an added or deleted record
 * yet. The id of an added record is still unknown, and the id of a deleted one may already belong to another record.
 */
export const areIdsUncertain = (type: EditedType): boolean =>
  getPendingChanges(type).some(
    ({ records, deleted }) =>
      deleted.length > 0 || records.some((record) => record[ID_FIELDS[type]] === undefined),
  );

/** Resolves when no change of this type is waiting for the hub's report any more. */
export async function waitUntilReported(type: EditedType): Promise<void> {
  while (getPendingChanges(type).some(({ isReported }) => !isReported))
    await new Promise((resolve) => setTimeout(resolve, POLL_INTERVAL_MS));
}

function applyChanges(type: EditedType, stored: object, accepted: SentChange[]): object | undefined {
  const getId = (record: object) => String((record as Fields)[ID_FIELDS[type]]);
  const id = getId(stored);
  if (accepted.some(({ deleted }) => deleted.includes(id))) return undefined;
  const changed = accepted.flatMap(({ records }) => records.filter((record) => getId(record) === id));
  return changed.reduce<object>((record, change) => applyChange(record, change), stored);
}

/**
 * Fields that the hub merges instead of replacing them, with the number of levels that it merges. For example, a new
 * `config.TriggerConfig.AudioAlarm` replaces the old one, but the rest of `config` and of `TriggerConfig` stays.
 */
const MERGED_FIELDS = { config: 2, shortcut_by_user: 1 };

/** Applies a change to a record. Memoized, so that components re-render only after a change. */
const applyChange = weakMapMemoize((stored: object, change: Fields): object => {
  const parts = Object.entries(MERGED_FIELDS)
    .filter(([field]) => field in change)
    .map(([field, depth]) => [field, mergeParts((stored as Fields)[field], change[field], depth)]);
  return { ...stored, ...change, ...Object.fromEntries(parts) };
});

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function mergeParts(stored: unknown, change: unknown, depth: number): unknown {
  if (depth === 0 || !isFields(stored) || !isFields(change)) return change;
  const parts = Object.entries(change).map(([name, part]) => [
    name,
    mergeParts(stored[name], part, depth - 1),
  ]);
  return { ...stored, ...Object.fromEntries(parts) };
}
