import { actionTypes } from '@/store/actionTypes';
import { maskSecrets } from '@/store/services/logs/mask';
import { globalApp } from '@/store/services/logs/remoteLog';
import type { Manager } from '../manager.types';

/** Labels of the timestamps that are added to some messages in the remote log, by the message's name. */
const TIME_LABELS: Record<string, string> = {
  ON_SYSTEM: 'TIME_SYSTEM',
  ON_CONFIG: 'TIME_CONFIG',
  ON_STATUS: 'TIME_STATUS',
};

/** Logs a connection event in the in-app debug log and in the remote log, if they are on. */
export function logConnectionEvent(manager: Manager, title: string): void {
  addLine(manager, title);
  emitRemoteLog('socket', { data: { title } });
}

/** Logs a message that a hub or the cloud has pushed. `passed` is false if the app ignores the message. */
export function logMessage(manager: Manager, name: string, message: unknown, passed?: boolean): void {
  const connectionName = manager._isConnectedSocketLocal ? 'Local' : 'Server';
  if (manager.getModeChangeLog() && name !== 'ON_ERROR_SYS') {
    const title = passed === undefined ? `${name}::` : `${name} passed::${passed}`;
    const text = JSON.stringify(maskSecrets(message));
    addLine(manager, `${title} USE_CONNECT_SOCKET::${connectionName}:: ${text}`);
  }
  const passedText = passed === undefined ? '' : `passed::${passed}::`;
  const time = TIME_LABELS[name] ? `${TIME_LABELS[name]}:: ${new Date().toISOString()}` : '';
  emitRemoteLog('socket', {
    data: { title: `${name}::${passedText}${connectionName}::${time}`, data: message },
  });
}

/** Sends an event to the remote log, which masks secrets itself. */
export function emitRemoteLog(type: string, content: Record<string, unknown>): void {
  if (globalApp.customLog?.enableLog) globalApp.customLog.emitEvent({ type, ...content });
}

function addLine(manager: Manager, text: string): void {
  if (manager.getModeChangeLog())
    manager.getStore().dispatch({ type: actionTypes.CHANGE_LOG_STATUS, payload: text });
}
