import { ID_FIELDS } from '../protocol/hcMessageKeys';
import type { RootState } from '../rootState';
import { findRecord } from '../selectors/lookups';
import type { HomeConfigState } from '../slices/homeConfig';
import { type EditedType, latestRecord } from './sentChanges';
import { fieldsWithEdits } from './withEdits';

/** What the home no longer has. */
type Gone = EditedType | 'scenes' | 'schedules';

type Fields = Record<string, unknown>;

/** For an editor that stores records in a form of its own: brings one into that form, so that the two can be compared. */
export type AsEdited = <Stored extends object>(record: Stored) => Stored;

const PLACES = { floorid: 'floors', roomid: 'rooms', rooms: 'rooms', groupid: 'groups' } as const;
const PLACE_FIELDS = Object.keys(PLACES) as (keyof typeof PLACES)[];
/** By the `type` of a rule. */
const KINDS = ['rules', 'scenes', 'rules', 'schedules'] as const;
const NOWHERE = ['', '-1', '0', 'null', 'undefined'];

/**
 * Records that the user has changed, as they go to the hub: with the changes alone for those that were `opened`, since
 * others may have changed the rest. Held back is only what has itself left the home, which the hub would make anew, and
 * what the user did no more to than put it into a place that has; `gone` names it when nothing else is left. The phone
 * can't judge more: a plain member gets but some of the devices, and records outlive what they name.
 */
export function readyToSend<Changed extends object>(
  state: RootState,
  type: EditedType,
  records: readonly Changed[],
  opened: object | readonly object[] = [],
  asEdited: AsEdited = (record) => record,
): { ready: Changed[]; gone?: Gone } {
  const home = state.homeConfig;
  const ready: Changed[] = [];
  let gone: Gone | undefined;
  for (const record of records as readonly (Changed & Fields)[]) {
    const id = record[ID_FIELDS[type]];
    const before = findRecord<object>(type, [opened].flat(), id);
    const now = latestRecord(state, type, id);
    const sent = before && now ? fieldsWithEdits(asEdited(before), asEdited(record), asEdited(now)) : record;
    const isThere = id === undefined || now;
    // Without what was opened it holds the changes alone, and a place in it is where the user puts it.
    const placed = before && now;
    const lost = isThere ? lostPlace(home, type, sent, placed) : kindOf(type, { ...before, ...record });
    if (!lost) ready.push(sent);
    // All that the user has typed can do without the place. Only a room needs its floor.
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

/** The kind of place that has left the home, if the record is only now put there. A scene may be at hand in several rooms. */
function lostPlace(home: HomeConfigState, type: EditedType, record: Fields, placed: object = {}) {
  const held = (field: string) => placesIn(placed as Fields, field).map(String);
  const field = PLACE_FIELDS.find(
    (name) =>
      // Its own id is no place.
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
