import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, palette, VelmoraText } from '#/components';
import { PLP_OFFER_TIMER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { getDiscountPercent, getPrice } from '#/core/format';
import type { ProductListItem } from '#/core/records/listing';
import { type ByCountry, useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

interface BadgesProps {
  product: ProductListItem;
}

/** Badges over the product images: sales at the top, everything else at the bottom. */
export function Badges({ product }: BadgesProps) {
  const isOnFlashSale = useFlashSale(product);
  const { sale_badge, market_badge, feature_badge, discount_badge } = product.fields ?? {};
  return (
    <>
      <View style={styles.top}>
        {isOnFlashSale && <FlashSale product={product} style={styles.hanging} />}
        <Badge text={sale_badge} kind="sale" style={!isOnFlashSale && styles.lower} />
      </View>
      <View style={styles.bottom}>
        <Badge text={market_badge} kind="market" />
        <Badge text={feature_badge} kind="feature" />
        {!isOnFlashSale && <Badge text={discount_badge} kind="discount" />}
      </View>
    </>
  );
}

/** Content pages show all badges at the top. */
export function HomeBadges({ product }: BadgesProps) {
  const isOnFlashSale = useFlashSale(product);
  const { sale_badge, market_badge, feature_badge } = product.fields ?? {};
  return (
    <View style={[styles.top, !isOnFlashSale && styles.low]}>
      {isOnFlashSale && <FlashSale product={product} />}
      <Badge text={market_badge} kind="market" />
      <Badge text={feature_badge} kind="feature" />
      <Badge text={sale_badge} kind="sale" />
    </View>
  );
}

interface BadgeProps {
  text?: string | null;
  kind: keyof typeof colours;
  style?: StyleProp<ViewStyle>;
}

export const Badge = ({ text, kind, style }: BadgeProps) =>
  text ? (
    <View style={[styles.badge, style]}>
      <VelmoraText variant="T11" color={colours[kind]}>
        {text}
      </VelmoraText>
    </View>
  ) : null;

const colours = { sale: '#F49658', market: '#BC0E0E', feature: '#333333', discount: '#BC0E0E' };

const defaultConfig = { enableTimer: {} as ByCountry<boolean> };

function useFlashSale({ selectedPrice }: ProductListItem) {
  const country = useAppSelector(({ auth }) => auth.country);
  const { enableTimer } = useConfig(SCREEN_NAME_PLP, PLP_OFFER_TIMER, defaultConfig);
  return Boolean(enableTimer[country] && selectedPrice?.isFlashSale);
}

function FlashSale({ product, style }: BadgesProps & { style?: ViewStyle }) {
  const percent = getDiscountPercent(getPrice(product), 'nearest');
  return (
    <View style={[styles.flashSale, style]}>
      <Icon name="flash" size={14} color={palette.white} />
      {percent > 0 && (
        <VelmoraText variant="T16" bold color={palette.white}>
          {percent}%
        </VelmoraText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  top: {
    position: 'absolute',
    top: 0,
    start: 0,
    alignItems: 'flex-start',
    gap: 3,
    pointerEvents: 'none',
  },
  bottom: {
    position: 'absolute',
    bottom: 10,
    end: 0,
    alignItems: 'flex-end',
    gap: 3,
    pointerEvents: 'none',
  },
  low: { top: 5 },
  lower: { marginTop: 10 },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 3,
    backgroundColor: palette.white,
    elevation: 0.2,
  },
  flashSale: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    paddingVertical: 3,
    backgroundColor: palette.red_2,
  },
  hanging: { marginStart: 8.5 },
});
