/*
 * Picks a place from the store, asks the weather service about it and reports the outcome to the
 * store as one success or failure action. A newer weather request or the choice of a home cancels
 * a running load, so a late response can't overwrite the weather of the new place.
 */
import { call, put, select } from 'redux-saga/effects';
import { brandConfig } from '@/platform/environment/brand';
import * as weatherActions from '@/store/actions/weatherActions';
import { actionTypes } from '@/store/actionTypes';
import type { RootState } from '@/store/rootState';
import { getCurrentHomeSelected } from '@/store/selectors/homeSelectors';
import { type Weather, weatherApi } from '@/store/services/weatherClient';
import { cancelledBy } from '../effects';

/** Loads the weather at the home's address, otherwise at the phone's position, otherwise in the brand's city. */
export const loadWeather = cancelledBy(
  actionTypes.GET_WEATER,
  actionTypes.SELECT_HOME,
)(function* () {
  const state: RootState = yield select();
  try {
    const weather: Weather | undefined = yield call(fetchWeather, state);
    // An error body such as { cod: 401 } arrives without an exception but has no `main`, so it
    // ends in the failure below, as a thrown error does.
    if (weather?.main) {
      yield put(weatherActions.getWeatherSuccess(weather));
      return;
    }
  } catch {}
  yield put(weatherActions.getWeatherFailed());
});

function fetchWeather(state: RootState) {
  const { config, authen } = state;
  const location = getCurrentHomeSelected(state)?.address_info?.geometry?.location;
  if (location) {
    return weatherApi.getWeatherFromLocation(
      { latitude: location.lat, longitude: location.lng },
      config.language,
    );
  }
  if (authen.location) return weatherApi.getWeatherFromLocation(authen.location.coords, config.language);
  const { cityName, country_name } = brandConfig.WEATER_CONTRY;
  return weatherApi.getWeatherFromCityName(cityName, country_name, config.language);
}
