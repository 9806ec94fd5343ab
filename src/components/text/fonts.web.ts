import {
  FONT_FAMILY_ARABIC_BOLD,
  FONT_FAMILY_ARABIC_LIGHT,
  FONT_FAMILY_ARABIC_REGULAR,
  FONT_FAMILY_ENGLISH_BOLD,
  FONT_FAMILY_ENGLISH_LIGHT,
  FONT_FAMILY_ENGLISH_MEDIUM,
  FONT_FAMILY_ENGLISH_REGULAR,
} from '#/core/constants/fonts';

import { theme } from '../theme/theme';

const light = require('#/assets/fonts/Gilroy-Light.ttf');
const medium = require('#/assets/fonts/Gilroy-Medium.ttf');
const arabicBold = require('#/assets/fonts/Almarai-Bold.ttf');

const files = {
  [FONT_FAMILY_ENGLISH_LIGHT]: light,
  [FONT_FAMILY_ENGLISH_REGULAR]: require('#/assets/fonts/Gilroy-Regular.ttf'),
  [FONT_FAMILY_ENGLISH_MEDIUM]: medium,
  [FONT_FAMILY_ENGLISH_BOLD]: require('#/assets/fonts/Gilroy-Bold.ttf'),

  [FONT_FAMILY_ARABIC_LIGHT]: require('#/assets/fonts/Almarai-Light.ttf'),
  [FONT_FAMILY_ARABIC_REGULAR]: require('#/assets/fonts/Almarai-Regular.ttf'),
  [FONT_FAMILY_ARABIC_BOLD]: arabicBold,

  // For the flags of `Text`.
  [theme.font.roboto_light]: light,
  [theme.font.sf_display_medium]: medium,
  [theme.font.sf_text_medium]: medium,
};

const semiBoldFiles = {
  [FONT_FAMILY_ENGLISH_REGULAR]: require('#/assets/fonts/Gilroy-SemiBold.ttf'),
  [FONT_FAMILY_ARABIC_REGULAR]: arabicBold,
};

/** Registers the fonts. Browsers load each one on first use, and show a fallback until then. */
export function loadFonts() {
  const sheet = document.createElement('style');
  sheet.textContent = [
    ...Object.entries(files).map(([family, file]) => toFontFace(family, file, 400)),
    ...Object.entries(semiBoldFiles).map(([family, file]) => toFontFace(family, file, 600)),
  ].join('\n');
  document.head.append(sheet);
}

const toFontFace = (family: string, file: unknown, weight: number) => `@font-face {
  font-family: "${family}"; font-weight: ${weight}; font-display: swap; src: url("${String(file)}");
}`;
