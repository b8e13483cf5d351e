import isEqual from 'fast-deep-equal';
import { ID_FIELDS } from '../protocol/hcMessageKeys';

/** Fields that hold several things which people change one by one. Any other field is one value. */
const HAS_PARTS = new Set(['in', 'out', 'schedule', 'notify', 'sensors', 'shortcut_by_user']);

/** What lists hold. An entry's other ids, such as that of its room, aren't its own: others may change them. */
const LISTED = ['devices', 'remotes', 'rules'] as const;

type Fields = Record<string, unknown>;

/**
 * What the user changed in a record, laid over the record as it is now: others may have changed it since it was opened.
 * Fields and list entries that the user left alone are as they are now.
 */
export function withEdits<Data>(opened: Data, edited: Data, now: Data): Data {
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
    return [name, isEdited ? own[name] : withEdits(before[name], own[name], newest[name])];
  });
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined)) as Data;
}

/** The same for an edited record that may lack fields: these are nobody's change, and aren't sent. */
export function fieldsWithEdits<Edited extends object>(opened: object, edited: Edited, now: object): Edited {
  const newest = withEdits<object>(opened, { ...opened, ...edited }, now) as Fields;
  return Object.fromEntries(Object.keys(edited).map((field) => [field, newest[field]])) as Edited;
}

type Entries = Map<string, unknown> | undefined;

/** Each entry is the user's or the newest one as a whole. */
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

/** None for a list whose entries can't be told apart when they change, such as the steps of an action. */
function entriesOf(list: unknown, opened: Entries = new Map()): Entries {
  const entries = Array.isArray(list) ? list : [];
  const names = entries.map(nameOf);
  if (names.includes(undefined)) return undefined;
  const taken = new Set<string>();
  const take = (key: string) => taken.add(key) && key;
  const before = [...opened];
  // One device may have several actions. Those that are as they were keep their keys, the others get what is left.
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
