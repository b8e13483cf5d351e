import { receivedNotificationAct } from '@/store/actions/statusActions';
import { prepareToSend, type ToEditedForm } from '@/store/edits/prepareToSend';
import {
  discardSentChanges,
  type EditedType,
  markChangeAccepted,
  trackSentChange,
} from '@/store/edits/sentChanges';
import { API_TYPES } from '@/store/protocol/endpoints';
import { createMessage } from '@/store/protocol/hcMessage';
import type {
  ApiResult,
  CameraRecord,
  DeviceRecord,
  FloorRecord,
  GroupRecord,
  HomeEnvelope,
  HomeUser,
  Id,
  RemoteRecord,
  RoomRecord,
  RuleRecord,
} from '@/store/types';
import { commonStrings, groupStrings } from '@/strings';
import type { Versions } from '../home/versions';
import type { Manager, PostOptions } from '../manager.types';
import { SILENT, tokenRequests } from './tokenRequests';

interface SaveOptions<Changed> {
  toEditedForm?: ToEditedForm;
  send?: (ready: Changed[]) => Promise<ApiResult>;
}

/**
 * Reads and changes the home's configuration. A change reaches the store only when a hub or the cloud reports it. A
 * record without an id is new; one with an id may contain only the changed fields. Editors also pass the original
 * record as `opened`, so that later changes by other users are kept.
 */
export const homeConfig = (manager: Manager) => {
  const { post } = tokenRequests(manager);

  /** Sends a change and keeps track of it until a hub or the cloud has reported it. */
  async function push(
    cmd: 'post' | 'delete',
    type: EditedType,
    data: unknown[],
    send = (body: HomeEnvelope) => post(API_TYPES.PUSH_CONFIG, body),
  ): Promise<ApiResult> {
    const reqid = manager.generateReqid();
    trackSentChange(reqid, cmd, type, data);
    const payload = createMessage(cmd, { type, data }, reqid);
    const result = await send({ homeid: manager._curentHomeId, payload });
    if (result.success) {
      markChangeAccepted(reqid);
      manager.expectReport(reqid);
    } else discardSentChanges([reqid]);
    return result;
  }

  /**
   * Sends changed records. Leaves out records that have been deleted, and references to deleted rooms, floors and
   * groups. Shows an error if nothing is left to send.
   */
  async function save<Changed extends object>(
    type: EditedType,
    records: Changed[],
    opened?: object | readonly object[],
    { toEditedForm, send = (ready) => push('post', type, ready) }: SaveOptions<Changed> = {},
  ): Promise<ApiResult> {
    const { dispatch, getState } = manager.getStore();
    const { ready, deletedType } = prepareToSend(getState(), type, records, opened, toEditedForm);
    if (deletedType) {
      dispatch(
        receivedNotificationAct([{ content: commonStrings.recordDeleted[deletedType], type: 'error' }]),
      );
      return { success: false, isErrorShown: true, isGone: true };
    }
    return send(ready);
  }

  /** Saves a new order of records. The error banner shows `failureText` if the response gives no other reason. */
  const saveOrder = <Ordered extends object>(type: EditedType, records: Ordered[], failureText: string) =>
    save(type, records, [], {
      send: (ready) =>
        push('post', type, ready, (body) => post(API_TYPES.PUSH_CONFIG, body, { failureText })),
    });

  const requestLists = (types: string[], ids: Id[], options?: PostOptions): Promise<ApiResult> =>
    post(
      API_TYPES.GET_CONFIG_BY_HOME,
      {
        homeid: manager._curentHomeId,
        payload: createMessage(
          'get',
          types.map((type) => ({ type, data: ids })),
        ),
      },
      options,
    );

  /** HC v1 hubs accept only one camera for each message. */
  async function pushCameras(cameras: Partial<CameraRecord>[]): Promise<ApiResult> {
    if (!manager._isHCv1 || cameras.length < 2) return push('post', 'cameras', cameras);
    const results = await Promise.all(cameras.map((camera) => push('post', 'cameras', [camera])));
    return results.find(({ success }) => !success) ?? results[0];
  }

  /**
   * Sends members to the cloud, which manages them. With a complete URL, `POST` never sends the request to the hub and
   * doesn't wait for a hub's message.
   */
  function pushUsers(users: Partial<HomeUser>[]): Promise<ApiResult> {
    const path = API_TYPES.PUSH_CONFIG;
    return push('post', 'users', users, (body) =>
      manager.POST(manager.getUrlSever() + path, body, manager._getToken(path, true), { isFullUrl: true }),
    );
  }

  /**
   * Puts fetched lists into the store, with the version numbers in `versions`. These must be from before the request,
   * because the lists may lack later changes.
   */
  function storeLists(
    homeid: Id | undefined,
    cmd: string,
    { success, data }: ApiResult,
    versions: Versions,
  ): void {
    if (!success || !Array.isArray(data)) return;
    const objects = data.map((object) => object && { versions: versions[object.type], ...object });
    manager.onConfig({ homeid, payload: createMessage(cmd, objects) });
  }

  /**
   * Fetches the home's lists of these types into the store; with `ids`, only those records. Asks the cloud in homes of
   * an HC v1 hub, because that hub can't be asked for lists.
   */
  async function fetchLists(types: string[], ids: Id[] = []): Promise<ApiResult> {
    const { _currentUserid: userid, _curentHomeId: homeid } = manager;
    const versions = manager._localData.getCachedVersions(userid, homeid);
    const result = await requestLists(types, ids, { viaCloud: manager._isHCv1 });
    storeLists(homeid, ids.length ? 'response' : 'sync', result, versions);
    manager.fetchMissingChanges();
    return result;
  }

  return {
    addOrEditFloor: (floors: Partial<FloorRecord>[], opened?: Partial<FloorRecord>) =>
      save('floors', floors, opened),
    orderFloors: (floors: Pick<FloorRecord, 'floorid' | 'order'>[]) =>
      saveOrder('floors', floors, groupStrings.updateFloorFalse),
    deleteFloors: (ids: Id[] = []) => push('delete', 'floors', ids),
    addOrEditRoom: (rooms: Partial<RoomRecord>[], opened?: Partial<RoomRecord>) =>
      save('rooms', rooms, opened),
    orderRooms: (rooms: Pick<RoomRecord, 'roomid' | 'order'>[]) =>
      saveOrder('rooms', rooms, groupStrings.updateOrderRoomFalse),
    deleteRooms: (ids: Id[] = []) => push('delete', 'rooms', ids),
    updateInfoDevices: (devices: Partial<DeviceRecord>[] = []) => save('devices', devices),
    deleteDevices: (devices: Pick<DeviceRecord, 'devid'>[] = []) =>
      push(
        'delete',
        'devices',
        devices.map(({ devid }) => devid),
      ),
    addOrEditGroup: (groups: Partial<GroupRecord>[] = [], opened?: GroupRecord) =>
      save('groups', groups, opened),
    deleteGroups: (ids: Id[] = []) => push('delete', 'groups', ids),
    addOrEditRule: (
      rules: Partial<RuleRecord>[] = [],
      opened?: Partial<RuleRecord> | readonly RuleRecord[],
      toEditedForm?: ToEditedForm,
    ) => save('rules', rules, opened, { toEditedForm }),
    deleteRules: (ids: Id[] = []) => push('delete', 'rules', ids),
    addOrEditRemote: (remotes: Partial<RemoteRecord>[] = [], opened?: RemoteRecord) =>
      save('remotes', remotes, opened),
    deleteRemotes: (ids: Id[] = []) => push('delete', 'remotes', ids),
    addOrEditCamera: (cameras: Partial<CameraRecord>[] = [], opened?: CameraRecord) =>
      save('cameras', cameras, opened, { send: pushCameras }),
    deleteCamera: (ids: Id[] = []) => push('delete', 'cameras', ids),

    /** Adds a member to the home. */
    addUser: (user: Partial<HomeUser>) => pushUsers([user]),
    shareUser: (users: Partial<HomeUser>[] = [], opened?: HomeUser) =>
      save('users', users, opened, { send: pushUsers }),

    getFloors: (ids?: Id[]) => fetchLists(['floors'], ids),
    getRooms: (ids?: Id[]) => fetchLists(['rooms'], ids),
    getGroups: (ids?: Id[]) => fetchLists(['groups'], ids),
    getHcs: () => fetchLists(['hcs']),
    getAllConfigHome: (types: string[] = []) => fetchLists(types),
    async readLists(types: string[], versions: Versions, viaCloud?: boolean): Promise<ApiResult> {
      const homeid = manager._curentHomeId;
      const result = await requestLists(types, [], { ...SILENT, viaCloud });
      storeLists(homeid, 'sync', result, versions);
      return result;
    },

    /** `type` is "reboot" or "change_network". */
    configSystemHC(mac: string, type: string, homeid = manager._curentHomeId): Promise<ApiResult> {
      const payload = createMessage('set', { type, data: [mac] });
      return post(API_TYPES.CONFIG_SYSTEM_HC, { homeid, payload });
    },
  };
};
