import { StyleSheet, Text } from 'react-native';

import { useFonts } from '../text/useFonts';
import { useCommonStrings } from '../text/useCommonStrings';
import { palette } from '../theme/palette';

export function Logo({ size = 20 }: { size?: number }) {
  const { bold, light } = useFonts();
  const [brand, suffix] = useCommonStrings().shopName.split(' ');
  return (
    <Text
      allowFontScaling={false}
      style={[styles.name, bold, { fontSize: size, lineHeight: size * 1.3 }]}
    >
      {brand} <Text style={light}>{suffix}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({ name: { color: palette.black_5, textAlign: 'center' } });
