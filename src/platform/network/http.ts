import { hubFetch } from '@/platform/network/hubFetch';
import type { HttpFetch } from './http.types';

/** For the cloud and every other public peer: the certificate is verified as usual. No answer is kept: many hold secrets. */
export const cloudFetch: HttpFetch = async (url, request) =>
  (await fetch(url, { ...request, cache: 'no-store' })).text();

/** For hubs on the local network, which present a certificate of their own. */
export { hubFetch };
