/** Web sites are reviewed in no store. */
export const storeReview = {
  isAvailable: async () => false,
  request: async () => {},
};
