/**
 * Spread into an animation's settings: phones then run it outside of JavaScript, which may be busy.
 */
export const nativeDriver = { useNativeDriver: true };
