import { settings } from '@/platform/environment/settings';
import { askService, SHORT_WAIT_MS } from '@/platform/network/askService';
import { getTimezone } from '@/platform/phone/timezone';
import type { AddressInfo } from '@/store/types';

/** The time zone of the home's place, or the phone's where the service has no answer. */
export async function findTimezone({ geometry }: AddressInfo): Promise<string> {
  const here = getTimezone();
  const place = geometry?.location;
  if (!place) return here;
  try {
    const now = Math.floor(Date.now() / 1000);
    const { timeZoneId } = await askService(
      `${settings.mapsUrl}/maps/api/timezone/json?location=${place.lat},${place.lng}&timestamp=${now}&key=${settings.mapsKey}`,
      SHORT_WAIT_MS,
    );
    return timeZoneId || here;
  } catch {
    return here;
  }
}
