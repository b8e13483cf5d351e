import { fetchUncached } from './fetchUncached';

/** Timeout for requests whose response the app can do without. */
export const SHORT_TIMEOUT_MS = 5000;

/**
 * Requests JSON from a public service. Aborts the request after the timeout, because Android would wait for ever.
 * Android also sends only five requests at a time to the same host, so waiting requests would block new ones.
 */
export async function fetchJson(url: string, timeoutMs = 30_000) {
  const signal = AbortSignal.timeout(timeoutMs);
  return (await fetchUncached(url, { method: 'GET', headers: {}, signal })).json();
}
