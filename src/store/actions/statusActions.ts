import { TYPE_PAYLOAD } from '../protocol/hcMessageKeys';
import type { HomeStatusState } from '../slices/homeStatus';
import type { DeviceStatus, HcRecord, HomeRecord, Id } from '../types';
import { withPayload } from './creators';

// Reports from the hubs and the cloud. Only the connection dispatches these actions.

export const STATUS_HOME_ACTION = 'status-home' as const;
export const STATUS_DEVICES_ACTION = 'status-devices' as const;
export const STATUS_GROUPS_ACTION = 'status-groups' as const;
export const CHANGE_INFO_HOME_ACTION = 'change-info-home' as const;
export const REFRESH_STATUS_DEVICE_ACTION = 'refresh-status-devices' as const;
export const RECEIVED_NOTIFICATION_ACTION = 'received-notify' as const;
export const CHANGE_STATUS_CONNECTION = 'change-connection' as const;
export const STATUS_DEVICES_JOIN = TYPE_PAYLOAD.devices_join;
export const STATUS_DEVICES_LEFT = TYPE_PAYLOAD.devices_left;
export const STATUS_DEVICES_OFF = TYPE_PAYLOAD.devices_off;
export const STATUS_DEVICES_WAKEUP = TYPE_PAYLOAD.devices_wakeup;

/** The state of a hub that is adding or removing devices. */
export interface JoinStatus {
  machc?: string;
  /** How long devices can join or be removed, in milliseconds. */
  duration?: number;
  bridgeKey?: string;
  /** Set when a Z-Wave device joins securely. The user then has to choose its classes or to enter its key. */
  value?: {
    /** The security classes that the device supports. */
    securitySupport?: string[];
    /** The device's security key without its first block, which the user has to read from the device's label. */
    dskKey?: string;
    /** How long the user can take to choose the classes, in milliseconds. */
    duration?: number;
  };
}

/** A notice that is shown as a banner. */
export interface NotifyEntry {
  ruleid?: Id;
  status?: Id;
  errorCode?: Id;
  errorMessage?: string;
  content?: string;
  /** Such as "error", "warning" or "notify". */
  type?: string;
  machc?: string;
  /** If `type` is "error", this is the id of the failed request. */
  status_code?: Id;
}

export const statusHomeAct = ({ id, hcs }: { id: Id; hcs?: HcRecord[] }) => ({
  type: STATUS_HOME_ACTION,
  payload: { id, hcs },
});
export const statusDevicesAct = withPayload(STATUS_DEVICES_ACTION)<DeviceStatus[]>();
export const statusGroupsAct = withPayload(STATUS_GROUPS_ACTION)<Record<string, unknown>[]>();
export const changeInfoHomeAct = withPayload(CHANGE_INFO_HOME_ACTION)<HomeRecord>();
export const refreshStatusDevicesAct = withPayload(REFRESH_STATUS_DEVICE_ACTION)<Id>();
export const receivedNotificationAct = withPayload(RECEIVED_NOTIFICATION_ACTION)<NotifyEntry[]>();
/** Each entry contains fields of `homeStatus`. Later entries override earlier ones. */
export const changeStatusConnection =
  withPayload(CHANGE_STATUS_CONNECTION)<
    Partial<Pick<HomeStatusState, 'socket_server' | 'socket_local' | 'isConfigRead' | 'areStatusesRead'>>[]
  >();
export const changeStatusDevicesJoin = withPayload(STATUS_DEVICES_JOIN)<JoinStatus[]>();
export const changeStatusDevicesLeft = withPayload(STATUS_DEVICES_LEFT)<JoinStatus[]>();
export const changeStatusDevicesOff = withPayload(STATUS_DEVICES_OFF)<Id[]>();
export const changeStatusDevicesWakeup = withPayload(STATUS_DEVICES_WAKEUP)<Id[]>();
