import type { HttpRequest } from './http.types';

/**
 * A `fetch` without caching, because many responses hold secrets. On phones, `fetch` ignores the `cache` option.
 * Android obeys the `Cache-Control` header instead, and on iPhones caching is switched off in `app.config.ts`.
 */
export const fetchUncached = (url: string, request?: HttpRequest): Promise<Response> =>
  fetch(url, { ...request, headers: { ...request?.headers, 'Cache-Control': 'no-store' } });
