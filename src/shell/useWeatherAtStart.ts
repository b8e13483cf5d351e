import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { permissions } from '@/platform/phone/permissions';
import { getPosition } from '@/platform/phone/position';
import { changeLocation } from '@/store/actions/authActions';
import { getWeather } from '@/store/actions/weatherActions';

/** Asks for the weather where the phone is, if the user has ever let the app know that; else where the home is. */
export function useWeatherAtStart() {
  const dispatch = useDispatch();
  useEffect(() => {
    const findPosition = async () => {
      if ((await permissions.check('location')) !== 'authorized') return;
      dispatch(changeLocation(await getPosition()));
    };
    findPosition()
      .catch(() => {})
      .then(() => dispatch(getWeather(undefined)));
  }, [dispatch]);
}
