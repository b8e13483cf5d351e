import { actionTypes } from '../actionTypes';
import type { AppAction } from '../appAction';

/** The weather service's last answer; null before the first. */
export type WeatherState = {
  main?: { temp?: number; humidity?: number; [field: string]: unknown };
  [field: string]: unknown;
} | null;

export const weatherReducer = (state: WeatherState = null, { type, payload }: AppAction): WeatherState =>
  type === actionTypes.GET_WEATER_SUCCESS ? (payload ?? null) : state;
