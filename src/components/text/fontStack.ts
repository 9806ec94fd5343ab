import { Platform } from 'react-native';

/** Browsers draw with the next font of the list until the file of the first has come. */
export const fontStack = (name: string) => (Platform.OS === 'web' ? `${name}, System` : name);
