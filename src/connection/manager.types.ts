import type { BotServer } from '@/demo/BotServer';
import type { HubMqttLink } from '@/handles/global';
import type { Socket } from '@/platform/network/socketIo';
import type { AppStore } from '@/store/storeHandle';
import type { ApiResult, HcMessage, HomeEnvelope, HomeRecord, Id } from '@/store/types';
import type { LocalData } from './home/LocalData';
import type { Versions } from './home/versions';
import type { StatusOrder } from './messages/statusOrder';

export interface RequestOptions {
  /** Unless given, the running platform's key of the product server. */
  apiKey?: string;
  /** The path is a whole address. */
  isFullUrl?: boolean;
}

export interface PostOptions extends RequestOptions {
  timeoutMs?: number;
  /** Control requests only: complete on the request's own answer, not on the hub's status message. */
  resolveOnHttp?: boolean;
  /** Raise no error banner. */
  silent?: boolean;
  /** What the error banner says when the peer refuses without a reason. */
  failed?: string;
  /** Send to the cloud even when a local hub could serve the path. */
  viaCloud?: boolean;
}

/** A step of the IR blaster that waits for the blaster's own report. */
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

/** `passed`: the message came over the link that counts at the moment. True unless given. */
// biome-ignore lint/suspicious/noExplicitAny: each event brings a message of its own shape
type PushHandler = (message: any, passed?: boolean) => void;

/** What the manager remembers. */
export interface ManagerState {
  _store: AppStore;

  /** Where local-capable requests go: the cloud, or the home's hub while its link is up. */
  _baseUrlApi: string;
  _baseUrlSocket: string;
  _portSocket: string;
  /** False while local-capable requests go to the home's hub. */
  _isCallAPISever: boolean;

  _socket: Socket | undefined;
  _countConnectSocketServer: number;
  /** The cloud side counts as up. */
  _isConnectedSocketSever: boolean;
  _groupJoinCurrent: Id[];

  _socketLocal: Socket | HubMqttLink | undefined;
  _isConnectedSocketLocal: boolean;
  /** Generation of the current home's master hub; neither is set for a V2 hub. */
  _isHCv1: boolean;
  _isHCG1: boolean;

  _currentTokenServer: string | undefined;
  /** Seconds since 1970. */
  _currentTimeExpired: number | null;
  /** The current home's own token, for its hub. */
  _currentTokenLocal: string | undefined;
  _currentUserid: Id | null;
  _waitForRefreshToken: boolean;
  /** The user changed the password in this app a moment ago. */
  _userChangePassword: boolean;

  _curentHomeId: Id | undefined;
  _homes: HomeAccess[];
  _localData: LocalData;
  /** The signed-in member's rights have changed: the app is about to restart. */
  _reloading: boolean;

  /** What the store held when the listener last looked. */
  _listHomeCurrent: HomeRecord[] | undefined;
  _isHomeOffline: boolean | undefined;
  _language: string;
  _typeConnection: string;
  isLogin: boolean;
  /** How often a user has signed out in this run. */
  _signOuts: number;
  /** The user may change the current home's configuration. */
  _canEdit: boolean;

  _countReq: number;
  /** Requests that wait for a hub's answer, by request id. */
  _callbackRequest: Map<string, (result: ApiResult) => void>;
  /** Under "<devid>-learn" or "<devid>-delete" the step, under its reqid that key. */
  _handlerLearnIR: Record<string, IrHandshake | string | undefined>;
  _zwaveGetCSAKey: { type: 'learn_mode'; brigde_key: 'zwave'; resolve(result: ApiResult): void } | undefined;
  _queueStatus: HcMessage[];
  _statusOrder: StatusOrder;

  _isBotSever: boolean;
}

/** The manager as its parts and operations see it. */
export interface Manager extends ManagerState {
  /** The demo simulator, loaded when first needed. */
  readonly _currentBot: BotServer;
  getStore(): AppStore;
  /** The cloud API's address. */
  getUrlSever(): string;
  isBotMode(): boolean;
  /** Whether the in-app debug log wants lines. */
  getModeChangeLog(): boolean;

  /** Never rejects. */
  POST(path: string, body: unknown, token?: string, options?: PostOptions): Promise<ApiResult>;
  /** Rejects when the peer can't be reached. */
  GET(
    path: string,
    query?: Record<string, unknown>,
    token?: string,
    options?: RequestOptions,
  ): Promise<ApiResult>;
  /** Rejects when the peer can't be reached. */
  PUT(path: string, body: unknown, token?: string, options?: RequestOptions): Promise<ApiResult>;
  generateReqid(prefix?: string): string;
  /** A hub has answered: completes the request that waits under this id, if one does. */
  completeRequest(reqid: string | undefined, result: ApiResult): void;
  /** Whether the home's hub mustn't be asked, though it would answer. */
  isForCloudOnly(path: string): boolean;
  /** The token to send to a path: the home's own while its hub serves the path, else the cloud's. */
  _getToken(path: string, viaCloud?: boolean): string | undefined;
  getFullUrl(path: string, viaCloud?: boolean): string;
  /** Whether a request to the path would travel over a first-generation hub's MQTT link. */
  checkHcv1Local(path: string): boolean;
  /** The address of a G1 hub's login service: at the home's master hub or at a hub's own access point. */
  getFullUrlConfigLocal(tail: string, atHub?: boolean): string;

  /** Yields the token, or a new one in place of the session's when that has ended. `isRefused`: the cloud says so. */
  processTokenExpired(token: string | undefined, isRefused?: boolean): Promise<string | undefined>;

  connectSocket(token: string): void;
  disconnectSoket(): void;
  joinRoom(): void;
  leaveRoom(homeid: Id): void;
  connectSocketLocal(hubIp: string | undefined, homeToken: string | undefined): void;
  disconnectSoketLocal(): void;
  /** From now on the cloud serves what the hub served. */
  markHubDown(): void;
  /** Takes the demo simulator for the cloud and the home's hub. */
  followDemoServer(): void;
  checkVersion(): Promise<boolean>;
  readHomeAnew(): Promise<ApiResult>;
  /** The cloud or the hub has taken a change of the home, whose report carries this id. */
  expectReport(reqid: string): void;
  catchUp(hasBroken?: boolean): void;
  /** Fetches what has changed when a peer has told of changes that never arrived. */
  fillGaps(): void;
  /** No home is open any more. */
  leaveHome(): void;

  /** With `writeCache` false the message comes from the phone's own storage. */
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
  askStatesAhead(homeid: Id): void;
  getStatusDevices(devids?: Id[], viaCloud?: boolean): Promise<ApiResult>;
  loginLocalHCG1(atHub?: boolean): Promise<ApiResult>;
  authenLocalHCG1(token: string): Promise<ApiResult>;
  /** Brings whole lists into the store, which are at least as new as these versions. Raises no banner. */
  readLists(types: string[], versions: Versions, viaCloud?: boolean): Promise<ApiResult>;
}
