import { StyleSheet } from 'react-native';

import {
  FONT_FAMILY_ARABIC_BOLD,
  FONT_FAMILY_ARABIC_LIGHT,
  FONT_FAMILY_ARABIC_REGULAR,
  FONT_FAMILY_ENGLISH_BOLD,
  FONT_FAMILY_ENGLISH_LIGHT,
  FONT_FAMILY_ENGLISH_MEDIUM,
  FONT_FAMILY_ENGLISH_REGULAR,
} from '#/core/constants/fonts';

import { fontStack } from './fontStack';
import { useLanguage } from './useLanguage';

export function useFonts() {
  return useLanguage() === 'en' ? english : arabic;
}

const english = StyleSheet.create({
  regular: { fontFamily: fontStack(FONT_FAMILY_ENGLISH_REGULAR) },
  bold: { fontFamily: fontStack(FONT_FAMILY_ENGLISH_BOLD) },
  light: { fontFamily: fontStack(FONT_FAMILY_ENGLISH_LIGHT) },
  medium: { fontFamily: fontStack(FONT_FAMILY_ENGLISH_MEDIUM) },
});

export const { semiBoldText } = StyleSheet.create({ semiBoldText: { fontWeight: '600' } });

const arabic = StyleSheet.create({
  // An Arabic sentence runs right to left even if it begins with a Latin word.
  regular: { fontFamily: fontStack(FONT_FAMILY_ARABIC_REGULAR), writingDirection: 'rtl' },
  bold: { fontFamily: fontStack(FONT_FAMILY_ARABIC_BOLD) },
  light: { fontFamily: fontStack(FONT_FAMILY_ARABIC_LIGHT) },
  medium: semiBoldText,
});
