import { API_TYPES } from '@/store/endpoints';
import { CMD_KEY_FROM_HC, FIRMWARE_HC_G1 } from '@/store/hcMessageKeys';
import { createMessage } from '@/store/services/hcMessage';
import { findMasterHub } from '@/store/slices/masterHub';
import type { HomeRecord, Id } from '@/store/types';
import type { Manager } from '../manager.types';
import { homeAccess } from './currentHome';

/** Members first: what a member may see of the devices and remotes depends on them. */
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

  function moveToRoom(homeid: Id): void {
    const left = manager._curentHomeId;
    manager._groupJoinCurrent = manager._groupJoinCurrent.filter((room) => room !== left);
    if (left !== undefined) manager.leaveRoom(left);
    manager._curentHomeId = homeid;
    manager._groupJoinCurrent.push(homeid);
    manager.joinRoom();
  }

  /** Shows what the phone remembers of the home at once, then asks for what has changed since. */
  async function bringUpToDate(homeid: Id): Promise<void> {
    const entries = await manager._localData.restoreHomes(manager._currentUserid, homeid);
    if (manager._curentHomeId !== homeid) return;
    for (const type of REPLAYED_TYPES) {
      const data = entries[type]?.data;
      const payload = createMessage(CMD_KEY_FROM_HC.sync, { type, data });
      if (data) manager.onConfig({ homeid, payload }, true, false);
    }
    await manager.checkVersion();
  }

  return {
    /**
     * Moves the links, the rooms and the cached configuration to a home of the list. A home without a master
     * hub has neither a hub to link to nor a configuration to restore.
     */
    restoreHome(homeid: Id, homes: HomeRecord[]): void {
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
      moveToRoom(homeid);
      if (!access?.hasMasterHub) return;

      manager.connectSocketLocal(access.ip, access.token);
      void bringUpToDate(homeid);
    },

    /** Makes up for what was pushed while no link, or the wrong one, was listened to. */
    catchUp(): void {
      void manager.getStatusDevices();
      void manager.checkVersion();
    },

    async checkVersion(): Promise<void> {
      const homeid = manager._curentHomeId;
      const path = API_TYPES.GET_CONFIG_BY_HOME;
      const question = createMessage(CMD_KEY_FROM_HC.get, { type: 'versions', data: [...REPLAYED_TYPES] });
      const { success, data } = await manager.POST(
        path,
        { homeid, payload: question },
        manager._getToken(path),
        { silent: true },
      );
      const isAnswer = success && Array.isArray(data) && data.length === 1 && data[0]?.type === 'versions';
      if (!isAnswer) return;
      // The phone's own versions may still be on their way from its storage.
      await manager._localData.restoreHomes(manager._currentUserid, homeid);
      if (manager._curentHomeId !== homeid) return;

      const stale = manager._localData.checkVersionDB(manager._currentUserid, homeid, data[0].data);
      const fetched = await manager.getAllConfigHome([...stale, 'hcs']);
      // Versions that are recorded without their configuration would hide it until its next change.
      if (fetched.success) manager.onConfig({ homeid, payload: createMessage(CMD_KEY_FROM_HC.sync, data) });
    },
  };
};
