import type { Coordinates } from './map/mapTypes';

/** The customer doesn't let the app know his position. */
export class PositionDenied extends Error {
  readonly code = 1;
}

/** The browser's estimate of the position. The browser asks the customer for permission and remembers his answer. */
export const getPosition = (_mayAsk = true): Promise<Coordinates & { readonly isExact: boolean }> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude, isExact: true }),
      (error) => reject(error.code === error.PERMISSION_DENIED ? new PositionDenied(error.message) : error),
      { timeout: 20_000 },
    );
  });
