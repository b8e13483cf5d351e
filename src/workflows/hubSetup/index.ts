export { fetchWifiList, loginLocal } from './accessPoint';
export { addHubToHome, checkNetwork } from './cloudSteps';
export { replaceHc } from './hubReplacement';
export { getStatusHcs } from './hubStatuses';
export { setUp3G, setUpLan, setUpWifi } from './uplink';
