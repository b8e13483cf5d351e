import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { HomeConfigState } from '../slices/homeConfig';
import type { DataRecord } from '../slices/mergeRecords';
import type { AppStore } from '../storeHandle';
import type { Id } from '../types';

type Kind = 'floors' | 'rooms' | 'groups' | 'rules' | 'remotes' | 'cameras';
type RecordOf<Type extends Kind> = HomeConfigState[Type][number];

type Named = { name?: string; floorid?: Id };

/**
 * Whether a new record has the same name as an existing one. Rooms must also be on the same floor, because rooms on
 * different floors may have the same name. Only rooms have a `floorid` before they are created.
 */
const hasSameName = (existing: Named, sent: Named): boolean =>
  existing.name === sent.name &&
  (sent.floorid === undefined || String(existing.floorid) === String(sent.floorid));

/**
 * Prevents duplicates when the user retries to create records: the hub may have created them at the first attempt,
 * although its response got lost. The returned function takes the records to send. If the hub has already created a
 * record, the function adds its id, so that the hub updates the record.
 */
export function createRecordMatcher<Type extends Kind>(
  store: AppStore,
  type: Type,
  isSame: (existing: Partial<RecordOf<Type>>, sent: Partial<RecordOf<Type>>) => boolean = hasSameName,
) {
  type Content = Partial<RecordOf<Type>>;
  const getRecords = () => store.getState().homeConfig[type] as Content[];
  const idField: string = ID_FIELDS[type];
  const getId = (record: Content) => (record as DataRecord)[idField];
  const initialIds = new Set(getRecords().map(getId));
  const sentRecords: Content[] = [];

  return (records: Content[]): Content[] => {
    const created = getRecords().filter(
      (existing) => !initialIds.has(getId(existing)) && sentRecords.some((sent) => isSame(existing, sent)),
    );
    sentRecords.push(...records);
    const takeCreated = (index: number) => (index < 0 ? undefined : created.splice(index, 1)[0]);
    const matches = records.map((record) =>
      takeCreated(created.findIndex((existing) => isSame(existing, record))),
    );
    return records.map((record, index) => {
      if (getId(record) !== undefined) return record;
      const existing = matches[index] ?? created.shift();
      return existing ? { ...record, [idField]: getId(existing) } : record;
    });
  };
}
