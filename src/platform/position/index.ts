import * as Location from 'expo-location';

import { MAX_AGE, dedupeRequests } from './shared';

export type { Point } from './types';

/** Where the device is. */
export const position = {
  /** Whether the app may know, without asking the shopper. */
  isAllowed: async () => (await Location.getForegroundPermissionsAsync()).granted,

  /** Asks the shopper where need be; gives nothing without their permission. */
  find: dedupeRequests(async () => {
    if (!(await Location.requestForegroundPermissionsAsync()).granted) return undefined;
    const recent = await Location.getLastKnownPositionAsync({ maxAge: MAX_AGE });
    const { coords } = recent ?? (await inTime(Location.getCurrentPositionAsync(precise)));
    return { latitude: coords.latitude, longitude: coords.longitude };
  }),
};

const precise = { accuracy: Location.Accuracy.High };

async function inTime<Value>(finding: Promise<Value>) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const giveUp = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(new Error('The position was not found in time')), 15_000);
  });
  try {
    return await Promise.race([finding, giveUp]);
  } finally {
    clearTimeout(timer);
  }
}
