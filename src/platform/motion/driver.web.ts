/** In a browser, `Animated` runs in JavaScript only. */
export const nativeDriver = { useNativeDriver: false };
