import { fetchUncached } from './fetchUncached';

/** Fetches the settings that the team can change for installed apps. Rejects when they can't be read. */
export async function fetchRemoteConfig(url: string): Promise<Record<string, string | undefined>> {
  if (!url) return {};
  return (await fetchUncached(url)).json();
}
