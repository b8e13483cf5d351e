import { API_TYPES } from '@/store/protocol/endpoints';
import type { Id } from '@/store/types';
import type { Manager } from '../manager.types';
import { SILENT, tokenRequests } from './tokenRequests';

/** Requests about the homes of the account. */
export const homes = (manager: Manager) => {
  const { get, post } = tokenRequests(manager);
  return {
    getListHome: () => get(API_TYPES.GET_LIST_HOME),
    addHome: (body: object) => post(API_TYPES.ADD_HOME, body, SILENT),
    editHome: (body: object) => post(API_TYPES.EDIT_HOME, body, SILENT),
    /** Sends the user a code. The home is deleted only when `confirmDeleteHome` submits it. */
    deleteHome: (home_id: Id) => post(API_TYPES.DELETE_HOME, { home_id }),
    confirmDeleteHome: (body: object) => post(API_TYPES.DELETE_HOME_CONFIRM, body, SILENT),
    /** Fetches the number of devices, rooms and so on in the home. */
    getInfoHome: ({ home_id }: { home_id: Id }) => get(API_TYPES.GET_INFO_HOUSE, { home_id }),
    getStatusHcs: (query: object) => get(API_TYPES.GET_STATUS_HCS, query),
    getStatisticData: (record: object) =>
      post(API_TYPES.GET_STATISTIC_DATA, { ...record, home_id: manager._curentHomeId }, SILENT),
  };
};
