import { useEffect } from 'react';
import { AppState } from 'react-native';
import { getWeather } from '@/store/actions/weatherActions';
import { useAppDispatch } from '@/store/hooks';

const MAX_AGE_MS = 60 * 60_000;
/** Shorter than `MAX_AGE_MS`, because phones stop the timer while the app is in the background. */
const CHECK_INTERVAL_MS = 10 * 60_000;
/** Time that a phone needs to regain its network after it has slept. */
const NETWORK_DELAY_MS = 3000;

/** Requests the weather again after an hour. If the app is in the background then, waits until the user returns. */
export function useWeatherRenewal() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    let requestedAt = Date.now();
    const renewIfOld = () => {
      if (AppState.currentState !== 'active' || Date.now() - requestedAt < MAX_AGE_MS) return;
      requestedAt = Date.now();
      dispatch(getWeather(undefined));
    };
    const timer = setInterval(renewIfOld, CHECK_INTERVAL_MS);
    const listener = AppState.addEventListener('change', () => setTimeout(renewIfOld, NETWORK_DELAY_MS));
    return () => {
      clearInterval(timer);
      listener.remove();
    };
  }, [dispatch]);
}
