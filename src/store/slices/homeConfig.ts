import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { CMD_KEY_FROM_HC } from '../hcMessageKeys';
import type {
  CameraRecord,
  DeviceRecord,
  Flag,
  FloorRecord,
  GroupRecord,
  HcRecord,
  HomeUser,
  Id,
  RemoteRecord,
  RoomRecord,
  RuleRecord,
} from '../types';
import { isSet } from './masterHub';
import { type DataRecord, mergeRecords, removeRecords } from './mergeRecords';

/** The current home as its hubs and the cloud describe it, an object type a field. */
export interface HomeConfigState {
  infohc: Record<string, unknown>;
  /** Stays empty: the configuration cache keeps the versions. */
  versions: Record<string, unknown>;
  serverversions: DataRecord[] | Record<string, never>;
  floors: FloorRecord[];
  rooms: RoomRecord[];
  groups: GroupRecord[];
  devices: DeviceRecord[];
  rules: RuleRecord[];
  remotes: RemoteRecord[];
  ircommands: DataRecord[];
  users: HomeUser[];
  hcs: HcRecord[];
  cameras: CameraRecord[];
}

export const homeConfigDefault: HomeConfigState = {
  infohc: {},
  versions: {},
  serverversions: {},
  floors: [],
  rooms: [],
  groups: [],
  devices: [],
  rules: [],
  remotes: [],
  ircommands: [],
  users: [],
  hcs: [],
  cameras: [],
};

type Handler = (slice: HomeConfigState, action: AppAction) => HomeConfigState;

interface ListOptions {
  canDelete?: boolean;
  newFirst?: boolean;
  /** Records carry a favourite flag for each member. */
  hasFavourites?: boolean;
}

const listHandler =
  (
    field: keyof HomeConfigState,
    key: string,
    { canDelete = true, newFirst = false, hasFavourites = false }: ListOptions = {},
  ): Handler =>
  (slice, { cmd, payload, currentUserid }) => {
    if (!Array.isArray(payload)) return slice;
    const held = Array.isArray(slice[field]) ? (slice[field] as DataRecord[]) : [];
    const finish = (record: DataRecord) => (hasFavourites ? withOwnFavourite(record, currentUserid) : record);

    switch (cmd) {
      case CMD_KEY_FROM_HC.sync:
        return { ...slice, [field]: payload.filter(Boolean).map(finish) };
      case CMD_KEY_FROM_HC.response:
        return { ...slice, [field]: mergeRecords(held, payload.filter(Boolean), key, { newFirst, finish }) };
      case CMD_KEY_FROM_HC.delete:
        return canDelete ? { ...slice, [field]: removeRecords(held, payload, key) } : slice;
      default:
        return slice;
    }
  };

/** The action of one object type is "config-" and the type. */
export const homeConfigHandlers: Record<string, Handler> = {
  'config-infohc': (slice, { cmd, payload }) =>
    cmd === CMD_KEY_FROM_HC.sync ? { ...slice, infohc: payload as HomeConfigState['infohc'] } : slice,
  'config-versions': (slice) => slice,
  'config-serverversions': listHandler('serverversions', 'id', { canDelete: false }),
  'config-floors': listHandler('floors', 'floorid'),
  'config-rooms': listHandler('rooms', 'roomid'),
  'config-groups': listHandler('groups', 'groupid'),
  'config-devices': listHandler('devices', 'devid', { newFirst: true, hasFavourites: true }),
  'config-rules': listHandler('rules', 'ruleid', { hasFavourites: true }),
  'config-remotes': listHandler('remotes', 'remoteid'),
  'config-ircommands': listHandler('ircommands', 'irid'),
  'config-users': listHandler('users', 'userid'),
  'config-hcs': listHandler('hcs', 'mac', { canDelete: false }),
  'config-cameras': listHandler('cameras', 'camid'),
};

export const homeConfigReducer = (state = homeConfigDefault, action: AppAction): HomeConfigState => {
  switch (action.type) {
    case actionTypes.LOGOUT:
    case actionTypes.SELECT_HOME:
      return homeConfigDefault;
    case actionTypes.LOCAL_HC_CHANGE_STATUS:
      return withHubLink(state, action.payload);
    default: {
      const handler = action.cmd ? homeConfigHandlers[action.type] : undefined;
      // A handled message always gives a new slice, also when it changed nothing.
      return handler ? { ...handler(state, action) } : state;
    }
  }
};

const withOwnFavourite = (record: DataRecord, userid?: Id): DataRecord => {
  const flags = record.shortcut_by_user as Record<string, Flag> | undefined;
  const own = userid ? flags?.[userid] : undefined;
  return own ? { ...record, shortcut: own } : record;
};

const withHubLink = (
  state: HomeConfigState,
  hub: { mac: string; is_connect_cloud?: Flag; is_connect_local?: Flag },
): HomeConfigState => {
  if (!state.hcs.some(({ mac }) => mac === hub.mac)) return state;
  const is_connect = isSet(hub.is_connect_cloud) || isSet(hub.is_connect_local) ? 1 : 0;
  return { ...state, hcs: state.hcs.map((hc) => (hc.mac === hub.mac ? { ...hc, is_connect } : hc)) };
};
