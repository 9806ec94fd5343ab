/** Animation options. The native driver stays smooth while JavaScript is busy. */
export const nativeDriver = { useNativeDriver: true };
