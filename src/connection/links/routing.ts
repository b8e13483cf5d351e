import { API_STATUS_CALLTO_SEVER, API_TYPES } from '@/store/protocol/endpoints';
import { getAccessExpiry } from '@/store/roles';
import { isAdminSelector } from '@/store/selectors/memberSelectors';
import { getCurrentHomeAccess, getSignedInMember } from '../home/currentHome';
import type { Manager } from '../manager.types';

/** The requests that can be sent to first-generation hubs as MQTT messages. All others go to the cloud. */
const MESSAGE_PATHS: string[] = [
  API_TYPES.PUSH_CONFIG,
  API_TYPES.PUSH_CONFTROL,
  API_TYPES.GET_CONFIG_BY_HOME,
  API_TYPES.GET_STATUS_DEVICES,
];

const COMMAND_PATHS: string[] = [API_TYPES.PUSH_CONFIG, API_TYPES.PUSH_CONFTROL];

/** Whether the user's access has ended, judging by the phone's clock and the stored member record. */
function seemsExpired(manager: Manager): boolean {
  const expiry = getAccessExpiry(getSignedInMember(manager) ?? {});
  if (!expiry || isAdminSelector(manager.getStore().getState())) return false;
  return expiry * 1000 <= Date.now();
}

/**
 * Chooses the server and the token for each request. While the home's hub is connected, it receives the requests that
 * it can serve, unless `viaCloud` is set.
 */
export const routing = (manager: Manager) => {
  const isFirstGeneration = () => manager._isHCv1 || manager._isHCG1;
  const isLocalCapable = (path: string): boolean =>
    API_STATUS_CALLTO_SEVER[path] === false && (!isFirstGeneration() || MESSAGE_PATHS.includes(path));

  return {
    /** A hub also obeys guests whose access has ended, so the cloud has to decide about their commands. */
    isForCloudOnly: (path: string): boolean => COMMAND_PATHS.includes(path) && seemsExpired(manager),

    _getToken(path: string, viaCloud = false): string | undefined {
      if (!viaCloud && isLocalCapable(path) && !manager._isCallAPISever) return manager._currentTokenLocal;
      return manager._currentTokenServer || manager.getStore().getState().config.token;
    },

    getFullUrl: (path: string, viaCloud = false): string =>
      (viaCloud || !isLocalCapable(path) ? manager.getUrlSever() : manager._baseUrlApi) + path,

    checkHcv1Local: (path: string): boolean =>
      isLocalCapable(path) &&
      !manager._isCallAPISever &&
      manager._socketLocal !== undefined &&
      isFirstGeneration(),

    getFullUrlConfigLocal(tail: string, atHub = false): string {
      const home = getCurrentHomeAccess(manager);
      return (atHub && home?.ip ? `https://${home.ip}` : API_TYPES.BASE_CONFIG_URL) + tail;
    },
  };
};
