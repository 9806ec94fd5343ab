/** Spread into an animation's settings: it then runs beside the script, which may be busy. */
export const nativeDriver = { useNativeDriver: true };
