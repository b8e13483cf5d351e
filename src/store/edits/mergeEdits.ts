import isEqual from 'fast-deep-equal';
import { ID_FIELDS } from '../protocol/hcMessageKeys';

/**
 * Object fields whose parts are merged separately. For example, one user may change the devices in a rule's `in` while
 * another one changes the schedule in it. All other objects are treated as one value.
 */
const FIELDS_WITH_PARTS = new Set(['in', 'out', 'schedule', 'notify', 'sensors', 'shortcut_by_user']);

/**
 * Types of records whose ids identify an entry in a list: `devid`, `remoteid` and `ruleid`. For example, an action in a
 * scene is identified by the `devid` of its device. Other ids, such as `roomid`, don't identify an entry.
 */
const REFERENCED_TYPES = ['devices', 'remotes', 'rules'] as const;

type Fields = Record<string, unknown>;

/**
 * Applies the user's edits to the latest version of a record, because other users may have changed it since it was
 * opened. Fields and list entries that the user hasn't edited keep their latest values.
 */
export function mergeEdits<Data>(opened: Data, edited: Data, latest: Data): Data {
  if (isEqual(edited, opened)) return latest;
  if (isEqual(latest, opened)) return edited;
  if (Array.isArray(edited)) {
    const openedEntries = getEntriesByKey(opened);
    const editedEntries = getEntriesByKey(edited, openedEntries);
    const latestEntries = getEntriesByKey(latest, openedEntries);
    return (mergeLists(openedEntries, editedEntries, latestEntries) ?? edited) as Data;
  }
  const [openedFields, editedFields, latestFields] = [opened ?? {}, edited, latest] as Fields[];
  const fields = Object.keys({ ...latestFields, ...editedFields }).map((name) => {
    const hasParts =
      Array.isArray(editedFields[name]) ||
      (FIELDS_WITH_PARTS.has(name) && editedFields[name] && latestFields[name]);
    const isEdited = !hasParts && !isEqual(editedFields[name], openedFields[name]);
    return [
      name,
      isEdited ? editedFields[name] : mergeEdits(openedFields[name], editedFields[name], latestFields[name]),
    ];
  });
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined)) as Data;
}

/** Like `mergeEdits`, for an edited record with only some of the fields. Returns only these fields. */
export function mergeEditedFields<Edited extends object>(
  opened: object,
  edited: Edited,
  latest: object,
): Edited {
  const latestFields = mergeEdits<object>(opened, { ...opened, ...edited }, latest) as Fields;
  return Object.fromEntries(Object.keys(edited).map((field) => [field, latestFields[field]])) as Edited;
}

type Entries = Map<string, unknown> | undefined;

/**
 * Merges the edited list with the latest one. Entries that the user has changed since `opened` come from `edited`, all
 * others from `latest`.
 */
function mergeLists(opened: Entries, edited: Entries, latest: Entries): unknown[] | undefined {
  if (!opened || !edited || !latest) return undefined;
  const isEdited = (key: string) => !isEqual(edited.get(key), opened.get(key));
  const kept = [...edited].flatMap(([key, entry]) => {
    if (isEdited(key)) return [entry];
    return latest.has(key) ? [latest.get(key)] : [];
  });
  const added = [...latest].filter(([key]) => !edited.has(key) && !opened.has(key));
  return [...kept, ...added.map(([, entry]) => entry)];
}

/**
 * Returns the entries of a list, such as the actions of a scene, by key. An action has the same key in the opened, the
 * edited and the latest list. Returns undefined if an entry has no id, as in a list of commands.
 */
function getEntriesByKey(list: unknown, opened: Entries = new Map()): Entries {
  const entries = Array.isArray(list) ? list : [];
  const ids = entries.map(getEntryId);
  if (ids.includes(undefined)) return undefined;
  const usedKeys = new Set<string>();
  const reserveKey = (key: string) => usedKeys.add(key) && key;
  const openedEntries = [...opened];
  // A key is the entry's id and a number, because a scene may contain several actions with the id of the same device.
  // An entry that is unchanged since `opened` keeps its key. All others get the lowest free number.
  const keys = entries.map((entry) => {
    const same = openedEntries.find(([key, one]) => !usedKeys.has(key) && isEqual(one, entry));
    return same && reserveKey(same[0]);
  });
  const reserveFreeKey = (id?: string) => {
    let number = 0;
    while (usedKeys.has(`${id} ${number}`)) number += 1;
    return reserveKey(`${id} ${number}`);
  };
  return new Map(entries.map((entry, index) => [keys[index] ?? reserveFreeKey(ids[index]), entry]));
}

function getEntryId(entry: unknown): string | undefined {
  if (typeof entry !== 'object' || !entry) return String(entry);
  const ids = REFERENCED_TYPES.map((type) => (entry as Fields)[ID_FIELDS[type]]);
  return ids.some((id) => id !== undefined) ? ids.join() : undefined;
}
