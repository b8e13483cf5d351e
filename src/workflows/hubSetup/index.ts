import type { Handler } from '../effects';

export { getStatusHcs } from './hubStatuses';

export const loginLocal: Handler = function* () {};
export const replaceHc: Handler = function* () {};
export const fetchWifiList: Handler = function* () {};
export const setUpWifi: Handler = function* () {};
export const setUpLan: Handler = function* () {};
export const setUp3G: Handler = function* () {};
export const checkNetwork: Handler = function* () {};
export const addHubToHome: Handler = function* () {};
