import { settings } from '@/platform/environment/settings';
import type { Coordinates } from '@/platform/map/HomeMap.types';
import { fetchJson } from '@/platform/network/fetchJson';
import type { AddressInfo } from '@/store/types';

/** Resolves to undefined if the response has no list. An empty list means that there are no places nearby. */
export async function fetchNearbyPlaces({
  latitude,
  longitude,
}: Coordinates): Promise<AddressInfo[] | undefined> {
  const { results } = await fetchJson(
    `${settings.mapsUrl}/maps/api/place/nearbysearch/json?location=${latitude},${longitude}&rankby=distance&type=food&key=${settings.mapsKey}`,
  );
  return Array.isArray(results) ? results : undefined;
}
