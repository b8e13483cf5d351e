import { brandConfig } from '@/platform/environment/brand';
import { settings } from '@/platform/environment/settings';
import { fetchJson } from '@/platform/network/fetchJson';

/** The weather service's response. A valid one has `main`. */
export interface Weather {
  main?: { temp?: number; humidity?: number };
  weather?: { main?: string; description?: string; icon?: string }[];
  /** The name of the place. */
  name?: string;
}

/**
 * Requests the current weather of a place, in degrees Celsius. Both functions reject if the service can't be reached.
 */
export const weatherApi = {
  getWeatherFromCityName: (cityName: string, country: string, lang?: string) =>
    fetchWeather(`q=${cityName},${country}`, lang),

  getWeatherFromLocation: (location: { latitude: number; longitude: number }, lang?: string) =>
    fetchWeather(`lat=${location.latitude}&lon=${location.longitude}`, lang),
};

async function fetchWeather(locationQuery: string, lang = 'en'): Promise<Weather | undefined> {
  if (!settings.weatherUrl) throw new Error('This build has no weather service');
  const key = brandConfig.WEATHER_API_KEY;
  const url = `${settings.weatherUrl}/data/2.5/weather?${locationQuery}&APPID=${key}&lang=${lang}&units=metric`;
  return fetchJson(url);
}
