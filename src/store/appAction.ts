import type * as creators from './actions';
import type { AnalyticsState, event_type, FavoriteOrder, SortType } from './slices/analytics';
import type { ConfigState } from './slices/config';
import type { DeviceRecord, GroupRecord, Id } from './types';

type CreatedActions<Module> = Module extends unknown
  ? {
      [Name in keyof Module]: Module[Name] extends (...input: never[]) => infer Action ? Action : never;
    }[keyof Module]
  : never;

type UsePayload = { id: Id; time: number };
type Dispatch = (action: AppAction) => unknown;

/** Payloads of the action types without an action creator. Callers dispatch these as object literals. */
interface LiteralPayloads {
  TOKEN_EXPIRED: Dispatch;
  ON_SYSTEM_USER_CHANGE_PASSWORD: Dispatch;
  SET_TOKEN: string;
  GET_USER_AUTHEN_SUCCESS: Record<string, unknown>;
  LOCAL_LOGIN_HC: Record<string, unknown>;
  CHANGE_LOG_CONNECT_STATUS: string;
  JOIN_DEVICES: { action: 0 | 1; machc: string; brigde_key: string; param?: unknown };
  ADD_OR_EDIT_GROUP: Partial<GroupRecord>;
  [event_type.devices]: UsePayload;
  [event_type.cameras]: UsePayload;
  [event_type.remotes]: UsePayload;
  [event_type.scenes]: UsePayload;
  [event_type.loadEvent]: AnalyticsState;
  [event_type.devicesUpdateOrder]: FavoriteOrder[];
  [event_type.scenesUpdateOrder]: FavoriteOrder[];
  [event_type.devicesChangeTypeSort]: SortType;
  [event_type.scenesChangeTypeSort]: SortType;
}

interface WithoutPayload {
  /** No reducer handles an empty type, so it's used to create the initial state. */
  type: 'CLEAR_DATA_JOIN_DEVICES' | 'APP_STATE_FOREGROUND' | '';
  payload?: undefined;
}

/** The user's permissions in the current home have changed. `hasEnded` means that the user has lost all access. */
interface PermissionAction {
  type: 'user-change-permission';
  payload?: { hasEnded: true };
}

/** Restores the stored settings. Has no payload when none are stored. */
interface RestoreAction {
  type: 'persist/REHYDRATE';
  payload?: Partial<ConfigState>;
}

/** The settings that another tab of the browser has changed. */
interface OtherTabAction {
  type: 'persist/OTHER_TAB';
  payload: Partial<ConfigState>;
}

/** Records of one object type from the current home's configuration. For rooms, the action's type is "config-rooms". */
interface ConfigMessageAction {
  type: `config-${string}`;
  payload: unknown;
}

/** Optional fields that some actions have next to their payload. */
interface ExtraFields {
  cmd?: string;
  currentUserid?: Id;
  needConfirm?: boolean;
  backToMain?: boolean;
  speaker?: DeviceRecord;
  onDone?: () => void;
}

/** Every action of the app. The type of `payload` follows from `type`. */
export type AppAction = (
  | CreatedActions<(typeof creators)[keyof typeof creators]>
  | { [Type in keyof LiteralPayloads]: { type: Type; payload: LiteralPayloads[Type] } }[keyof LiteralPayloads]
  | WithoutPayload
  | PermissionAction
  | RestoreAction
  | OtherTabAction
  | ConfigMessageAction
) &
  ExtraFields;

export type ActionType = AppAction['type'];
export type ActionOf<Type extends ActionType> = Extract<AppAction, { type: Type }>;
