import { Platform } from 'react-native';

/** On the web, the fallback font is shown until the first has loaded. */
export const fontStack = (name: string) => (Platform.OS === 'web' ? `${name}, System` : name);
