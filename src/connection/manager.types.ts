import type { BotServer } from '@/demo/BotServer';
import type { HubMqttLink } from '@/handles/global';
import type { Socket } from '@/platform/network/socketIo';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, HcMessage, HomeEnvelope, HomeRecord, Id } from '@/store/types';
import type { LocalData } from './home/LocalData';
import type { Versions } from './home/versions';
import type { StatusOrder } from './messages/statusOrder';

export interface RequestOptions {
  /** Defaults to the production server's API key for the current platform. */
  apiKey?: string;
  /** Whether the path is a complete URL. */
  isFullUrl?: boolean;
}

export interface PostOptions extends RequestOptions {
  timeoutMs?: number;
  /** Control requests only: resolve with the HTTP response instead of the hub's status message. */
  resolveOnHttp?: boolean;
  /** Whether to show no error banner when the request fails. */
  silent?: boolean;
  /** Text of the error banner when the response gives no reason. */
  failureText?: string;
  /** Send to the cloud even when a local hub could serve the path. */
  viaCloud?: boolean;
}

/** A "learn" or "delete" command to an IR blaster that waits for the blaster's report. */
export interface IrHandshake {
  devid: Id;
  buttonId: Id;
  reqid: string;
  resolve(result: ApiResult): void;
}

/** How to reach the hub of one of the user's homes. */
export interface HomeAccess {
  homeid: Id | undefined;
  hasMasterHub: boolean;
  /** The master hub's address. */
  ip: string | undefined;
  token: string | undefined;
}

/**
 * `passed` is false if the message came over a connection that isn't in use, for example from the cloud while a hub is
 * connected. Some handlers ignore such messages. Defaults to true.
 */
// biome-ignore lint/suspicious/noExplicitAny: each event brings a message of its own shape
type PushHandler = (message: any, passed?: boolean) => void;

/** The state that the manager's modules share. */
export interface ManagerState {
  _store: AppStore;

  /** Base URL for requests that a hub can serve: the home's hub while it is connected, otherwise the cloud. */
  _baseUrlApi: string;
  _baseUrlSocket: string;
  _portSocket: string;
  /** False while requests that a hub can serve go to the home's hub. */
  _isCallAPISever: boolean;

  _socket: Socket | undefined;
  _countConnectSocketServer: number;
  /** Whether the app treats the cloud as connected. In demo mode this is true although `_socket` is closed. */
  _isConnectedSocketSever: boolean;
  /** Socket rooms in which the cloud and the hub push events: one for the user and one for the current home. */
  _groupJoinCurrent: Id[];

  _socketLocal: Socket | HubMqttLink | undefined;
  _isConnectedSocketLocal: boolean;
  /** Generation of the current home's master hub. Both are false for a V2 hub. */
  _isHCv1: boolean;
  _isHCG1: boolean;

  _currentTokenServer: string | undefined;
  /** When the cloud token expires, in seconds since 1970. */
  _currentTimeExpired: number | null;
  /** The current home's token, which its hub accepts. */
  _currentTokenLocal: string | undefined;
  _currentUserid: Id | null;
  _waitForRefreshToken: boolean;
  /** True while the user changes the password in this app and shortly after, to ignore the notice of that change. */
  _userChangePassword: boolean;

  _curentHomeId: Id | undefined;
  _homes: HomeAccess[];
  _localData: LocalData;
  /** True once the signed-in member's rights have changed and the app is about to restart. */
  _reloading: boolean;

  /** Copies of values in the store, which the store listener updates after every action. */
  _listHomeCurrent: HomeRecord[] | undefined;
  _isHomeOffline: boolean | undefined;
  _language: string;
  _typeConnection: string;
  isLogin: boolean;
  /** Number of sign-outs since the app started. */
  _signOuts: number;
  /** Whether the user may change the current home's configuration. */
  _canEdit: boolean;

  _countReq: number;
  /** Callbacks of the requests that wait for a hub's message, by request id. */
  _callbackRequest: Map<string, (result: ApiResult) => void>;
  /**
   * "Learn" and "delete" commands that wait for an IR blaster's report. Each command has two entries: the key
   * "<devid>-learn" or "<devid>-delete" maps to the command, and the command's `reqid` maps to that key.
   */
  _handlerLearnIR: Record<string, IrHandshake | string | undefined>;
  _zwaveGetCSAKey: { type: 'learn_mode'; brigde_key: 'zwave'; resolve(result: ApiResult): void } | undefined;
  _queueStatus: HcMessage[];
  _statusOrder: StatusOrder;

  _isBotSever: boolean;
}

/** The manager's interface for the modules in this folder. */
export interface Manager extends ManagerState {
  /** The demo simulator, loaded when first needed. */
  readonly _currentBot: BotServer;
  getStore(): AppStore;
  /** The cloud API's address. */
  getUrlSever(): string;
  isBotMode(): boolean;
  /** Whether the in-app debug log is on. */
  getModeChangeLog(): boolean;

  /** Never rejects. */
  POST(path: string, body: unknown, token?: string, options?: PostOptions): Promise<ApiResult>;
  /** Rejects when the server can't be reached. */
  GET(
    path: string,
    query?: Record<string, unknown>,
    token?: string,
    options?: RequestOptions,
  ): Promise<ApiResult>;
  /** Rejects when the server can't be reached. */
  PUT(path: string, body: unknown, token?: string, options?: RequestOptions): Promise<ApiResult>;
  generateReqid(prefix?: string): string;
  /** Resolves the request that waits under this id, if there is one. */
  completeRequest(reqid: string | undefined, result: ApiResult): void;
  /** Whether requests to the path must go to the cloud although the home's hub could serve them. */
  isForCloudOnly(path: string): boolean;
  /** Returns the home's token if its hub serves the path, and the cloud token otherwise. */
  _getToken(path: string, viaCloud?: boolean): string | undefined;
  getFullUrl(path: string, viaCloud?: boolean): string;
  /** Whether a request to the path would travel over a first-generation hub's MQTT link. */
  checkHcv1Local(path: string): boolean;
  /**
   * Returns a URL on a G1 hub. `atHub`: use the current home's hub, not the hub whose access point the phone has
   * joined.
   */
  getFullUrlConfigLocal(tail: string, atHub?: boolean): string;

  /**
   * Renews the given token if it is the cloud token and has expired. Resolves to the new token, otherwise to the given
   * one. `isRefused`: whether the cloud has refused the given token.
   */
  processTokenExpired(token: string | undefined, isRefused?: boolean): Promise<string | undefined>;

  connectSocket(token: string): void;
  disconnectSoket(): void;
  joinRoom(): void;
  leaveRoom(homeid: Id): void;
  connectSocketLocal(hubIp: string | undefined, homeToken: string | undefined): void;
  disconnectSoketLocal(): void;
  /** Marks the hub as disconnected, so that all requests go to the cloud. */
  markHubDown(): void;
  /** Connects to the demo simulator instead of the cloud and the home's hub. */
  connectToDemoServer(): void;
  checkVersion(): Promise<boolean>;
  reloadHome(homeid?: Id): Promise<ApiResult>;
  /**
   * Called when the cloud or a hub has accepted a change to the home. If the report with this request id doesn't
   * arrive, the change is fetched.
   */
  expectReport(reqid: string): void;
  catchUp(wasInterrupted?: boolean): void;
  /** Fetches the latest changes if the cloud or a hub has announced some that never arrived. */
  fetchMissingChanges(): void;
  /** Stops retrying requests for the current home, and forgets the changes that were sent to it. */
  leaveHome(): void;

  /** `writeCache` is false for a message that comes from the phone's own storage. */
  onConfig(message: HomeEnvelope, passed?: boolean, writeCache?: boolean): void;
  onStatus(message: HomeEnvelope, passed?: boolean, isReport?: boolean): void;
  onSystem: PushHandler;
  onErrorSys: PushHandler;
  onBackup: PushHandler;
  onRestore: PushHandler;
  onForceOta: PushHandler;
  onOta: PushHandler;
  onReplace: PushHandler;
  onTessoStatus: PushHandler;

  login(body: { email?: string; phonenumber?: string; password: string }): Promise<ApiResult>;
  prefetchStates(homeid: Id): void;
  getStatusDevices(devids?: Id[], viaCloud?: boolean): Promise<ApiResult>;
  loginLocalHCG1(atHub?: boolean): Promise<ApiResult>;
  authenLocalHCG1(token: string): Promise<ApiResult>;
  /**
   * Fetches whole lists into the store, without an error banner on failure. `versions` are the lists' version numbers
   * from before the request.
   */
  readLists(types: string[], versions: Versions, viaCloud?: boolean): Promise<ApiResult>;
}
