import * as Location from 'expo-location';

import { MAX_AGE, dedupeRequests } from './shared';

export type { Point } from './types';

export const position = {
  /** Checks the permission without requesting it. */
  isAllowed: async () => (await Location.getForegroundPermissionsAsync()).granted,

  /** Requests permission if needed. Returns undefined if it’s denied. */
  async find() {
    // Not deduplicated like `locate`: iOS never responds if the device is locked while the dialog is open.
    if (!(await Location.requestForegroundPermissionsAsync()).granted) return undefined;
    return locate();
  },
};

const locate = dedupeRequests(async () => {
  const recent = await Location.getLastKnownPositionAsync({ maxAge: MAX_AGE });
  const { coords } = recent ?? (await withTimeout(Location.getCurrentPositionAsync(precise)));
  return { latitude: coords.latitude, longitude: coords.longitude };
});

const precise = { accuracy: Location.Accuracy.High };

async function withTimeout<Value>(promise: Promise<Value>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('Finding the position timed out')), 15_000);
  });
  try {
    return await Promise.race([promise, timeout]);
  } finally {
    clearTimeout(timer);
  }
}
