import type { ApiResult } from '@/store/types';
import type { Manager, PostOptions } from '../manager.types';

export const SILENT: PostOptions = { silent: true };

/** Sends requests with the home's token if its hub serves the path, and with the cloud token otherwise. */
export const tokenRequests = (manager: Manager) => ({
  /** Never rejects. */
  post(path: string, body: unknown, options?: PostOptions): Promise<ApiResult> {
    const viaCloud = options?.viaCloud || manager.isForCloudOnly(path);
    return manager.POST(path, body, manager._getToken(path, viaCloud), { ...options, viaCloud });
  },

  /** Rejects when the server can't be reached. */
  get: (path: string, query?: object): Promise<ApiResult> =>
    manager.GET(path, query as Record<string, unknown>, manager._getToken(path)),
});
