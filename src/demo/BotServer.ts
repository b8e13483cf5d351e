import { changeLogStatus } from '@/store/actions/logActions';
import { getStore } from '@/store/storeHandle';
import type { ApiResult, HcMessage, HomeEnvelope, Id } from '@/store/types';
import { copyObject } from './copyObject';
import { createDatabase, type DemoDatabase, readDatabase, writeDatabase } from './demoDatabase';
import { createErrorResult, demoRequestHandlers, notSupported } from './demoRequestHandlers';
import { demoStrings } from './demoStrings';

type Event = 'errorSys' | 'system' | 'config' | 'status';
type Callback = (message: HomeEnvelope) => void;

/** The simulated duration of a request to the cloud. */
const RESPONSE_DELAY_MS = 500;

/**
 * Simulates the cloud and the hubs in demo mode. Answers requests from a database on the phone, and pushes
 * configuration and status messages like a hub.
 */
export class BotServer {
  db: DemoDatabase = createDatabase();
  _callbackSocket = new Map<Event, Callback>();
  isInited = false;
  private restoring?: Promise<boolean>;
  private saving = Promise.resolve();
  private lastKey = 0;

  // The response depends only on the path, not on the method.
  POST = (path: string, body?: unknown) => this.request('POST', path, body);
  GET = (path: string, query?: unknown) => this.request('GET', path, query);
  PUT = (path: string, body?: unknown) => this.request('PUT', path, body);

  /** Sets the callback for an event, replacing the previous one. */
  on(event: Event, callback: Callback): void {
    this._callbackSocket.set(event, callback);
  }

  emit(event: Event, homeid: Id | undefined, payload: HcMessage): void {
    this._callbackSocket.get(event)?.({ homeid, payload });
  }

  /**
   * Stores the whole database on the phone, without delaying any response. A failed save needs no retry, because the
   * next one stores everything again.
   */
  save(): void {
    this.saving = this.saving.then(() => writeDatabase(this.db)).catch(logError);
  }

  /** Loads the stored database. Resolves to false if that can't be read. Simultaneous requests share one attempt. */
  restore(): Promise<boolean> {
    this.restoring ??= readDatabase(this.db)
      .then((database) => {
        this.db = database;
        this.isInited = true;
        return true;
      })
      .catch((error) => {
        logError(error);
        return false;
      })
      .finally(() => {
        this.restoring = undefined;
      });
    return this.restoring;
  }

  /** Returns the id for a new record: the time in milliseconds, but always higher than the last id. */
  nextKey(): number {
    this.lastKey = Math.max(Date.now(), this.lastKey + 1);
    return this.lastKey;
  }

  handlerApi(path: string, body: unknown, respond: (result: ApiResult) => void): void {
    const handler = demoRequestHandlers.get(path) ?? notSupported;
    handler(body, respond, this);
  }

  private async request(method: string, path: string, body: unknown): Promise<ApiResult> {
    log(`${method} BOT::${path}`);
    const copy = body && copyObject(body);
    if (!this.isInited && !(await this.restore())) return createErrorResult(demoStrings.unreadable);
    await new Promise((resolve) => setTimeout(resolve, RESPONSE_DELAY_MS));
    return new Promise<ApiResult>((resolve) => this.handlerApi(path, copy, resolve)).catch((error) => {
      logError(error);
      return createErrorResult('Empty payload error');
    });
  }
}

function log(text: string): void {
  const store = getStore();
  if (store?.getState().showLog.debugMode) store.dispatch(changeLogStatus(text));
}

const logError = (error: unknown) => log(`DEMO_ERROR:: ${error}`);
