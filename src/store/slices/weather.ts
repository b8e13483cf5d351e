import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';
import { parseWeather } from '../protocol/recordParsers';
import type { Weather } from '../services/weatherClient';

/** The weather service's last response, or null before the first one. */
export type WeatherState = Weather | null;

export const weatherReducer = (state: WeatherState = null, { type, payload }: AppAction): WeatherState =>
  type === actionTypes.GET_WEATER_SUCCESS ? (parseWeather(payload) ?? null) : state;
