import type { Point } from './types';

export type { Point } from './types';

const find = () =>
  new Promise<GeolocationPosition>((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(resolve, reject, {
      enableHighAccuracy: true,
      timeout: 15_000,
      maximumAge: 10_000,
    });
  });

export const position = {
  async isAllowed() {
    const { state } = await navigator.permissions.query({ name: 'geolocation' });
    return state === 'granted';
  },

  /** A browser asks when the position is wanted. */
  async ask() {
    try {
      await find();
      return true;
    } catch (error) {
      const { code, PERMISSION_DENIED } = error as GeolocationPositionError;
      return code !== PERMISSION_DENIED;
    }
  },

  async current(): Promise<Point> {
    const { coords } = await find();
    return { latitude: coords.latitude, longitude: coords.longitude };
  },
};
