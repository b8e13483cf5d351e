import type { HttpFetch } from './http.types';

/** A browser decides on certificates itself: a hub that it doesn't trust fails like one that is out of reach. */
export const hubFetch: HttpFetch = async (url, request) =>
  (await fetch(url, { ...request, cache: 'no-store' })).text();
