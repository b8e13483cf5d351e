import { actionTypes } from '@/store/actionTypes';
import { maskSecrets } from '@/store/services/logs/mask';
import { globalApp } from '@/store/services/logs/remoteLog';
import type { Manager } from '../manager.types';

/** Messages whose remote title ends with the time. */
const TIME_LABELS: Record<string, string> = {
  ON_SYSTEM: 'TIME_SYSTEM',
  ON_CONFIG: 'TIME_CONFIG',
  ON_STATUS: 'TIME_STATUS',
};

/** Notes what happened to a link, in the app's own log and the remote one as far as they are on. */
export function logLink(manager: Manager, title: string): void {
  addLine(manager, title);
  emitRemoteLog('socket', { data: { title } });
}

/** Notes a message that a hub or the cloud pushed. `passed` is given where it decides about the message. */
export function logMessage(manager: Manager, name: string, message: unknown, passed?: boolean): void {
  const side = manager._isConnectedSocketLocal ? 'Local' : 'Server';
  if (manager.getModeChangeLog() && name !== 'ON_ERROR_SYS') {
    const title = passed === undefined ? `${name}::` : `${name} passed::${passed}`;
    const text = JSON.stringify(maskSecrets(message));
    addLine(manager, `${title} USE_CONNECT_SOCKET::${side}:: ${text}`);
  }
  const flag = passed === undefined ? '' : `passed::${passed}::`;
  const time = TIME_LABELS[name] ? `${TIME_LABELS[name]}:: ${new Date().toISOString()}` : '';
  emitRemoteLog('socket', { data: { title: `${name}::${flag}${side}::${time}`, data: message } });
}

/** The remote log takes the secrets out of what it is given. */
export function emitRemoteLog(type: string, content: Record<string, unknown>): void {
  if (globalApp.customLog?.enableLog) globalApp.customLog.emitEvent({ type, ...content });
}

function addLine(manager: Manager, text: string): void {
  if (manager.getModeChangeLog())
    manager.getStore().dispatch({ type: actionTypes.CHANGE_LOG_STATUS, payload: text });
}
