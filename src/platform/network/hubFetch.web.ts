import { fetchUncached } from './fetchUncached';
import type { HttpFetch } from './http.types';

/**
 * Browsers verify certificates themselves. A request to a hub with an untrusted certificate fails as if the hub were
 * unreachable.
 */
export const hubFetch: HttpFetch = async (url, request) => (await fetchUncached(url, request)).text();
