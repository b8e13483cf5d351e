import { NO_RESPONSE_STATUS } from '@/handles/feedback';
import { changeStatusConnection } from '@/store/actions/statusActions';
import { API_STATUS, API_TYPES } from '@/store/protocol/endpoints';
import { createMessage } from '@/store/protocol/hcMessage';
import { CMD_KEY_FROM_HC, FIRMWARE_HC_G1 } from '@/store/protocol/hcMessageKeys';
import { findMasterHub } from '@/store/slices/masterHub';
import type { ApiResult, HomeRecord, Id } from '@/store/types';
import type { Manager } from '../manager.types';
import { SILENT } from '../operations/tokenRequests';
import { cloudUnreachableText } from '../requests/requests';
import { createLostReportRecovery } from './createLostReportRecovery';
import { createRetryingRequest } from './createRetryingRequest';
import { homeAccess } from './currentHome';
import { unwrapVersions } from './versions';

/** Members come first because they decide which devices and remotes the user may see. */
const REPLAYED_TYPES = [
  'users',
  'hcs',
  'floors',
  'rooms',
  'rules',
  'cameras',
  'versions',
  'devices',
  'remotes',
  'groups',
] as const;

const FIRST_HCV1_APPLICATION = 26;

/** Makes a home the current one and brings its configuration up to date. */
export const homeRestore = (manager: Manager) => {
  function readHubGeneration({ hcs }: HomeRecord): void {
    if (!hcs) return;
    const master = findMasterHub(hcs);
    const hubVersion = master?.hc_version ?? 2;
    const application = Number.parseInt(
      String(master?.system_info?.software?.application_version_number ?? 0),
      10,
    );
    manager._isHCv1 = application >= FIRST_HCV1_APPLICATION && hubVersion === 1;
    manager._isHCG1 = FIRMWARE_HC_G1.includes(String(Number.parseInt(String(hubVersion), 10)));
  }

  function leaveLastRoom(): void {
    const left = manager._curentHomeId;
    manager._groupJoinCurrent = manager._groupJoinCurrent.filter((room) => room !== left);
    if (left !== undefined) manager.leaveRoom(left);
  }

  function moveToRoom(homeid: Id): void {
    leaveLastRoom();
    manager._curentHomeId = homeid;
    manager._groupJoinCurrent.push(homeid);
    manager.joinRoom();
  }

  const isOpen = (homeid: Id | undefined) => homeid !== undefined && manager._curentHomeId === homeid;
  const note = (fields: { isConfigRead: true } | { areStatusesRead: true }) =>
    manager.getStore().dispatch(changeStatusConnection([fields]));

  /**
   * Whether the hub sends its lists and states by itself on connecting, as first-generation hubs do. The app then
   * requests them only from the cloud.
   */
  const isToldByHub = () => manager._isHCv1 || manager._isHCG1;

  const statuses = createRetryingRequest(async () => {
    const homeid = manager._curentHomeId;
    const answer = await manager.getStatusDevices([], isToldByHub());
    if (answer.success && isOpen(homeid)) note({ areStatusesRead: true });
    return !isWorthAskingAgain(answer);
  });

  /** Fetches the lists that have changed since they were last read. */
  const changes = createRetryingRequest(async () => {
    const { _currentUserid: userid, _curentHomeId: homeid, _localData: cache } = manager;
    const path = API_TYPES.GET_CONFIG_BY_HOME;
    const question = createMessage(CMD_KEY_FROM_HC.get, { type: 'versions', data: [...REPLAYED_TYPES] });
    const viaCloud = isToldByHub();
    const token = manager._getToken(path, viaCloud);
    const answer = await manager.POST(path, { homeid, payload: question }, token, { ...SILENT, viaCloud });
    const { success, data } = answer;
    if (!success) return !isWorthAskingAgain(answer);
    const isAnswer = Array.isArray(data) && data.length === 1 && data[0]?.type === 'versions';
    if (!isAnswer || !isOpen(homeid)) return true;
    // The cached versions may still be loading from storage.
    await cache.restoreHomes(userid, homeid);
    if (!isOpen(homeid)) return true;

    const versions = unwrapVersions(data[0].data);
    const stale = cache.checkVersionDB(userid, homeid, data[0].data);
    // `versions` isn't fetched again: newer versions would hide changes in the lists that aren't fetched now.
    const types = new Set([...stale.filter((type) => type !== 'versions'), 'hcs']);
    const lists = await manager.readLists([...types], versions, viaCloud);
    if (!isOpen(homeid)) return true;
    if (!lists.success) return !isWorthAskingAgain(lists);
    if (cache.hasNewsSince(userid, homeid, versions)) void changes.start();
    cache.keepVersions(userid, homeid, data[0].data);
    note({ isConfigRead: true });
    return true;
  });

  const reports = createLostReportRecovery(() => changes.start());

  /** Puts the home's cached configuration into the store, then fetches what has changed since. */
  async function showRemembered(homeid: Id): Promise<void> {
    const entries = await manager._localData.restoreHomes(manager._currentUserid, homeid);
    if (manager._curentHomeId !== homeid) return;
    for (const type of REPLAYED_TYPES) {
      const data = entries[type]?.data;
      const payload = createMessage(CMD_KEY_FROM_HC.sync, { type, data });
      if (data) manager.onConfig({ homeid, payload }, true, false);
    }
    void changes.start();
  }

  return {
    /**
     * Opens a home of the list: connects to its hub, joins its room and restores its cached configuration. A home
     * without a master hub has no hub to connect to and no configuration. Resolves when the cached configuration is in
     * the store.
     */
    restoreHome(homeid: Id, homes: HomeRecord[]): Promise<void> {
      if (manager._countConnectSocketServer === 0 && manager._currentTokenServer) {
        manager.disconnectSoket();
        manager.connectSocket(manager._currentTokenServer);
      }
      if (manager._homes.length === 0) manager._homes = homes.map(homeAccess);
      const home = homes.find(({ id }) => String(id) === String(homeid));
      if (home) readHubGeneration(home);

      manager.disconnectSoketLocal();
      manager.markHubDown();
      const access = home && homeAccess(home);
      manager._currentTokenLocal = access?.token;
      manager._queueStatus = [];
      if (homeid !== manager._curentHomeId) manager.leaveHome();
      moveToRoom(homeid);
      if (!access?.hasMasterHub) {
        note({ isConfigRead: true });
        note({ areStatusesRead: true });
        return Promise.resolve();
      }

      manager.connectSocketLocal(access.ip, access.token);
      void statuses.start();
      return showRemembered(homeid).catch(console.warn);
    },

    /**
     * Loads the last home's cache and states at the start, while the views are still loading, so that the home shows
     * them as soon as it opens.
     */
    prepareLastHome(): void {
      const { autoLogin, token, homes, current_home_id } = manager.getStore().getState().config;
      // If the app was closed in demo mode, the stored token isn't one of the cloud's.
      if (!autoLogin || !token || token !== manager._currentTokenServer) return;
      const id = homes.find((home) => String(home.id) === String(current_home_id))?.id;
      if (id === undefined) return;
      void manager._localData.restoreHomes(manager._currentUserid, id);
      manager.askStatesAhead(id);
    },

    expectReport: reports.expect,

    leaveHome(): void {
      reports.forget();
      statuses.stop();
      changes.stop();
    },

    /** Disconnects from the current home after it was deleted. */
    closeHome(): void {
      manager.leaveHome();
      manager.disconnectSoketLocal();
      manager.markHubDown();
      manager._currentTokenLocal = undefined;
      leaveLastRoom();
      manager._curentHomeId = undefined;
    },

    /**
     * Fetches the states and changes that were pushed while no connection, or the wrong one, was listened to.
     * `hasBroken` sends new requests at once, because those sent before a connection broke may never be answered.
     */
    catchUp(hasBroken = false): void {
      for (const question of [statuses, changes]) void (hasBroken ? question.startAnew() : question.start());
    },

    checkVersion: () => changes.start(),

    /** Fetches every list, even if the cached one looks up to date. The cached lists stay until the new ones arrive. */
    async readHomeAnew(): Promise<ApiResult> {
      await manager._localData.markOutdated(manager._currentUserid, manager._curentHomeId);
      if (await changes.start()) return { success: true, statusCode: 200 };
      const message = isToldByHub() ? cloudUnreachableText(manager) : undefined;
      return { success: false, statusCode: NO_RESPONSE_STATUS, message };
    },

    fillGaps(): void {
      if (manager._localData.isOutdated(manager._currentUserid, manager._curentHomeId)) void changes.start();
    },
  };
};

/** Retrying is useless once the session or the access to the home has ended. */
const FINAL_REFUSALS: number[] = [API_STATUS.VALID_TOKEN, API_STATUS.USER_EXPIRE_SHARE];
const isWorthAskingAgain = ({ success, statusCode }: ApiResult): boolean =>
  !success && !FINAL_REFUSALS.includes(Number(statusCode));
