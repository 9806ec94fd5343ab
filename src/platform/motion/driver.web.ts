/** Browsers move values by script alone. */
export const nativeDriver = { useNativeDriver: false };
