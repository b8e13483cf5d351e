import isEqual from 'fast-deep-equal';
import { NO_RESPONSE_STATUS } from '@/handles/feedback';
import { markChangeReported } from '@/store/edits/sentChanges';
import { createMessage } from '@/store/protocol/hcMessage';
import { CMD_KEY_FROM_HC, ID_FIELDS, TYPE_PAYLOAD } from '@/store/protocol/hcMessageKeys';
import { findMember } from '@/store/selectors/memberSelectors';
import type { Flag, HcMessage, HcObject, HomeEnvelope, HomeUser, Id } from '@/store/types';
import { getSignedInMember, hasCurrentHomeId, isForCurrentHome } from '../home/currentHome';
import type { Manager } from '../manager.types';
import { logMessage } from '../requests/debugLog';

/** Plain members see only the devices and remotes whose ids are in their own member record, but all cameras. */
const RESTRICTED_TYPES = [TYPE_PAYLOAD.devices, TYPE_PAYLOAD.remotes] as const;

/** The only place that puts a home's configuration into the store, whether it was pushed, fetched or cached. */
export const configMessages = (manager: Manager) => {
  function answerRequest({ cmd, reqid }: HcMessage, objects: HcObject[]): void {
    const [object] = objects;
    const result =
      objects.length === 1
        ? { success: true, statusCode: 200, data: object.data, info: { type: object.type, cmd } }
        : { success: false, statusCode: NO_RESPONSE_STATUS };
    manager.completeRequest(reqid, result);
  }

  function hasRightsChange({ type, data }: HcObject): boolean {
    if (type !== TYPE_PAYLOAD.users || !Array.isArray(data)) return false;
    const storedMember = getSignedInMember(manager);
    const reportedMember = findMember(data, manager._currentUserid);
    if (!storedMember || !reportedMember) return false;
    const hasRights =
      'user_type' in reportedMember || 'admin' in reportedMember || 'devices' in reportedMember;
    if (hasRights && !isEqual(getRights(storedMember), getRights(reportedMember))) return true;
    // A message that leaves out `enable` doesn't change it.
    const { enable = storedMember.enable } = reportedMember;
    return isRemoved(enable) !== isRemoved(storedMember.enable);
  }

  function getVisibleData({ type, data }: HcObject): HcObject['data'] {
    const list = RESTRICTED_TYPES.find((name) => name === type);
    const member = list && !manager._canEdit ? getSignedInMember(manager) : undefined;
    if (!list || !member || !Array.isArray(data)) return data;
    const allowed = new Set<Id>(member[list]);
    // A deletion lists ids instead of records.
    return data.filter((item) => allowed.has(item?.[ID_FIELDS[list]] ?? item));
  }

  /**
   * Removes forbidden devices and remotes from the store. Their lists aren't filtered if they arrive before the user's
   * member record, which contains the rights.
   */
  function hideForbidden(currentUserid?: Id): void {
    const { dispatch, getState } = manager.getStore();
    for (const type of RESTRICTED_TYPES) {
      const storedList = getState().homeConfig[type];
      const payload = getVisibleData({ type, data: storedList });
      if (payload.length < storedList.length)
        dispatch({ type: `config-${type}`, cmd: CMD_KEY_FROM_HC.sync, payload, currentUserid });
    }
  }

  /** Shows the remotes that the user may use now. The store lacks those that were forbidden until now. */
  async function updateVisibleRemotes(homeid?: Id): Promise<void> {
    const { remotes } = await manager._localData.restoreHomes(manager._currentUserid, homeid);
    // Without a cached list, this only hides the remotes that have just been revoked.
    const data = remotes?.data ?? manager.getStore().getState().homeConfig.remotes;
    const payload = createMessage(CMD_KEY_FROM_HC.sync, { type: TYPE_PAYLOAD.remotes, data });
    manager.onConfig({ homeid, payload }, true, false);
  }

  return {
    onConfig(message: HomeEnvelope, passed = true, writeCache = true): void {
      logMessage(manager, 'ON_CONFIG', message, passed);
      if (!passed || !isForCurrentHome(manager, message)) return;
      const { homeid, payload } = message;
      const { dispatch } = manager.getStore();
      const currentUserid = manager._currentUserid ?? undefined;
      const objects = Array.isArray(payload.objects) ? payload.objects.filter(Boolean) : [];
      answerRequest(payload, objects);
      // The demo simulator may still respond for the previous home.
      if (!hasCurrentHomeId(manager, message)) return;

      // Members go first: each action runs the store listener, which updates the rights that filter the other lists.
      const isMemberList = ({ type }: HcObject) => type === TYPE_PAYLOAD.users;
      const previousMember = getSignedInMember(manager);
      for (const object of [
        ...objects.filter(isMemberList),
        ...objects.filter((other) => !isMemberList(other)),
      ]) {
        if (writeCache) {
          if (manager._reloading) return;
          if (hasRightsChange(object)) {
            // Restarts the app, so that nothing stays visible that the member may no longer see.
            manager._reloading = true;
            dispatch({ type: 'user-change-permission' });
            manager._localData.deleteHomeStore(currentUserid, homeid);
            return;
          }
          manager._localData.changeConfig(currentUserid, homeid, payload.cmd, object);
        }
        const { type } = object;
        markChangeReported(type, payload.reqid);
        dispatch({
          type: `config-${type}`,
          cmd: payload.cmd,
          payload: getVisibleData(object),
          currentUserid,
        });
        if (!previousMember && isMemberList(object)) hideForbidden(currentUserid);
      }
      const member = getSignedInMember(manager);
      if (previousMember && member && !isEqual(member.remotes, previousMember.remotes))
        void updateVisibleRemotes(homeid);
    },
  };
};

const isRemoved = (enable: Flag = 1) => Number(enable) !== 1;

/** Returns a member's rights for comparison. `user_type` and `admin` become strings, because they may be 1 or "1". */
const getRights = ({ user_type, admin, devices }: HomeUser) => [String(user_type), String(admin), devices];
