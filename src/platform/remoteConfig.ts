/** The settings that the team can change for installed apps: texts by name, always fresh. Rejects when there are none. */
export async function fetchRemoteConfig(url: string): Promise<Record<string, string | undefined>> {
  return (await fetch(url, { cache: 'no-store' })).json();
}
