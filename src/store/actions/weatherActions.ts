import { actionTypes } from '../actionTypes';
import type { WeatherState } from '../slices/weather';
import { bare, withPayload } from './creators';

export const getWeather = withPayload(actionTypes.GET_WEATER);
export const getWeatherSuccess = withPayload<WeatherState>(actionTypes.GET_WEATER_SUCCESS);
export const getWeatherFailed = bare(actionTypes.GET_WEATER_FAILED);
