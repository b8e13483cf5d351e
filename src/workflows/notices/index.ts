export { leaveChangedHome } from './accessChange';
export { askJoinSecurity, joinDevices } from './deviceJoining';
export { showNotices } from './receivedNotices';
