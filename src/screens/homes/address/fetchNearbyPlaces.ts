import type { Coordinates } from '@/platform/map/HomeMap.types';
import { fetchFromMapsService } from '@/platform/network/fetchFromMapsService';
import type { AddressInfo } from '@/store/types';

/** Resolves to undefined if the response has no list. An empty list means that there are no places nearby. */
export async function fetchNearbyPlaces({
  latitude,
  longitude,
}: Coordinates): Promise<AddressInfo[] | undefined> {
  const { results } = await fetchFromMapsService('place/nearbysearch', {
    location: `${latitude},${longitude}`,
    rankby: 'distance',
    type: 'food',
  });
  return Array.isArray(results) ? results : undefined;
}
