import { refreshStatusDevicesAct } from '@/store/actions/statusActions';
import { API_TYPES } from '@/store/protocol/endpoints';
import { createMessage } from '@/store/protocol/hcMessage';
import type { ApiResult, Execution, HcObject, Id } from '@/store/types';
import { isAboutNewerHub } from '../home/newerHubs';
import type { Manager, PostOptions } from '../manager.types';
import { SILENT, tokenRequests } from './tokenRequests';

/** Minimum duration of a command, so that the device can report its new state before a screen stops waiting. */
const CONTROL_MIN_MS = 2000;

/** Time after which even a curtain has stopped moving. */
const MOVE_MS = 15_000;

/** How long prefetched states are valid. If the home opens later, its states are requested again. */
const PREFETCH_VALID_MS = 3000;

/** Controls devices and reads their states. New states arrive as the hub's status messages. */
export const deviceControl = (manager: Manager) => {
  const { post } = tokenRequests(manager);

  const control = (object: HcObject, options?: PostOptions): Promise<ApiResult> =>
    post(
      API_TYPES.PUSH_CONFTROL,
      { homeid: manager._curentHomeId, payload: createMessage('set', object) },
      options,
    );

  /**
   * If the master hub is an HC v1, only the cloud can reach the devices of newer hubs, so they get a separate command.
   * A single command for all devices would go through the cloud and, without internet, reach none of them.
   */
  function splitByRoute(devids: Id[]): Id[][] {
    const isOnNewerHub = (devid: Id) => isAboutNewerHub(manager, devid);
    const parts = [devids.filter((devid) => !isOnNewerHub(devid)), devids.filter(isOnNewerHub)];
    const isSplit = manager.checkHcv1Local(API_TYPES.PUSH_CONFTROL) && parts.every(({ length }) => length);
    return isSplit ? parts : [devids];
  }

  function requestStates(homeid: Id | undefined, devids: Id[], viaCloud: boolean) {
    const path = API_TYPES.GET_STATUS_DEVICES;
    const type = !viaCloud && manager.checkHcv1Local(path) ? 'devices_status' : 'devices';
    return {
      homeid,
      time: Date.now(),
      stateRequest: manager._statusOrder.registerRequest(viaCloud && manager._isConnectedSocketLocal),
      response: post(
        path,
        { homeid, payload: createMessage('get', { type, data: devids }) },
        { ...SILENT, viaCloud },
      ),
    };
  }

  let prefetched: ReturnType<typeof requestStates> | undefined;

  function takePrefetched(homeid: Id | undefined) {
    const taken = prefetched;
    prefetched = undefined;
    const isUsable =
      taken && String(taken.homeid) === String(homeid) && Date.now() - taken.time < PREFETCH_VALID_MS;
    return isUsable ? taken : undefined;
  }

  return {
    /** Prefetches the states of a home that is about to open. `getStatusDevices` then uses the response. */
    prefetchStates(homeid: Id): void {
      prefetched = requestStates(homeid, [], false);
    },

    /**
     * Resolves after at least two seconds, with the HTTP response or, if `resolveOnHttp` is false, with the hub's
     * status message. `reqid` identifies the command in the hub's error notices.
     */
    async controlDevices(
      devids: Id | Id[],
      execution: Execution,
      reqid?: string,
      resolveOnHttp = true,
    ): Promise<ApiResult> {
      const data = [devids].flat();
      const homeid = manager._curentHomeId;
      let isDone = false;
      try {
        const commands = splitByRoute(data).map((part) =>
          control({ type: 'devices', data: part, execution, reqid }, { resolveOnHttp }),
        );
        const [results] = await Promise.all([
          Promise.all(commands),
          new Promise((resolve) => setTimeout(resolve, CONTROL_MIN_MS)),
        ]);
        const result = results.find(({ success }) => !success) ?? results[0];
        isDone = result.success;
        // Some networks block the sockets over which devices report their new states.
        const canReceiveReports = manager._isConnectedSocketLocal || manager._socket?.connected;
        if (isDone && !canReceiveReports) {
          void manager.getStatusDevices(data);
          setTimeout(() => {
            if (manager._curentHomeId === homeid) void manager.getStatusDevices(data);
          }, MOVE_MS);
        }
        return result;
      } finally {
        // Makes the devices' cards stop waiting.
        if (!isDone) for (const devid of data) manager.getStore().dispatch(refreshStatusDevicesAct(devid));
      }
    },

    /** Resolves with the hub's status message, like `activeRules`. */
    wakeupDevices: (devids: Id[] = []) => control({ type: 'devices_wakeup', data: devids }),

    /** Runs scenes or rules. */
    activeRules: (ids: Id[] = []) => control({ type: 'rules', data: ids }),

    /**
     * Whether device states can be requested. An HC v1 hub only reports changes, so its home needs the cloud for this.
     */
    canRequestStates: (): boolean => !manager._isHCv1 || manager._isConnectedSocketSever,

    /**
     * Fetches device states into the store, for all devices if no ids are given. Skips states that are older than the
     * device's own report or the response to a later request. Asks the cloud in homes of an HC v1 hub, because that hub
     * can't be asked.
     */
    async getStatusDevices(devids: Id[] = [], viaCloud = manager._isHCv1): Promise<ApiResult> {
      const homeid = manager._curentHomeId;
      const request =
        (devids.length === 0 && takePrefetched(homeid)) || requestStates(homeid, devids, viaCloud);
      const result = await request.response;
      if (result.success && Array.isArray(result.data)) {
        const data = result.data.flatMap(
          (record) => (record && manager._statusOrder.filterResponse(request.stateRequest, record)) ?? [],
        );
        const payload = createMessage('status', { type: 'devices', data });
        manager.onStatus({ homeid, payload }, true, false);
      }
      return result;
    },
  };
};
