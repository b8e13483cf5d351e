import type { Coordinates } from '@/platform/map/HomeMap.types';
import { getUrlPlate } from '@/store/appUtils';
import type { AddressInfo } from '@/store/types';

/** Nothing when the service has no answer; it may well answer that there are none. */
export async function fetchNearbyPlaces(place: Coordinates): Promise<AddressInfo[] | undefined> {
  const answer = await fetch(getUrlPlate(place));
  const { results } = await answer.json();
  return Array.isArray(results) ? results : undefined;
}
