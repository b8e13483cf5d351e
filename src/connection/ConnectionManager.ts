/*
 * Joins the connection modules into one object and keeps their common state. Each module is a
 * factory that receives the manager and returns methods. The constructor copies these onto the
 * instance, so they read and write the same fields. Construction alone connects nothing: `init`
 * has to supply the store first, and from then on every store change runs `listenerChange`.
 */
import type { BotServer } from '@/demo/BotServer';
import { configProject } from '@/platform/environment/brand';
import { launchSettings } from '@/store/launchSettings';
import type { AppStore } from '@/store/storeHandle';
import type { HcMessage, HomeRecord, Id } from '@/store/types';
import { demoMode } from './demoMode';
import { homeRestore } from './home/homeRestore';
import { LocalData } from './home/LocalData';
import { cloudSocket } from './links/cloudSocket';
import { hubLink } from './links/hubLink';
import { routing } from './links/routing';
import { storeListener } from './links/storeListener';
import type { HomeAccess, Manager, ManagerState } from './manager.types';
import { configMessages } from './messages/configMessages';
import { pushedMessages } from './messages/pushedMessages';
import { statusBatching } from './messages/statusBatching';
import { StatusOrder } from './messages/statusOrder';
import { operations } from './operations';
import { requests } from './requests/requests';
import { tokenRenewal } from './requests/tokenRenewal';

/**
 * Later spreads win, so a method name that occurs in two modules silently resolves to the lower
 * one. Names have to stay unique across the modules.
 */
const methods = (manager: Manager) => ({
  ...routing(manager),
  ...requests(manager),
  ...tokenRenewal(manager),
  ...storeListener(manager),
  ...cloudSocket(manager),
  ...hubLink(manager),
  ...homeRestore(manager),
  ...demoMode(manager),
  ...statusBatching(manager),
  ...configMessages(manager),
  ...pushedMessages(manager),
  ...operations(manager),
});

/** Declares the type of the methods that the constructor assigns. */
const WithMethods = class {} as new () => ReturnType<typeof methods>;

/**
 * The app's only connection to the cloud, to the hubs of the current home and to the demo simulator. Holds the state
 * that the modules in this folder share. `init` starts it.
 */
export class ConnectionManager extends WithMethods implements Manager {
  /**
   * Undefined until `init` runs, although the type doesn't say so. `isReady` tests for this.
   */
  _store!: AppStore;

  _baseUrlApi = '';
  _baseUrlSocket = '';
  _portSocket = '';
  _isCallAPISever = true;

  _socket: ManagerState['_socket'];
  _countConnectSocketServer = 0;
  _isConnectedSocketSever = false;
  _groupJoinCurrent: Id[] = [];

  _socketLocal: ManagerState['_socketLocal'];
  _isConnectedSocketLocal = false;
  _isHCv1 = false;
  _isHCG1 = false;

  _currentTokenServer: string | undefined;
  _currentTimeExpired: number | null = null;
  _currentTokenLocal: string | undefined;
  _currentUserid: Id | null = null;
  _waitForRefreshToken = false;
  _userChangePassword = false;

  _curentHomeId: Id | undefined;
  _homes: HomeAccess[] = [];
  _localData = new LocalData();
  _reloading = false;

  _listHomeCurrent: HomeRecord[] | undefined;
  _isHomeOffline: boolean | undefined;
  _language = 'vi';
  _typeConnection = 'auto';
  isLogin = false;
  _signOuts = 0;
  _canEdit = true;

  _countReq = 0;
  _callbackRequest: ManagerState['_callbackRequest'] = new Map();
  /**
   * Pending IR handshakes, each under two keys. For blaster 5, "5-learn" holds the handshake
   * object, and its `reqid` holds the string "5-learn", which leads from a request back to its
   * handshake. Both entries have to be removed together.
   */
  _handlerLearnIR: ManagerState['_handlerLearnIR'] = {};
  _zwaveGetCSAKey: ManagerState['_zwaveGetCSAKey'];
  _queueStatus: HcMessage[] = [];
  _statusOrder = new StatusOrder();

  _isBotSever = false;
  private botServer?: BotServer;

  constructor() {
    super();
    // The field initializers have run by now, because they follow `super()`, so the factories
    // receive a manager whose state has its initial values.
    Object.assign(this, methods(this));
  }

  /** Subscribes to the store. Nothing connects until the next action is dispatched. */
  init(store: AppStore): void {
    const server = configProject.sever[launchSettings.typeServer];
    // Set before subscribing, so that `listenerChange` finds the store from its first call.
    this._store = store;
    this._baseUrlApi = server.URL_SEVER_API;
    this._baseUrlSocket = server.URL_SEVER_SOCKET;
    this._portSocket = server.PORT_SEVER_SOCKET;
    store.subscribe(() => this.listenerChange());
  }

  get isReady(): boolean {
    return this._store !== undefined;
  }

  /** The demo simulator. Its code is loaded on first use because most users never need it. */
  get _currentBot(): BotServer {
    // The `require` has to stay inside the getter, since a normal import would load the simulator
    // at startup. The `typeof import` is only a type and loads nothing. The instance is kept, so
    // later reads get the same simulator with its state.
    this.botServer ??= new (require('@/demo/BotServer') as typeof import('@/demo/BotServer')).BotServer();
    return this.botServer;
  }

  getStore(): AppStore {
    return this._store;
  }

  /**
   * Looks up the server setting on each call, whereas `_baseUrlApi` keeps the address that `init`
   * copied.
   */
  getUrlSever(): string {
    return configProject.sever[launchSettings.typeServer].URL_SEVER_API;
  }

  /**
   * Needs the store, so it throws when called before `init`.
   */
  getModeChangeLog(): boolean {
    return this._store.getState().showLog.debugMode;
  }
}
