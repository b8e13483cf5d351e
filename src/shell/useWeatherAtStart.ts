import { useEffect } from 'react';
import { permissions } from '@/platform/phone/permissions';
import { getPosition } from '@/platform/phone/position';
import { changeLocation } from '@/store/actions/authActions';
import { getWeather } from '@/store/actions/weatherActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Time to wait for the first response before requesting the weather again. */
const ASK_AGAIN_MS = 5000;

/**
 * Requests the weather when the app starts. Looks up the phone's position first, if the user has allowed it, because a
 * home without an address needs the position. If the app starts offline, the request is repeated once it is connected.
 */
export function useWeatherAtStart() {
  const dispatch = useAppDispatch();
  const isMissing = useAppSelector(({ homeStatus, weather }) => !weather && !!homeStatus.socket_server);
  useEffect(() => {
    if (!isMissing) return;
    const timer = setTimeout(() => dispatch(getWeather(undefined)), ASK_AGAIN_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isMissing]);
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
