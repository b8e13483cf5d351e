import { settings } from '../environment/settings';
import { fetchJson } from './fetchJson';

/** Requests JSON from the maps service. Rejects if the build has no such service. */
export async function fetchFromMapsService(path: string, query: Record<string, string>, timeoutMs?: number) {
  // A URL without a host is relative, so browsers would send the home's position to the server that hosts the app.
  if (!settings.mapsUrl) throw new Error('This build has no maps service');
  const search = new URLSearchParams({ ...query, key: settings.mapsKey });
  return fetchJson(`${settings.mapsUrl}/maps/api/${path}/json?${search}`, timeoutMs);
}
