import { Text } from 'react-native';

import { useFonts } from '../text/useFonts';
import { useCommonStrings } from '../text/useCommonStrings';
import { VelmoraText } from '../text/VelmoraText';
import { palette } from '../theme/palette';

export function Logo({ size = 20 }: { size?: number }) {
  const { light } = useFonts();
  const [brand, suffix] = useCommonStrings().shopName.split(' ');
  return (
    <VelmoraText
      bold
      center
      color={palette.black_5}
      style={{ fontSize: size, lineHeight: size * 1.3 }}
    >
      {brand} <Text style={light}>{suffix}</Text>
    </VelmoraText>
  );
}
