import { weakMapMemoize } from 'reselect';
import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { RootState } from '../rootState';
import { findRecord } from '../selectors/lookups';
import type { HomeConfigState } from '../slices/homeConfig';

// The store, and so the lists on screen, contain only what the home has reported. A report may arrive seconds after a
// change, or get lost. To compute the next change, read records with the functions below: they include the changes that
// were sent but not yet reported.

export type EditedType =
  'floors' | 'rooms' | 'groups' | 'devices' | 'rules' | 'remotes' | 'cameras' | 'users';

type RecordOf<Type extends EditedType> = HomeConfigState[Type][number];
type HomeConfig = Pick<RootState, 'homeConfig'>;
type Fields = Record<string, unknown>;

interface SentChange {
  /** The id of the request. The report contains the same id. */
  reqid: string;
  /** The changed fields and the id of each record. New records have no id. */
  records: readonly Fields[];
  deleted: readonly string[];
  until: number;
  /** Whether the home has accepted the change. */
  isTaken?: boolean;
  isReported?: boolean;
}

/** A change that isn't reported within this time counts as lost. */
const REPORTED_AFTER_MS = 60_000;
const LOOK_AGAIN_MS = 100;

/** Sent changes by type, oldest first. */
const changes = new Map<EditedType, SentChange[]>();

const changesOf = (type: EditedType) => (changes.get(type) ?? []).filter(({ until }) => Date.now() < until);
const takenOf = (type: EditedType) => changesOf(type).filter(({ isTaken }) => isTaken);

/**
 * Registers a change. Call this before sending it, because the report may arrive before the response. `data` contains
 * records for "post" and ids for "delete".
 */
export function trackSentChange(
  reqid: string,
  cmd: 'post' | 'delete',
  type: EditedType,
  data: readonly unknown[],
) {
  const change = cmd === 'post' ? { records: data as Fields[] } : { deleted: data.map(String) };
  const until = Date.now() + REPORTED_AFTER_MS;
  changes.set(type, [...changesOf(type), { reqid, until, records: [], deleted: [], ...change }]);
}

/**
 * Marks a change as accepted, so that `latestRecord` includes it. Until then only the editor has the change, and keeps
 * it if the home refuses.
 */
export function markChangeAccepted(reqid: string): void {
  for (const change of [...changes.values()].flat()) if (change.reqid === reqid) change.isTaken = true;
}

/**
 * Call this before a message from the home reaches the store. Removes the change that the message reports, unless an
 * older change is still unreported. The report of the older change will then overwrite the record in the store with one
 * that lacks the newer change, so the newer change is kept until the message after that report.
 */
export function markChangeReported(type: string, reqid?: string): void {
  const own = changesOf(type as EditedType);
  const oldest = own.findIndex(({ isReported }) => !isReported);
  const left = oldest < 0 ? [] : own.slice(oldest);
  const reported = left.find((change) => change.reqid === reqid);
  if (reported) reported.isReported = true;
  changes.set(type as EditedType, reported === left[0] ? left.slice(1) : left);
}

export const isChangeUnreported = (reqid: string): boolean =>
  [...changes.values()].flat().some((change) => change.reqid === reqid && !change.isReported);

/** Removes changes that the home has refused, or that were sent before its lists were last requested. */
export function discardSentChanges(reqids: readonly string[]): void {
  for (const [type, own] of changes)
    changes.set(
      type,
      own.filter(({ reqid }) => !reqids.includes(reqid)),
    );
}

/** Call this before another home opens. */
export const discardAllSentChanges = (): void => changes.clear();

/** Returns a record including the accepted changes, or undefined if it's deleted. */
export function latestRecord<Type extends EditedType>(
  { homeConfig }: HomeConfig,
  type: Type,
  id: unknown,
): RecordOf<Type> | undefined {
  const held = findRecord<object>(type, homeConfig[type], id);
  return held && (withSent(type, held, takenOf(type)) as RecordOf<Type> | undefined);
}

/** Returns all records of a type including the accepted changes, but without new records. */
export function latestRecords<Type extends EditedType>(
  { homeConfig }: HomeConfig,
  type: Type,
): RecordOf<Type>[] {
  const own = takenOf(type);
  const records: readonly object[] = homeConfig[type];
  // Without changes, the same array is returned so that selectors don't recompute.
  const latest = own.length > 0 ? records.flatMap((held) => withSent(type, held, own) ?? []) : records;
  return latest as RecordOf<Type>[];
}

/**
 * Returns the state including the accepted changes. Pass it to selectors when the next change depends on a whole list,
 * such as a new order.
 */
export const withSentChanges = (state: RootState, types: readonly EditedType[]): RootState => ({
  ...state,
  homeConfig: {
    ...state.homeConfig,
    ...Object.fromEntries(types.map((type) => [type, latestRecords(state, type)])),
  },
});

/**
 * Whether ids of this type are uncertain until the next report. The id of a new record isn't known yet, and the id of a
 * deleted one may already belong to another record.
 */
export const areIdsUncertain = (type: EditedType): boolean =>
  changesOf(type).some(
    ({ records, deleted }) =>
      deleted.length > 0 || records.some((record) => record[ID_FIELDS[type]] === undefined),
  );

/** Resolves when every change of this type has been reported, removed or has expired. */
export async function waitUntilReported(type: EditedType): Promise<void> {
  while (changesOf(type).some(({ isReported }) => !isReported))
    await new Promise((resolve) => setTimeout(resolve, LOOK_AGAIN_MS));
}

function withSent(type: EditedType, held: object, own: SentChange[]): object | undefined {
  const idOf = (record: object) => String((record as Fields)[ID_FIELDS[type]]);
  const id = idOf(held);
  if (own.some(({ deleted }) => deleted.includes(id))) return undefined;
  const changed = own.flatMap(({ records }) => records.filter((record) => idOf(record) === id));
  return changed.reduce<object>((record, change) => lay(record, change), held);
}

/**
 * Fields that the home merges, with the depth to which it does so. Anything deeper is replaced: a camera's sections are
 * sent whole.
 */
const IN_PARTS = { config: 2, shortcut_by_user: 1 };

/** Applies a change to a record. Memoized, so that components re-render only after a change. */
const lay = weakMapMemoize((held: object, change: Fields): object => {
  const parts = Object.entries(IN_PARTS)
    .filter(([field]) => field in change)
    .map(([field, depth]) => [field, withParts((held as Fields)[field], change[field], depth)]);
  return { ...held, ...change, ...Object.fromEntries(parts) };
});

const isFields = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function withParts(held: unknown, change: unknown, depth: number): unknown {
  if (depth === 0 || !isFields(held) || !isFields(change)) return change;
  const parts = Object.entries(change).map(([name, part]) => [name, withParts(held[name], part, depth - 1)]);
  return { ...held, ...Object.fromEntries(parts) };
}
