import { StyleSheet } from 'react-native';

/** The values of `variant` in `VelmoraText`. */
export const TextVariants = {
  XL: 'xlarge',
  L: 'large',
  M: 'medium',
  Base: 'base',
  S: 'small',
  XS: 'xsmall',
  XXS: 'xxsmall',
  XXS13: 'xxs13',
  XXXS: 'xxxsmall',
  XXXS11: 'xxxs11',
  T10: 'T10',
  T11: 'T11',
  T12: 'T12',
  T13: 'T13',
  T14: 'T14',
  T15: 'T15',
  T16: 'T16',
  T17: 'T17',
  T18: 'T18',
  T19: 'T19',
  T20: 'T20',
  T22: 'T22',
  T26: 'T26',
  M22: 'medium22',
} as const;

export type TextVariant = (typeof TextVariants)[keyof typeof TextVariants];

export const fontSizes = StyleSheet.create<Record<TextVariant, { fontSize: number }>>({
  xlarge: { fontSize: 34 },
  large: { fontSize: 26 },
  medium: { fontSize: 20 },
  base: { fontSize: 18 },
  small: { fontSize: 16 },
  xsmall: { fontSize: 15 },
  xxsmall: { fontSize: 14 },
  xxs13: { fontSize: 13 },
  xxxsmall: { fontSize: 12 },
  xxxs11: { fontSize: 11 },
  T10: { fontSize: 10 },
  T11: { fontSize: 11 },
  T12: { fontSize: 12 },
  T13: { fontSize: 13 },
  T14: { fontSize: 14 },
  T15: { fontSize: 15 },
  T16: { fontSize: 16 },
  T17: { fontSize: 17 },
  T18: { fontSize: 18 },
  T19: { fontSize: 19 },
  T20: { fontSize: 20 },
  T22: { fontSize: 22 },
  T26: { fontSize: 26 },
  medium22: { fontSize: 22 },
});

/** Room for the hamza of “أ”. Phones cut off letters that extend above a low first line. */
export const hamzaRoom = { paddingTop: 4, marginTop: -4 };

export const lineHeights = StyleSheet.create({
  L10: { lineHeight: 10 },
  L11: { lineHeight: 11 },
  L12: { lineHeight: 12 },
  L13: { lineHeight: 13 },
  L14: { lineHeight: 14 },
  L15: { lineHeight: 15 },
  L16: { lineHeight: 16 },
  L17: { lineHeight: 17 },
  L18: { lineHeight: 18 },
  L19: { lineHeight: 19 },
  L20: { lineHeight: 20 },
});
