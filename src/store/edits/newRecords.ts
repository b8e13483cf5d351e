import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { HomeConfigState } from '../slices/homeConfig';
import type { DataRecord } from '../slices/mergeRecords';
import type { AppStore } from '../storeHandle';
import type { Id } from '../types';

type Kind = 'floors' | 'rooms' | 'groups' | 'rules' | 'remotes' | 'cameras';
type RecordOf<Type extends Kind> = HomeConfigState[Type][number];

type Named = { name?: string; floorid?: Id };

/** Rooms on different floors may share a name. A new floor has no id yet. */
const hasSameName = (held: Named, sent: Named): boolean =>
  held.name === sent.name && (sent.floorid === undefined || String(held.floorid) === String(sent.floorid));

/**
 * For whoever makes new records and may have to try again: the hub may have made them although its answer got lost.
 * The returned function gives records the ids that they have by then, so that another try changes them and makes no
 * second ones.
 */
export function newRecords<Type extends Kind>(
  store: AppStore,
  type: Type,
  isSame: (held: Partial<RecordOf<Type>>, sent: Partial<RecordOf<Type>>) => boolean = hasSameName,
) {
  type Content = Partial<RecordOf<Type>>;
  const read = () => store.getState().homeConfig[type] as Content[];
  const idField: string = ID_FIELDS[type];
  const idOf = (record: Content) => (record as DataRecord)[idField];
  const others = new Set(read().map(idOf));
  const tried: Content[] = [];

  return (records: Content[]): Content[] => {
    const made = read().filter((held) => !others.has(idOf(held)) && tried.some((sent) => isSame(held, sent)));
    tried.push(...records);
    const take = (index: number) => (index < 0 ? undefined : made.splice(index, 1)[0]);
    const unchanged = records.map((record) => take(made.findIndex((held) => isSame(held, record))));
    return records.map((record, index) => {
      if (idOf(record) !== undefined) return record;
      const held = unchanged[index] ?? made.shift();
      return held ? { ...record, [idField]: idOf(held) } : record;
    });
  };
}
