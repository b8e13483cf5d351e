import * as Location from 'expo-location';
import { SHORT_TIMEOUT_MS } from '../network/fetchJson';
import type { GeocodeAddress } from './geocoder.types';
import { geocodeWithMapsService } from './geocodeWithMapsService';

const MAX_PLACES = 5;

/**
 * Asks the web service first, because it finds several places. The phone's own geocoder mostly finds only one place,
 * and on Android it finds none without the location permission.
 */
export const geocodeAddress: GeocodeAddress = async (text) => {
  const found = await geocodeWithMapsService(text, SHORT_TIMEOUT_MS).catch(() => undefined);
  if (found?.length) return found;
  return geocodeWithPhone(text).catch((error) => found ?? Promise.reject(error));
};

/** The phone's geocoder returns only coordinates, so the address of each place is looked up separately. */
const geocodeWithPhone: GeocodeAddress = async (text) => {
  const found = await Location.geocodeAsync(text);
  return Promise.all(
    found.slice(0, MAX_PLACES).map(async ({ latitude, longitude }) => {
      const [address] = await Location.reverseGeocodeAsync({ latitude, longitude });
      const parts = [address?.name, address?.street, address?.city, address?.country];
      return {
        position: { lat: latitude, lng: longitude },
        formattedAddress: address?.formattedAddress || [...new Set(parts)].filter(Boolean).join(', ') || text,
      };
    }),
  );
};
