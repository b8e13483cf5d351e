import type { Middleware } from 'redux';
import { settings } from '@/platform/environment/settings';
import { openSocket, type Socket } from '@/platform/network/socketIo';
import type { AppAction } from '../../appAction';
import type { Id } from '../../types';
import { omitSecrets } from './mask';

interface RemoteLogInfo {
  home_id?: Id;
  home_name?: string;
  /** Whether to use the log server on the developer's own machine. */
  localhost?: boolean;
}

/** Streams the app's actions to a log server, where a developer can watch them. Inactive until `connect` is called. */
export class RemoteLog {
  /** Whether the log is active. Check this first, so that no entries are created for an inactive log. */
  enableLog = false;
  private address = settings.logUrl;
  private socket?: Socket;

  enableLogger(): void {
    this.enableLog = true;
  }

  disableLogger(): void {
    this.enableLog = false;
  }

  connect(info: RemoteLogInfo): void {
    const address = info.localhost ? settings.logLocalUrl : settings.logUrl;
    if (address !== this.address) this.disconnect();
    this.address = address;
    if (!address) return;
    if (this.socket) {
      this.emitEvent('Socket app had init');
      return;
    }
    this.socket = openSocket(address, {});
    this.enableLogger();
    this.emitEvent('App connected');
    this.socket.emit('user_connect', info);
    this.socket.on('event_from_web_to_app', (message?: { type?: string }) => {
      if (message?.type === 'disconnect') this.disconnect();
    });
  }

  disconnect(): void {
    this.socket?.disconnect();
    this.socket = undefined;
    this.disableLogger();
  }

  /** Sends an event without the secrets in it. */
  emitEvent(event: unknown): void {
    this.socket?.emit('event_from_app', omitSecrets(event));
  }
}

export const globalApp: { customLog?: RemoteLog } = { customLog: new RemoteLog() };

/** Streams every action with the state before and after it. */
export const customLoger: Middleware = (store) => (next) => (action) => {
  const log = globalApp.customLog;
  if (!log?.enableLog) return next(action);
  const started = performance.now();
  const startedTime = new Date().toISOString();
  const prevState = store.getState();
  const result = next(action);
  const took = performance.now() - started;
  const entry = {
    started,
    startedTime,
    prevState,
    action: action as AppAction,
    took,
    nextState: store.getState(),
  };
  log.emitEvent({ type: 'action', logBuffer: [entry] });
  return result;
};
