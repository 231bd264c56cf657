import type { Coordinates } from './map/mapTypes';

/** The customer keeps his place to himself. */
export class PositionDenied extends Error {
  readonly code = 1;
}

/** Where the browser thinks it is; it asks the customer first, and remembers his answer. */
export const getPosition = (_mayAsk = true): Promise<Coordinates & { readonly isExact: boolean }> =>
  new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude, isExact: true }),
      (error) => reject(error.code === error.PERMISSION_DENIED ? new PositionDenied(error.message) : error),
      { timeout: 20_000 },
    );
  });
