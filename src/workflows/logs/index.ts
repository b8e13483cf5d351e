import type { Handler } from '../effects';

export const loadAccountLog: Handler = function* () {};
export const loadHcLog: Handler = function* () {};
export const loadRuleLog: Handler = function* () {};
export const loadDevicesLog: Handler = function* () {};
export const loadDeviceLog: Handler = function* () {};
