import { hubFetch } from '@/platform/network/hubFetch';
import { fetchUncached } from './fetchUncached';
import type { HttpFetch } from './http.types';

/** For the cloud and other public servers. The certificate is verified as usual. */
export const cloudFetch: HttpFetch = async (url, request) => (await fetchUncached(url, request)).text();

/** For hubs on the local network. Accepts their self-signed certificates. */
export { hubFetch };
