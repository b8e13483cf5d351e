import { useEffect } from 'react';
import { permissions } from '@/platform/phone/permissions';
import { getPosition } from '@/platform/phone/position';
import { changeLocation } from '@/store/actions/authActions';
import { getWeather } from '@/store/actions/weatherActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';

/** Longer than the first request takes. */
const ASK_AGAIN_MS = 5000;

/**
 * Requests the weather when the app starts. If the user has granted access to the phone's position, that is looked up
 * first, because it is needed for a home without an address. After a start without a network, the request is repeated
 * once there is one.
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
