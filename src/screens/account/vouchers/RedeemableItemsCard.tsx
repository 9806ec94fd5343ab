import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { outline, palette, Touchable, VelmoraText } from '#/components';
import { isolateLtr } from '#/core/format';

import { useVoucherTexts } from './texts';

interface RedeemableItemsCardProps {
  title?: string | null;
  description?: string | null;
  /** Already formatted by the service. */
  expiryDate?: string | null;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function RedeemableItemsCard(props: RedeemableItemsCardProps) {
  const { title, description, expiryDate, onPress, style } = props;
  const { seeMore, expiryLabel } = useVoucherTexts();
  return (
    <View style={[styles.card, style]}>
      <Touchable onPress={onPress} style={styles.text}>
        <VelmoraText variant="T13" mediumText numberOfLines={1}>
          {title}
        </VelmoraText>
        <View style={styles.row}>
          <VelmoraText variant="T11" numberOfLines={1} style={styles.description}>
            {description}
          </VelmoraText>
          <VelmoraText variant="T11" mediumText italic underline style={styles.more}>
            {seeMore}
          </VelmoraText>
        </View>
      </Touchable>
      <View style={styles.expiry}>
        <VelmoraText variant="T11" center>
          {expiryLabel}
        </VelmoraText>
        <VelmoraText variant="T11" center color={palette.orange}>
          {isolateLtr(expiryDate ?? '')}
        </VelmoraText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    ...outline(6),
    backgroundColor: palette.white,
  },
  text: { flex: 3, gap: 4, paddingVertical: 14, paddingStart: 12 },
  row: { flexDirection: 'row', gap: 4 },
  description: { flexShrink: 1 },
  more: { flexShrink: 0 },
  expiry: { flex: 1, gap: 4, padding: 6 },
});
