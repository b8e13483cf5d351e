import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { HomeConfigState } from '../slices/homeConfig';
import type { DataRecord } from '../slices/mergeRecords';
import type { AppStore } from '../storeHandle';
import type { Id } from '../types';

type Kind = 'floors' | 'rooms' | 'groups' | 'rules' | 'remotes' | 'cameras';
type RecordOf<Type extends Kind> = HomeConfigState[Type][number];

type Named = { name?: string; floorid?: Id };

/**
 * Compares the names and, for rooms, also the floors, because rooms on different floors may have the same name. Other
 * new records have no `floorid`.
 */
const hasSameName = (held: Named, sent: Named): boolean =>
  held.name === sent.name && (sent.floorid === undefined || String(held.floorid) === String(sent.floorid));

/**
 * Prevents duplicates when creating records is retried, because the hub may have created them although its response got
 * lost. The returned function takes the records to send. It adds the ids of those that exist by now, so that a retry
 * updates them.
 */
export function createRecordMatcher<Type extends Kind>(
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
