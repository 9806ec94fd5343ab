import { Almarai_300Light } from '@expo-google-fonts/almarai/300Light';
import { Almarai_400Regular } from '@expo-google-fonts/almarai/400Regular';
import { Almarai_700Bold } from '@expo-google-fonts/almarai/700Bold';
import { Figtree_300Light } from '@expo-google-fonts/figtree/300Light';
import { Figtree_400Regular } from '@expo-google-fonts/figtree/400Regular';
import { Figtree_500Medium } from '@expo-google-fonts/figtree/500Medium';
import { Figtree_600SemiBold } from '@expo-google-fonts/figtree/600SemiBold';
import { Figtree_700Bold } from '@expo-google-fonts/figtree/700Bold';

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

export const fontFiles = {
  [FONT_FAMILY_ENGLISH_LIGHT]: Figtree_300Light,
  [FONT_FAMILY_ENGLISH_REGULAR]: Figtree_400Regular,
  [FONT_FAMILY_ENGLISH_MEDIUM]: Figtree_500Medium,
  [FONT_FAMILY_ENGLISH_BOLD]: Figtree_700Bold,

  [FONT_FAMILY_ARABIC_LIGHT]: Almarai_300Light,
  [FONT_FAMILY_ARABIC_REGULAR]: Almarai_400Regular,
  [FONT_FAMILY_ARABIC_BOLD]: Almarai_700Bold,

  // What the flags of `Text` choose.
  [theme.font.roboto_light]: Figtree_300Light,
  [theme.font.sf_display_medium]: Figtree_500Medium,
  [theme.font.sf_text_medium]: Figtree_500Medium,
};

/** The regular families at weight 600: browsers can be told a file for each weight. */
export const semiBoldFiles = {
  [FONT_FAMILY_ENGLISH_REGULAR]: Figtree_600SemiBold,
  [FONT_FAMILY_ARABIC_REGULAR]: Almarai_700Bold,
};
