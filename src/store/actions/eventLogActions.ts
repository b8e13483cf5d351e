/*
 * Creates the actions that load event logs page by page: for hubs, accounts, rules, all devices
 * and a single device. Each log has four actions: one for the first load, one for loading more,
 * one that delivers a page and one for failure. Both ways of loading share the success and failure
 * actions. The requests may carry a callback that tells the caller when loading has ended.
 */
import { actionTypes } from '../actionTypes';
import type { AccountLogEntry, DeviceLogEntry, HubLogEntry, RuleLogEntry } from '../slices/pagedLog';
import type { Id } from '../types';
import { type OnPageLoaded, withoutPayload, withPayload } from './creators';

/**
 * One loaded page, delivered in the same shape for each log; only the type of the entries differs.
 */
interface LogPage<Entry> {
  data: Entry[];
  /**
   * Spelled `totalPage` here, whereas the success action of the notification list has
   * `totalPages`.
   */
  totalPage: number;
}

/**
 * The log of a single device needs an id, so the callback moves into an object instead of being
 * the payload itself.
 */
interface DeviceLogRequest {
  devid: Id;
  onDone?: OnPageLoaded;
}

/**
 * The payload is the callback itself. `getLogHc()` gives `{ type, payload: undefined }`, so a
 * handler has to allow for a missing callback.
 */
export const getLogHc = withPayload(actionTypes.GET_LOG_HC)<OnPageLoaded | undefined>();
/**
 * Names no page, so the caller can't choose which one is loaded next.
 */
export const loadMoreLogHc = withPayload(actionTypes.LOAD_MORE_LOG_HC)<OnPageLoaded | undefined>();
export const getLogHcSuccess = withPayload(actionTypes.GET_LOG_HC_SUCCESS)<LogPage<HubLogEntry>>();
export const getLogHcFailed = withoutPayload(actionTypes.GET_LOG_HC_FAILED);

export const getLogAccount = withPayload(actionTypes.GET_LOG_ACCOUNT)<OnPageLoaded | undefined>();
export const loadMoreLogAccount = withPayload(actionTypes.LOAD_MORE_LOG_ACCOUNT)<OnPageLoaded | undefined>();
export const getLogAccountSuccess = withPayload(actionTypes.GET_LOG_ACCOUNT_SUCCESS)<
  LogPage<AccountLogEntry>
>();
export const getLogAccountFailed = withoutPayload(actionTypes.GET_LOG_ACCOUNT_FAILED);

export const getLogRule = withPayload(actionTypes.GET_LOG_RULE)<OnPageLoaded | undefined>();
export const loadMoreLogRule = withPayload(actionTypes.LOAD_MORE_LOG_RULE)<OnPageLoaded | undefined>();
export const getLogRuleSuccess = withPayload(actionTypes.GET_LOG_RULE_SUCCESS)<LogPage<RuleLogEntry>>();
export const getLogRuleFailed = withoutPayload(actionTypes.GET_LOG_RULE_FAILED);

export const getLogDevices = withPayload(actionTypes.GET_LOG_DEVICES)<OnPageLoaded | undefined>();
export const loadMoreLogDevices = withPayload(actionTypes.LOAD_MORE_LOG_DEVICES)<OnPageLoaded | undefined>();
export const getLogDevicesSuccess = withPayload(actionTypes.GET_LOG_DEVICES_SUCCESS)<
  LogPage<DeviceLogEntry>
>();
export const getLogDevicesFailed = withoutPayload(actionTypes.GET_LOG_DEVICES_FAILED);

/**
 * Unlike the other logs' requests, this one can't be created without an argument, because `devid`
 * is required.
 */
export const getLogDevice = withPayload(actionTypes.GET_LOG_DEVICE)<DeviceLogRequest>();
export const loadMoreLogDevice = withPayload(actionTypes.LOAD_MORE_LOG_DEVICE)<DeviceLogRequest>();
/**
 * The payload has no `devid` field beside the page, although the request had one.
 */
export const getLogDeviceSuccess = withPayload(actionTypes.GET_LOG_DEVICE_SUCCESS)<LogPage<DeviceLogEntry>>();
export const getLogDeviceFailed = withoutPayload(actionTypes.GET_LOG_DEVICE_FAILED);
