import type { Handler } from '../effects';

export const login: Handler = function* () {};
export const enterConfigMode: Handler = function* () {};
export const getDeviceInfo: Handler = function* () {};
export const getSettingInfo: Handler = function* () {};
export const getDeviceConfig: Handler = function* () {};
export const getWifiList: Handler = function* () {};
export const setWifi: Handler = function* () {};
export const checkReset: Handler = function* () {};
export const mapHome: Handler = function* () {};
export const checkNetwork: Handler = function* () {};
export const getVoices: Handler = function* () {};
export const getSpeakers: Handler = function* () {};
export const getButtons: Handler = function* () {};
export const linkButtons: Handler = function* () {};
export const unlinkButtons: Handler = function* () {};
