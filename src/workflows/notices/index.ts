import type { Handler } from '../effects';

export const showNotices: Handler = function* () {};
export const joinDevices: Handler = function* () {};
export const leaveChangedHome: Handler = function* () {};
export const askJoinSecurity: Handler = function* () {};
