import {
  type GetPosition,
  POSITION_TIMEOUT_MS,
  WATCH_TIMEOUT_MS,
  type WatchPosition,
} from './position.types';

/** The browser's own record can't be copied, so its numbers are. */
export const getPosition: GetPosition = () =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ coords: { latitude, longitude } }),
      reject,
      { timeout: POSITION_TIMEOUT_MS, maximumAge: Number.POSITIVE_INFINITY },
    ),
  );

export const watchPosition: WatchPosition = (onPosition) => {
  const watch = navigator.geolocation.watchPosition(onPosition, () => {}, { timeout: WATCH_TIMEOUT_MS });
  return () => navigator.geolocation.clearWatch(watch);
};
