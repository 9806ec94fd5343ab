/** Browsers have no native driver. */
export const nativeDriver = { useNativeDriver: false };
