import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { RootState } from '../rootState';
import { findRecord } from '../selectors/lookups';
import type { HomeConfigState } from '../slices/homeConfig';
import { mergeEditedFields } from './mergeEdits';
import { type EditedType, getLatestRecord } from './sentChanges';

/** The type of a record that no longer exists. */
type DeletedType = EditedType | 'scenes' | 'schedules';

type Fields = Record<string, unknown>;

/** Converts a record to the format in which its editor saves records. Otherwise format differences count as edits. */
export type ToEditedForm = <Stored extends object>(record: Stored) => Stored;

const PLACE_TYPES = { floorid: 'floors', roomid: 'rooms', rooms: 'rooms', groupid: 'groups' } as const;
const PLACE_FIELDS = Object.keys(PLACE_TYPES) as (keyof typeof PLACE_TYPES)[];
/** Indexed by the `type` of a rule. */
const RULE_KINDS = ['rules', 'scenes', 'rules', 'schedules'] as const;
const NO_PLACE_IDS = ['', '-1', '0', 'null', 'undefined'];

/**
 * Prepares the user's changed records for sending to the hub.
 *
 * Records that were `opened` are merged with their latest version, because other users may have changed them since.
 *
 * A record that has been deleted since isn't sent, because the hub would create it again. A record isn't sent either if
 * the user has only moved it to a place (a floor, room or group) that has been deleted since. If nothing is left to
 * send, `deletedType` is the type of the deleted record or place.
 *
 * Only places are checked, and not, for example, the devices in a scene. A device that is missing from the store may
 * still exist, because the store contains only the devices that the user may see. Scenes may also contain deleted
 * devices.
 */
export function prepareToSend<Changed extends object>(
  state: RootState,
  type: EditedType,
  records: readonly Changed[],
  opened: object | readonly object[] = [],
  toEditedForm: ToEditedForm = (record) => record,
): { ready: Changed[]; deletedType?: DeletedType } {
  const home = state.homeConfig;
  const ready: Changed[] = [];
  let deletedType: DeletedType | undefined;
  for (const record of records as readonly (Changed & Fields)[]) {
    const id = record[ID_FIELDS[type]];
    const openedRecord = findRecord<object>(type, [opened].flat(), id);
    const latest = getLatestRecord(state, type, id);
    const sent =
      openedRecord && latest
        ? mergeEditedFields(toEditedForm(openedRecord), toEditedForm(record), toEditedForm(latest))
        : record;
    const exists = id === undefined || latest;
    // Without the opened record, `record` contains only changed fields, so each floor, room and group in it is checked.
    const previous = openedRecord && latest;
    const missingType = exists
      ? findDeletedPlaceType(home, type, sent, previous)
      : getRecordKind(type, { ...openedRecord, ...record });
    if (!missingType) ready.push(sent);
    // Sends the user's other changes without the deleted place. A room isn't sent, because it can't exist without a
    // floor.
    else if (exists && type !== 'rooms' && hasContent(type, sent))
      ready.push(withoutDeletedPlaces(home, sent));
    else deletedType = missingType;
  }
  return ready.length > 0 ? { ready } : { ready, deletedType };
}

const getRecordKind = (type: EditedType, record: Fields): DeletedType =>
  type === 'rules' ? (RULE_KINDS[Number(record.type)] ?? type) : type;

/** Returns the ids in a place field as an array. `roomid` contains one id, a scene's `rooms` may contain several. */
const getPlaces = (fields: Fields, field: string) => [fields[field]].flat();

const isPlaceDeleted = (home: HomeConfigState, field: keyof typeof PLACE_TYPES, place: unknown): boolean =>
  !NO_PLACE_IDS.includes(String(place)) &&
  !findRecord<object>(PLACE_TYPES[field], home[PLACE_TYPES[field]], place);

/** If the user has moved the record to a deleted place, returns the place's type: "floors", "rooms" or "groups". */
function findDeletedPlaceType(
  home: HomeConfigState,
  type: EditedType,
  record: Fields,
  previous: object = {},
) {
  const getPreviousPlaces = (field: string) => getPlaces(previous as Fields, field).map(String);
  const field = PLACE_FIELDS.find(
    (name) =>
      // A room's `roomid` is its own id, not its place.
      PLACE_TYPES[name] !== type &&
      getPlaces(record, name).some(
        (place) => !getPreviousPlaces(name).includes(String(place)) && isPlaceDeleted(home, name, place),
      ),
  );
  return field && PLACE_TYPES[field];
}

const hasContent = (type: EditedType, record: Fields): boolean =>
  Object.keys(record).some((field) => field !== ID_FIELDS[type] && !(field in PLACE_TYPES));

function withoutDeletedPlaces<Changed extends Fields>(home: HomeConfigState, record: Changed): Changed {
  const remaining = PLACE_FIELDS.filter((field) => field in record).map((field) => {
    const places = getPlaces(record, field).filter((place) => !isPlaceDeleted(home, field, place));
    return [field, Array.isArray(record[field]) ? places : places[0]];
  });
  return { ...record, ...Object.fromEntries(remaining) };
}
