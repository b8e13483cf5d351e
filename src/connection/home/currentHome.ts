import { findMember } from '@/store/selectors/memberSelectors';
import { findMasterHub } from '@/store/slices/masterHub';
import type { HomeEnvelope, HomeRecord, HomeUser, Id } from '@/store/types';
import type { HomeAccess, Manager } from '../manager.types';

/** Compares strictly: an id of another type ("95" instead of 95) means another home. */
export const hasCurrentHomeId = (manager: Manager, { homeid }: { homeid?: Id }): boolean =>
  homeid !== undefined && homeid === manager._curentHomeId;

/** Whether a message has a payload and is for the current home. In demo mode the home's id isn't checked. */
export const isForCurrentHome = (manager: Manager, message: HomeEnvelope | undefined): boolean =>
  Boolean(message?.payload) && (manager._isBotSever || hasCurrentHomeId(manager, message ?? {}));

export function toHomeAccess({ id, hcs, token_key }: HomeRecord): HomeAccess {
  const master = findMasterHub(hcs);
  return { homeid: id, hasMasterHub: master !== undefined, ip: master?.ip, token: token_key };
}

export const getCurrentHomeAccess = ({ _homes, _curentHomeId }: Manager): HomeAccess | undefined =>
  _homes.find(({ homeid }) => String(homeid) === String(_curentHomeId));

/** The signed-in user's own record among the home's members. */
export const getSignedInMember = (manager: Manager): HomeUser | undefined =>
  findMember(manager.getStore().getState().homeConfig.users, manager._currentUserid);
