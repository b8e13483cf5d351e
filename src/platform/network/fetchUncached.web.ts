import type { HttpRequest } from './http.types';

/** Uses the `cache` option, because an additional header would need the permission of each server (CORS). */
export async function fetchUncached(url: string, request?: HttpRequest): Promise<Response> {
  // Without a cloud the URL is relative, and the browser would send the password to the server that hosts the app.
  if (!/^https?:/i.test(url)) throw new Error('This build has no server for this request');
  return fetch(url, { ...request, cache: 'no-store' });
}
