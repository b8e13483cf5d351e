import { type GetPosition, POSITION_TIMEOUT_MS } from './position.types';

/** The browser's own record can't be copied, so its numbers are. */
export const getPosition: GetPosition = () =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      ({ coords: { latitude, longitude } }) => resolve({ coords: { latitude, longitude } }),
      reject,
      { timeout: POSITION_TIMEOUT_MS, maximumAge: Number.POSITIVE_INFINITY },
    ),
  );
