import isEqual from 'fast-deep-equal';
import { ID_FIELDS } from '../protocol/hcMessageKeys';

/**
 * Object fields that are merged part by part, because people change their parts separately. All other objects are
 * treated as one value.
 */
const HAS_PARTS = new Set(['in', 'out', 'schedule', 'notify', 'sensors', 'shortcut_by_user']);

/**
 * Types of the records that list entries refer to. An entry is identified by its `devid`, `remoteid` and `ruleid`. Its
 * other ids, such as `roomid`, don't identify it, because others may change them.
 */
const LISTED = ['devices', 'remotes', 'rules'] as const;

type Fields = Record<string, unknown>;

/**
 * Applies the user's edits to the latest version of a record, because others may have changed it since it was opened.
 * Fields and list entries that the user hasn't edited keep their latest values.
 */
export function mergeEdits<Data>(opened: Data, edited: Data, now: Data): Data {
  if (isEqual(edited, opened)) return now;
  if (isEqual(now, opened)) return edited;
  if (Array.isArray(edited)) {
    const before = entriesOf(opened);
    return (listOf(before, entriesOf(edited, before), entriesOf(now, before)) ?? edited) as Data;
  }
  const [before, own, newest] = [opened ?? {}, edited, now] as Fields[];
  const fields = Object.keys({ ...newest, ...own }).map((name) => {
    const hasParts = Array.isArray(own[name]) || (HAS_PARTS.has(name) && own[name] && newest[name]);
    const isEdited = !hasParts && !isEqual(own[name], before[name]);
    return [name, isEdited ? own[name] : mergeEdits(before[name], own[name], newest[name])];
  });
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined)) as Data;
}

/** Like `mergeEdits`, for an edited record with only some of the fields. Returns only these fields. */
export function mergeEditedFields<Edited extends object>(
  opened: object,
  edited: Edited,
  now: object,
): Edited {
  const newest = mergeEdits<object>(opened, { ...opened, ...edited }, now) as Fields;
  return Object.fromEntries(Object.keys(edited).map((field) => [field, newest[field]])) as Edited;
}

type Entries = Map<string, unknown> | undefined;

/** Merges two lists. Each entry is taken as a whole, either from the user's list or from the latest one. */
function listOf(opened: Entries, edited: Entries, now: Entries): unknown[] | undefined {
  if (!opened || !edited || !now) return undefined;
  const isEdited = (key: string) => !isEqual(edited.get(key), opened.get(key));
  const kept = [...edited].flatMap(([key, entry]) => {
    if (isEdited(key)) return [entry];
    return now.has(key) ? [now.get(key)] : [];
  });
  const added = [...now].filter(([key]) => !edited.has(key) && !opened.has(key));
  return [...kept, ...added.map(([, entry]) => entry)];
}

/**
 * Returns the entries of a list by key. Returns undefined if an entry has no id by which it could be found after a
 * change, such as a step of an action.
 */
function entriesOf(list: unknown, opened: Entries = new Map()): Entries {
  const entries = Array.isArray(list) ? list : [];
  const names = entries.map(nameOf);
  if (names.includes(undefined)) return undefined;
  const taken = new Set<string>();
  const take = (key: string) => taken.add(key) && key;
  const before = [...opened];
  // One device may have several actions. Unchanged ones keep their keys, the others get the keys that are left.
  const keys = entries.map((entry) => {
    const same = before.find(([key, one]) => !taken.has(key) && isEqual(one, entry));
    return same && take(same[0]);
  });
  const freeKey = (name?: string) => {
    let place = 0;
    while (taken.has(`${name} ${place}`)) place += 1;
    return take(`${name} ${place}`);
  };
  return new Map(entries.map((entry, index) => [keys[index] ?? freeKey(names[index]), entry]));
}

function nameOf(entry: unknown): string | undefined {
  if (typeof entry !== 'object' || !entry) return String(entry);
  const ids = LISTED.map((type) => (entry as Fields)[ID_FIELDS[type]]);
  return ids.some((id) => id !== undefined) ? ids.join() : undefined;
}
