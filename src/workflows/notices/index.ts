export { restartAfterRightsChange } from './accessChange';
export { askJoinSecurity, joinDevices } from './deviceJoining';
export { showNotices } from './receivedNotices';
