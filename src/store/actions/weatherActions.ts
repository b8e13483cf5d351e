import { actionTypes } from '../actionTypes';
import type { WeatherState } from '../slices/weather';
import { withoutPayload, withPayload } from './creators';

export const getWeather = withPayload(actionTypes.GET_WEATER)();
export const getWeatherSuccess = withPayload(actionTypes.GET_WEATER_SUCCESS)<WeatherState>();
export const getWeatherFailed = withoutPayload(actionTypes.GET_WEATER_FAILED);
