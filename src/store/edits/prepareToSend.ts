import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { RootState } from '../rootState';
import { findRecord } from '../selectors/lookups';
import type { HomeConfigState } from '../slices/homeConfig';
import { mergeEditedFields } from './mergeEdits';
import { type EditedType, latestRecord } from './sentChanges';

/** The type of a record that no longer exists. */
type Gone = EditedType | 'scenes' | 'schedules';

type Fields = Record<string, unknown>;

/** Converts a stored record to the form that its editor stores, so that the two can be compared. */
export type ToEditedForm = <Stored extends object>(record: Stored) => Stored;

const PLACES = { floorid: 'floors', roomid: 'rooms', rooms: 'rooms', groupid: 'groups' } as const;
const PLACE_FIELDS = Object.keys(PLACES) as (keyof typeof PLACES)[];
/** Indexed by the `type` of a rule. */
const KINDS = ['rules', 'scenes', 'rules', 'schedules'] as const;
const NOWHERE = ['', '-1', '0', 'null', 'undefined'];

/**
 * Prepares the user's changed records for sending to the hub.
 *
 * Records that were `opened` are merged with their latest version, because others may have changed them since.
 *
 * A record that has been deleted since isn't sent, because the hub would create it again. A record isn't sent either if
 * the user has only moved it to a place that has been deleted since. If nothing is left to send, `gone` is the type of
 * what was deleted.
 *
 * Other references aren't checked: members without admin rights receive only some of the devices, and records may refer
 * to deleted ones.
 */
export function prepareToSend<Changed extends object>(
  state: RootState,
  type: EditedType,
  records: readonly Changed[],
  opened: object | readonly object[] = [],
  asEdited: ToEditedForm = (record) => record,
): { ready: Changed[]; gone?: Gone } {
  const home = state.homeConfig;
  const ready: Changed[] = [];
  let gone: Gone | undefined;
  for (const record of records as readonly (Changed & Fields)[]) {
    const id = record[ID_FIELDS[type]];
    const before = findRecord<object>(type, [opened].flat(), id);
    const now = latestRecord(state, type, id);
    const sent =
      before && now ? mergeEditedFields(asEdited(before), asEdited(record), asEdited(now)) : record;
    const isThere = id === undefined || now;
    // If the opened record isn't given, `record` has only changed fields, so a place in it is always new.
    const placed = before && now;
    const lost = isThere ? lostPlace(home, type, sent, placed) : kindOf(type, { ...before, ...record });
    if (!lost) ready.push(sent);
    // The user's other changes are still sent, without the deleted place. Only a room can't do without its floor.
    else if (isThere && type !== 'rooms' && hasContent(type, sent)) ready.push(withoutLostPlaces(home, sent));
    else gone = lost;
  }
  return ready.length > 0 ? { ready } : { ready, gone };
}

const kindOf = (type: EditedType, record: Fields): Gone =>
  type === 'rules' ? (KINDS[Number(record.type)] ?? type) : type;

const placesIn = (fields: Fields, field: string) => [fields[field]].flat();

const isLost = (home: HomeConfigState, field: keyof typeof PLACES, place: unknown): boolean =>
  !NOWHERE.includes(String(place)) && !findRecord<object>(PLACES[field], home[PLACES[field]], place);

/**
 * Returns the type of the deleted place to which the user has moved the record, if any. A scene can be in several
 * rooms.
 */
function lostPlace(home: HomeConfigState, type: EditedType, record: Fields, placed: object = {}) {
  const held = (field: string) => placesIn(placed as Fields, field).map(String);
  const field = PLACE_FIELDS.find(
    (name) =>
      // A room's `roomid` is its own id, not its place.
      PLACES[name] !== type &&
      placesIn(record, name).some(
        (place) => !held(name).includes(String(place)) && isLost(home, name, place),
      ),
  );
  return field && PLACES[field];
}

const hasContent = (type: EditedType, record: Fields): boolean =>
  Object.keys(record).some((field) => field !== ID_FIELDS[type] && !(field in PLACES));

function withoutLostPlaces<Changed extends Fields>(home: HomeConfigState, record: Changed): Changed {
  const left = PLACE_FIELDS.filter((field) => field in record).map((field) => {
    const places = placesIn(record, field).filter((place) => !isLost(home, field, place));
    return [field, Array.isArray(record[field]) ? places : places[0]];
  });
  return { ...record, ...Object.fromEntries(left) };
}
