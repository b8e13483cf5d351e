import {
  type GetPosition,
  POSITION_TIMEOUT_MS,
  WATCH_TIMEOUT_MS,
  type WatchPosition,
} from './position.types';

/** Copies the coordinates one by one, because spreading the browser's object would lose them. */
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
