import type { TextStyle } from 'react-native';

/** Browsers swap sides for "start" and "end" alone. */
export const leftText = { textAlign: 'start' } as unknown as TextStyle;
export const rightText = { textAlign: 'end' } as unknown as TextStyle;
