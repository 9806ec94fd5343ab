import {
  FONT_FAMILY_ARABIC_BOLD,
  FONT_FAMILY_ARABIC_LIGHT,
  FONT_FAMILY_ARABIC_REGULAR,
} from '#/core/constants/fonts';

import { fontFiles, semiBoldFiles } from './fontFiles';

/** Browsers fetch a face when a text first needs it, and draw with another font until then. */
export function loadFonts() {
  const sheet = document.createElement('style');
  sheet.textContent = [
    ...Object.entries(fontFiles).map(([family, file]) => face(family, file, 400)),
    ...Object.entries(semiBoldFiles).map(([family, file]) => face(family, file, 600)),
  ].join('\n');
  document.head.append(sheet);
  return Promise.resolve();
}

const face = (family: string, file: unknown, weight: number) => `@font-face {
  font-family: "${family}"; font-weight: ${weight}; font-display: swap; src: url("${String(file)}");
  ${arabic.includes(family) ? roomForDots : ''}
}`;

const arabic = [FONT_FAMILY_ARABIC_LIGHT, FONT_FAMILY_ARABIC_REGULAR, FONT_FAMILY_ARABIC_BOLD];

/** The font tells of less height than its letters have, and browsers cut off what exceeds it. */
const roomForDots = 'ascent-override: 94%; descent-override: 41%;';
