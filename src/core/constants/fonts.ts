import { Platform } from 'react-native';

export const FONT_FAMILY_ENGLISH_REGULAR =
  Platform.OS === 'android' ? 'Gilroy-medium' : 'Gilroy-Regular';
export const FONT_FAMILY_ENGLISH_MEDIUM = 'Gilroy-Medium';
export const FONT_FAMILY_ENGLISH_BOLD = 'Gilroy-Bold';
export const FONT_FAMILY_ENGLISH_LIGHT = 'Gilroy-Light';

export const FONT_FAMILY_ARABIC_REGULAR = 'Almarai-Regular';
// Almarai has no medium weight
export const FONT_FAMILY_ARABIC_MEDIUM = 'Almarai-Regular';
export const FONT_FAMILY_ARABIC_BOLD = 'Almarai-Bold';
export const FONT_FAMILY_ARABIC_LIGHT = 'Almarai-Light';
