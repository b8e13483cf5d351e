import type { HttpRequest } from './http.types';

/** Uses the `cache` option, because an additional header would need the permission of each server (CORS). */
export const fetchUncached = (url: string, request?: HttpRequest): Promise<Response> =>
  fetch(url, { ...request, cache: 'no-store' });
