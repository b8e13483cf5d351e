import { settings } from '@/platform/environment/settings';
import { getTimezone } from '@/platform/phone/timezone';
import type { AddressInfo } from '@/store/types';

/** A home isn't kept waiting any longer for a service that it can do without. */
const LONGEST_WAIT_MS = 5000;

/** Of the home's place, or the phone's where the service has no answer. */
export async function findTimezone({ geometry }: AddressInfo): Promise<string> {
  const here = getTimezone();
  const place = geometry?.location;
  if (!place) return here;
  try {
    const now = Math.floor(Date.now() / 1000);
    const answer = await fetch(
      `${settings.mapsUrl}/maps/api/timezone/json?location=${place.lat},${place.lng}&timestamp=${now}&key=${settings.mapsKey}`,
      { signal: AbortSignal.timeout(LONGEST_WAIT_MS) },
    );
    return (await answer.json()).timeZoneId || here;
  } catch {
    return here;
  }
}
