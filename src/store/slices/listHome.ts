import { CHANGE_INFO_HOME_ACTION, STATUS_HOME_ACTION } from '../actions/statusActions';
import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { parseHomes } from '../protocol/recordParsers';
import type { HcRecord, HomeRecord, Id } from '../types';
import { isFlagSet, isMasterConnected } from './masterHub';

export type ListHomeState = HomeRecord[];

const initial: ListHomeState = [];

/**
 * Every handled action returns a new array, even if no home matches, because the connection updates its homes when the
 * array changes.
 */
export const listHomeReducer = (state = initial, { type, payload }: AppAction): ListHomeState => {
  switch (type) {
    case actionTypes.LOGOUT:
      return [];
    case actionTypes.GET_LIST_HOME_SUCCESS:
    case actionTypes.REFRESH_LIST_HOME_SUCCESS:
      return parseHomes(payload).map((home) => ({
        ...home,
        is_connect: Number(home.is_connect) ? home.is_connect : isMasterConnected(home.hcs),
      }));
    case actionTypes.ADD_HOME_SUCCESS:
      return [...state, ...parseHomes([{ ...payload, is_connect: isMasterConnected(payload?.hcs) }])];
    case actionTypes.EDIT_HOME_SUCCESS:
      return state.map((home) => (isEdited(home, payload) ? { ...home, ...payload } : home));
    case actionTypes.DELETE_HOME_SUCCESS:
      return state.filter((home) => !isDeleted(home, payload));
    case CHANGE_INFO_HOME_ACTION:
      // Keeps the home's ids, because those in the payload may be different.
      return parseHomes(
        state.map((home) =>
          isHome(home, payload.id) ? { ...home, ...payload, ...getHomeIdFields(home) } : home,
        ),
      );
    case STATUS_HOME_ACTION:
      return state.map((home) => (isHome(home, payload.id) ? withHubStatus(home, payload.hcs) : home));
    default:
      return state;
  }
};

// The cloud and the hubs send a home's id in different fields: `id`, `homeid` or `home_id`.

export const getHomeId = ({ id, homeid, home_id }: HomeRecord = {}): Id | undefined =>
  id ?? homeid ?? home_id;

/** Returns the home's id in all three fields. */
export const getHomeIdFields = (home: HomeRecord) => {
  const id = getHomeId(home);
  return { id, homeid: id, home_id: id };
};

export const isHome = ({ id, home_id, homeid }: HomeRecord, homeId: Id | undefined): boolean =>
  [id, home_id, homeid].some((own) => own && String(own) === String(homeId));

/** Whether both records have the same id in the same field. Unlike `isHome`, the number 95 doesn't match "95". */
const isEdited = (home: HomeRecord, edited: HomeRecord): boolean =>
  (['homeid', 'id', 'home_id'] as const).some((field) => home[field] && home[field] === edited[field]);

const isDeleted = ({ id, home_id, homeid }: HomeRecord, deleted: Id): boolean =>
  [id, home_id].some((own) => own && String(own) === String(deleted)) || (!!homeid && homeid === deleted);

const withHubStatus = (home: HomeRecord, reported: HcRecord[] = []): HomeRecord => {
  let { is_connect } = home;
  const hcs = (home.hcs ?? []).map((hc) => {
    const status = reported.find(({ mac }) => mac === hc.mac);
    if (status && isFlagSet(hc.is_master)) is_connect = isFlagSet(status.is_connect);
    return status ? { ...hc, ...status } : hc;
  });
  return { ...home, hcs, is_connect };
};
