import { MAX_AGE, dedupeRequests } from './shared';
import type { Point } from './types';

export type { Point } from './types';

export const position = {
  async isAllowed() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return state === 'granted';
  },

  find: dedupeRequests(
    () =>
      new Promise<Point | undefined>((resolve, reject) => {
        navigator.geolocation.getCurrentPosition(
          ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
          (error) => (error.code === error.PERMISSION_DENIED ? resolve(undefined) : reject(error)),
          { enableHighAccuracy: true, timeout: 15_000, maximumAge: MAX_AGE },
        );
      }),
  ),
};
