import { TYPE_PAYLOAD } from '../hcMessageKeys';
import type { DeviceStatus, HcRecord, HomeRecord, Id } from '../types';
import { withPayload } from './creators';

// What the hubs and the cloud report. Only the connection dispatches these.

export const STATUS_HOME_ACTION = 'status-home';
export const STATUS_DEVICES_ACTION = 'status-devices';
export const STATUS_GROUPS_ACTION = 'status-groups';
export const CHANGE_INFO_HOME_ACTION = 'change-info-home';
export const REFRESH_STATUS_DEVICE_ACTION = 'refresh-status-devices';
export const RECEIVED_NOTIFICATION_ACTION = 'received-notify';
export const CHANGE_STATUS_CONNECTION = 'change-connection';
export const STATUS_DEVICES_JOIN = TYPE_PAYLOAD.devices_join;
export const STATUS_DEVICES_LEFT = TYPE_PAYLOAD.devices_left;
export const STATUS_DEVICES_OFF = TYPE_PAYLOAD.devices_off;
export const STATUS_DEVICES_WAKEUP = TYPE_PAYLOAD.devices_wakeup;

/** How far a hub is with joining or removing devices. */
export interface JoinStatus {
  machc?: string;
  /** Milliseconds for which the window stays open. */
  duration?: number;
  bridgeKey?: string;
  /** What a Z-Wave device that joins securely wants to know. */
  value?: {
    /** The security classes that it offers. */
    securitySupport?: string[];
    /** Its key without the first block, which only its label tells. */
    dskKey?: string;
    /** Milliseconds for the choice of the classes. */
    duration?: number;
  };
  [field: string]: unknown;
}

/** A notice that becomes a banner. */
export interface NotifyEntry {
  ruleid?: Id;
  status?: Id;
  errorCode?: Id;
  errorMessage?: string;
  content?: string;
  /** Such as "error", "warning" or "notify". */
  type?: string;
  [field: string]: unknown;
}

export const statusHomeAct = ({ id, hcs }: { id?: Id; hcs?: HcRecord[]; [field: string]: unknown }) => ({
  type: STATUS_HOME_ACTION,
  payload: { id, hcs },
});
export const statusDevicesAct = withPayload<DeviceStatus[]>(STATUS_DEVICES_ACTION);
export const statusGroupsAct = withPayload<Record<string, unknown>[]>(STATUS_GROUPS_ACTION);
export const changeInfoHomeAct = withPayload<HomeRecord>(CHANGE_INFO_HOME_ACTION);
export const refreshStatusDevicesAct = withPayload<Id>(REFRESH_STATUS_DEVICE_ACTION);
export const receivedNotificationAct = withPayload<NotifyEntry[]>(RECEIVED_NOTIFICATION_ACTION);
/** Each record holds fields of `homeStatus`; later ones win. */
export const changeStatusConnection =
  withPayload<{ socket_server?: boolean; socket_local?: boolean }[]>(CHANGE_STATUS_CONNECTION);
export const changeStatusDevicesJoin = withPayload<JoinStatus[]>(STATUS_DEVICES_JOIN);
export const changeStatusDevicesLeft = withPayload<JoinStatus[]>(STATUS_DEVICES_LEFT);
export const changeStatusDevicesOff = withPayload<Id[]>(STATUS_DEVICES_OFF);
export const changeStatusDevicesWakeup = withPayload<Id[]>(STATUS_DEVICES_WAKEUP);
