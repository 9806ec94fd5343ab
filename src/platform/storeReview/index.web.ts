export const storeReview = {
  isAvailable: async () => false,
  request: async () => {},
};
