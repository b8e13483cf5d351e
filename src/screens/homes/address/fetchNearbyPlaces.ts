import { settings } from '@/platform/environment/settings';
import type { Coordinates } from '@/platform/map/HomeMap.types';
import { askService } from '@/platform/network/askService';
import type { AddressInfo } from '@/store/types';

/** Nothing when the service has no answer; it may well answer that there are none. */
export async function fetchNearbyPlaces({
  latitude,
  longitude,
}: Coordinates): Promise<AddressInfo[] | undefined> {
  const { results } = await askService(
    `${settings.mapsUrl}/maps/api/place/nearbysearch/json?location=${latitude},${longitude}&rankby=distance&type=food&key=${settings.mapsKey}`,
  );
  return Array.isArray(results) ? results : undefined;
}
