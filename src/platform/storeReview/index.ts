import { isAvailableAsync, requestReview } from 'expo-store-review';

/** The in-app review dialog of the App Store or Google Play. */
export const storeReview = {
  isAvailable: () => isAvailableAsync(),
  request: () => requestReview(),
};
