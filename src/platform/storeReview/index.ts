import { isAvailableAsync, requestReview } from 'expo-store-review';

/** Asks for a review in the app's store, over the app. */
export const storeReview = {
  isAvailable: () => isAvailableAsync(),
  request: () => requestReview(),
};
