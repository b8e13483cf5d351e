import * as Location from 'expo-location';
import type { GeocodeAddress } from './geocoder.types';

const MOST = 5;

/** The phone finds only places, so each is asked for its address. */
export const geocodeAddress: GeocodeAddress = async (text) => {
  const found = await Location.geocodeAsync(text);
  return Promise.all(
    found.slice(0, MOST).map(async ({ latitude, longitude }) => {
      const [address] = await Location.reverseGeocodeAsync({ latitude, longitude });
      const parts = [address?.name, address?.street, address?.city, address?.country];
      return {
        position: { lat: latitude, lng: longitude },
        formattedAddress: address?.formattedAddress || [...new Set(parts)].filter(Boolean).join(', ') || text,
      };
    }),
  );
};
