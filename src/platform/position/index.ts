import * as Location from 'expo-location';

import type { Point } from './types';

export type { Point } from './types';

/** Where the device is. */
export const position = {
  /** Whether the app may know, without asking the shopper. */
  isAllowed: async () => (await Location.getForegroundPermissionsAsync()).granted,

  ask: async () => (await Location.requestForegroundPermissionsAsync()).granted,

  async current(): Promise<Point> {
    const recent = await Location.getLastKnownPositionAsync({ maxAge: 10_000 });
    const { coords } = recent ?? (await inTime(Location.getCurrentPositionAsync(precise)));
    return { latitude: coords.latitude, longitude: coords.longitude };
  },
};

const precise = { accuracy: Location.Accuracy.High };

function inTime<Value>(finding: Promise<Value>) {
  const giveUp = new Promise<never>((_resolve, reject) => {
    setTimeout(() => reject(new Error('The position was not found in time')), 15_000);
  });
  return Promise.race([finding, giveUp]);
}
