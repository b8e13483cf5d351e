import { freshFetch } from './freshFetch';

/** For answers that the app can do without. */
export const SHORT_WAIT_MS = 5000;

/**
 * What a public service answers. One that stays silent is given up: Android would wait for ever, and sends it only five
 * requests at a time.
 */
export async function askService(url: string, longestWaitMs = 30_000) {
  const signal = AbortSignal.timeout(longestWaitMs);
  return (await freshFetch(url, { method: 'GET', headers: {}, signal })).json();
}
