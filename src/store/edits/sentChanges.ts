import { weakMapMemoize } from 'reselect';
import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { RootState } from '../rootState';
import { findRecord } from '../selectors/lookups';
import type { HomeConfigState } from '../slices/homeConfig';

// The store holds what the home has reported, and so do the lists on screen. A report may come some seconds after the
// change or get lost. Whoever works out the next change reads the records here, with all that was sent since.

export type EditedType =
  'floors' | 'rooms' | 'groups' | 'devices' | 'rules' | 'remotes' | 'cameras' | 'users';

type RecordOf<Type extends EditedType> = HomeConfigState[Type][number];
type HomeConfig = Pick<RootState, 'homeConfig'>;
type Fields = Record<string, unknown>;

interface SentChange {
  /** The number of the request, which the report repeats. */
  reqid: string;
  /** Changed fields with the id of their record; what is new has none. */
  records: readonly Fields[];
  deleted: readonly string[];
  until: number;
  /** The home has said that it will do so. */
  isTaken?: boolean;
  isReported?: boolean;
}

/** A home that hasn't reported a change by then hasn't taken it. */
const REPORTED_AFTER_MS = 60_000;
const LOOK_AGAIN_MS = 100;

/** The oldest first. */
const changes = new Map<EditedType, SentChange[]>();

const changesOf = (type: EditedType) => (changes.get(type) ?? []).filter(({ until }) => Date.now() < until);
const takenOf = (type: EditedType) => changesOf(type).filter(({ isTaken }) => isTaken);

/** Before a change is sent, since its report may come before the answer. `data` are records to "post" or ids to "delete". */
export function noteSent(reqid: string, cmd: 'post' | 'delete', type: EditedType, data: readonly unknown[]) {
  const change = cmd === 'post' ? { records: data as Fields[] } : { deleted: data.map(String) };
  const until = Date.now() + REPORTED_AFTER_MS;
  changes.set(type, [...changesOf(type), { reqid, until, records: [], deleted: [], ...change }]);
}

/** From now on the change counts. Until then an editor has its changes to itself, and keeps them after a refusal. */
export function noteTaken(reqid: string): void {
  for (const change of [...changes.values()].flat()) if (change.reqid === reqid) change.isTaken = true;
}

/**
 * To be called before a message of the home reaches the store. A report ends its change, unless an older one is still to
 * come: that one brings the older record back, and only the message after it can be trusted.
 */
export function noteReport(type: string, reqid?: string): void {
  const own = changesOf(type as EditedType);
  const oldest = own.findIndex(({ isReported }) => !isReported);
  const left = oldest < 0 ? [] : own.slice(oldest);
  const reported = left.find((change) => change.reqid === reqid);
  if (reported) reported.isReported = true;
  changes.set(type as EditedType, reported === left[0] ? left.slice(1) : left);
}

export const isUnreported = (reqid: string): boolean =>
  [...changes.values()].flat().some((change) => change.reqid === reqid && !change.isReported);

/** The home has refused these changes, or its lists were asked for since. */
export function forgetSent(reqids: readonly string[]): void {
  for (const [type, own] of changes)
    changes.set(
      type,
      own.filter(({ reqid }) => !reqids.includes(reqid)),
    );
}

/** Another home is about to open. */
export const forgetAllSent = (): void => changes.clear();

/** A record as the home will report it. Undefined once it is deleted. */
export function latestRecord<Type extends EditedType>(
  { homeConfig }: HomeConfig,
  type: Type,
  id: unknown,
): RecordOf<Type> | undefined {
  const held = findRecord<object>(type, homeConfig[type], id);
  return held && (withSent(type, held, takenOf(type)) as RecordOf<Type> | undefined);
}

/** A list as the home will report it, but for records that are new. */
export function latestRecords<Type extends EditedType>(
  { homeConfig }: HomeConfig,
  type: Type,
): RecordOf<Type>[] {
  const own = takenOf(type);
  const records: readonly object[] = homeConfig[type];
  // The same list as long as nothing is on its way, so that nothing is worked out anew.
  const latest = own.length > 0 ? records.flatMap((held) => withSent(type, held, own) ?? []) : records;
  return latest as RecordOf<Type>[];
}

/** For selectors, where the next change is worked out from a whole list, such as a new order from the last one. */
export const withSentChanges = (state: RootState, types: readonly EditedType[]): RootState => ({
  ...state,
  homeConfig: {
    ...state.homeConfig,
    ...Object.fromEntries(types.map((type) => [type, latestRecords(state, type)])),
  },
});

/** Nobody knows the id of a record that was sent as new, and that of a deleted one may be another's by now. */
export const areIdsInDoubt = (type: EditedType): boolean =>
  changesOf(type).some(
    ({ records, deleted }) =>
      deleted.length > 0 || records.some((record) => record[ID_FIELDS[type]] === undefined),
  );

/** Resolves once each change of the type is reported, forgotten or too old to count. */
export async function untilReported(type: EditedType): Promise<void> {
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

/** Merged down to this depth: the home keeps what a change doesn't name. A camera's sections are sent whole. */
const IN_PARTS = { config: 2, shortcut_by_user: 1 };

/** The same object for the same two, so that what shows it isn't drawn again. */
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
