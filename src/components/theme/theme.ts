import type { TextStyle } from 'react-native';

import { FONT_FAMILY_ENGLISH_REGULAR } from '#/core/constants/fonts';
import { device } from '#/platform/device';
import { getFrameSize } from '#/platform/frame';

/** The window at startup. Use `useFrameSize` for the current size. */
const { width: deviceWidth, height: deviceHeight } = getFrameSize();

const sizes = {
  base: 16,
  font: 14,
  radius: 6,
  padding: 25,
  inputHeight: 30,

  h1: 26,
  h2: 20,
  h3: 18,
  title: 17,
  header: 16,
  heading: 15,
  body: 14,
  caption: 12,
  small: 10,
};

const fonts = {
  h1: { fontSize: sizes.h1 },
  h2: { fontSize: sizes.h2 },
  h3: { fontSize: sizes.h3 },
  title: { fontSize: sizes.title },
  header: { fontSize: sizes.header },
  body: { fontSize: sizes.body },
  heading: { fontSize: sizes.heading },
  caption: { fontSize: sizes.caption },
  small: { fontSize: sizes.small },
};

const font = {
  roboto_light: 'OpenSans-Light',
  roboto_regular: 'OpenSans-Regular',
  roboto_medium: FONT_FAMILY_ENGLISH_REGULAR,
  roboto_bold: 'OpenSans-Bold',
  intro_regular: FONT_FAMILY_ENGLISH_REGULAR,
  intro_medium: FONT_FAMILY_ENGLISH_REGULAR,
  intro_bold: 'Lato-Bold',
  sf_display_regular: 'SFProDisplay-Regular',
  sf_display_medium: 'SFProDisplay-Medium',
  sf_display_bold: 'SFProDisplay-Bold',
  sf_text_regular: 'SFProText-Regular',
  sf_text_medium: 'SFProText-Medium',
  sf_text_bold: 'SFProText-Bold',
  muna: 'Muna',
  times_new_roman: 'Times New Roman',
  times_new_roman_bold: 'SFProText-Bold',
};

const colors = {
  accent: '#007CC2',
  primary: '#9ACD32',
  secondary: '#00CC79',
  tertiary: '#FFE358',
  cancel: '#F9A400',
  red: '#FF0000',
  brown: '#c4ac90',
  primarydark: '#a5845e',

  black: '#222222',
  warmblack: '#220000',
  coolblack: '#021323',
  pureblack: '#231f20',

  gray: '#77869E',
  lightGrey: '#77869E',
  gray2: '#7A7D84',
  gray3: '#aeb7c7',
  gray4: '#f4f6f7',
  gray5: '#ebebeb',
  disableGray: '#CECDCD',
  veryLightGray: '#CECECE',
  linkWater: '#BEC8D9',

  white: '#FFFFFF',
  headingLight: '#F6F7F8',
  whiteSmoke: '#f0f0f0',
  whiteSmoke2: '#f2f2f2',
  whiteSmoke3: '#f5f5f5',
  whiteSmoke4: '#f9f9f9',
  transparent: 'transparent',

  blue: '#017BC0',
  lightBlue: '#3b5898',
  skyBlue: '#80bee1',
  royalBlue: '#2962FF',

  appThemeColor: { red: '#DD1B28' },
};

/** For inputs in a mirrored `Block`. */
const arabicInputStyle = (isArabic: boolean): TextStyle => ({
  textAlign: isArabic ? 'right' : 'left',
  transform: [{ scaleX: isArabic ? -1 : 1 }],
});

/** Sizes and colours of `Block` and `Text`. Newer components use `palette`. */
export const theme = {
  deviceWidth,
  deviceHeight,
  tabHeight: deviceHeight * 0.08,
  screenHeight: deviceHeight - deviceHeight * 0.13,
  smallIcon: deviceWidth * 0.04,
  mediumIcon: deviceWidth * 0.05,
  largeIcon: deviceWidth * 0.1,
  isIos: device.os === 'ios',
  sizes,
  fonts,
  font,
  colors,
  arabicInputStyle,
};
