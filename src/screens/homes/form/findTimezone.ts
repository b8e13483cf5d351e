import { runWithLoading } from '@/handles/feedback';
import { fetchFromMapsService } from '@/platform/network/fetchFromMapsService';
import { SHORT_TIMEOUT_MS } from '@/platform/network/fetchJson';
import { getTimezone } from '@/platform/phone/timezone';
import type { AddressInfo } from '@/store/types';

/** Resolves to the time zone of the home's address, or to the phone's time zone if the service fails. */
export async function findTimezone({ geometry }: AddressInfo): Promise<string> {
  const place = geometry?.location;
  if (!place) return getTimezone();
  const request = async () => {
    const now = Math.floor(Date.now() / 1000);
    const { timeZoneId } = await fetchFromMapsService(
      'timezone',
      { location: `${place.lat},${place.lng}`, timestamp: String(now) },
      SHORT_TIMEOUT_MS,
    );
    return { success: true, data: timeZoneId };
  };
  const { data } = await runWithLoading(request, { failed: '' });
  return data || getTimezone();
}
