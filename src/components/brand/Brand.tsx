import { StyleSheet, Text } from 'react-native';

import { FONT_FAMILY_ENGLISH_BOLD, FONT_FAMILY_ENGLISH_LIGHT } from '#/core/constants/fonts';

import { fontStack } from '../text/fontStack';
import { palette } from '../theme/palette';

/** The retailer's name as it is written on the shops, in every language. */
export const Brand = ({ size = 20 }: { size?: number }) => (
  <Text allowFontScaling={false} style={[styles.name, { fontSize: size, lineHeight: size * 1.3 }]}>
    Velmora <Text style={styles.home}>Home</Text>
  </Text>
);

const styles = StyleSheet.create({
  name: {
    fontFamily: fontStack(FONT_FAMILY_ENGLISH_BOLD),
    color: palette.black_5,
    textAlign: 'center',
  },
  home: { fontFamily: fontStack(FONT_FAMILY_ENGLISH_LIGHT) },
});
