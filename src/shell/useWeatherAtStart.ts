import { useEffect } from 'react';
import { permissions } from '@/platform/phone/permissions';
import { getPosition } from '@/platform/phone/position';
import { changeLocation } from '@/store/actions/authActions';
import { getWeather } from '@/store/actions/weatherActions';
import { useAppDispatch } from '@/store/hooks';

/** Asks for the weather where the phone is, if the user has ever let the app know that; else where the home is. */
export function useWeatherAtStart() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const findPosition = async () => {
      if ((await permissions.check('location')) !== 'authorized') return;
      dispatch(changeLocation(await getPosition()));
    };
    void findPosition()
      .catch(() => {})
      .then(() => dispatch(getWeather(undefined)));
  }, [dispatch]);
}
