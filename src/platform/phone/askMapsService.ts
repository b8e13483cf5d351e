import { settings } from '../environment/settings';
import { askService } from '../network/askService';
import type { GeocodeAddress } from './geocoder.types';

interface Result {
  formatted_address: string;
  geometry: { location: { lat: number; lng: number } };
}

/** The service that also knows places and time zones. */
export const askMapsService: GeocodeAddress = async (text) => {
  const query = new URLSearchParams({ address: text, key: settings.mapsKey });
  const { results }: { results: Result[] } = await askService(
    `${settings.mapsUrl}/maps/api/geocode/json?${query}`,
  );
  return results.map(({ formatted_address, geometry }) => ({
    formattedAddress: formatted_address,
    position: geometry.location,
  }));
};
