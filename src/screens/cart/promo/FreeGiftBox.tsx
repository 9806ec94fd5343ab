import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, VelmoraText } from '#/components';
import { FREE_GIFT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { useTexts } from '#/core/settings';

const defaults = { imageLabel: 'FREE GIFT' };

export function FreeGiftBox({ extraStyle }: { extraStyle?: StyleProp<ViewStyle> }) {
  const { imageLabel } = useTexts(SCREEN_NAME_MY_CART, FREE_GIFT, defaults);
  return (
    <View style={[styles.tag, extraStyle]}>
      <Icon name="gift" size={14} />
      <VelmoraText variant="T11" mediumText>
        {imageLabel}
      </VelmoraText>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    borderWidth: 1,
    backgroundColor: '#FFDE53',
    borderColor: '#FEC96E',
  },
});
