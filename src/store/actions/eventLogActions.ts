import { actionTypes } from '../actionTypes';
import type { LogEntry } from '../slices/pagedLog';
import type { Id } from '../types';
import { bare, type PageDone, withPayload } from './creators';

interface LogPage {
  data: LogEntry[];
  totalPage: number;
}

interface DeviceLogRequest {
  devid: Id;
  onDone?: PageDone;
}

export const getLogHc = withPayload<PageDone | undefined>(actionTypes.GET_LOG_HC);
export const loadMoreLogHc = withPayload<PageDone | undefined>(actionTypes.LOAD_MORE_LOG_HC);
export const getLogHcSuccess = withPayload<LogPage>(actionTypes.GET_LOG_HC_SUCCESS);
export const getLogHcFailed = bare(actionTypes.GET_LOG_HC_FAILED);

export const getLogAccount = withPayload<PageDone | undefined>(actionTypes.GET_LOG_ACCOUNT);
export const loadMoreLogAccount = withPayload<PageDone | undefined>(actionTypes.LOAD_MORE_LOG_ACCOUNT);
export const getLogAccountSuccess = withPayload<LogPage>(actionTypes.GET_LOG_ACCOUNT_SUCCESS);
export const getLogAccountFailed = bare(actionTypes.GET_LOG_ACCOUNT_FAILED);

export const getLogRule = withPayload<PageDone | undefined>(actionTypes.GET_LOG_RULE);
export const loadMoreLogRule = withPayload<PageDone | undefined>(actionTypes.LOAD_MORE_LOG_RULE);
export const getLogRuleSuccess = withPayload<LogPage>(actionTypes.GET_LOG_RULE_SUCCESS);
export const getLogRuleFailed = bare(actionTypes.GET_LOG_RULE_FAILED);

export const getLogDevices = withPayload<PageDone | undefined>(actionTypes.GET_LOG_DEVICES);
export const loadMoreLogDevices = withPayload<PageDone | undefined>(actionTypes.LOAD_MORE_LOG_DEVICES);
export const getLogDevicesSuccess = withPayload<LogPage>(actionTypes.GET_LOG_DEVICES_SUCCESS);
export const getLogDevicesFailed = bare(actionTypes.GET_LOG_DEVICES_FAILED);

export const getLogDevice = withPayload<DeviceLogRequest>(actionTypes.GET_LOG_DEVICE);
export const loadMoreLogDevice = withPayload<DeviceLogRequest>(actionTypes.LOAD_MORE_LOG_DEVICE);
export const getLogDeviceSuccess = withPayload<LogPage>(actionTypes.GET_LOG_DEVICE_SUCCESS);
export const getLogDeviceFailed = bare(actionTypes.GET_LOG_DEVICE_FAILED);
