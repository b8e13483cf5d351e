import { API_TYPES } from '@/store/endpoints';
import type { ApiResult, Id } from '@/store/types';
import { createMessage } from '../hcMessage';
import type { Manager } from '../manager.types';

export const deviceControl = (manager: Manager) => ({
  /** Reads device states into the store; of every device when no id is given. */
  async getStatusDevices(devids: Id[] = []): Promise<ApiResult> {
    const path = API_TYPES.GET_STATUS_DEVICES;
    const homeid = manager._curentHomeId;
    const type = manager.checkHcv1Local(path) ? 'devices_status' : 'devices';
    const body = { homeid, payload: createMessage('get', { type, data: devids }) };
    const result = await manager.POST(path, body, manager._getToken(path), { silent: true });
    if (result.success && Array.isArray(result.data))
      manager.onStatus({ homeid, payload: createMessage('status', { type: 'devices', data: result.data }) });
    return result;
  },
});
