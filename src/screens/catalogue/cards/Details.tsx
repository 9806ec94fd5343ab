import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Icon, VelmoraText } from '#/components';
import { PLP_DATA } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import { pluralize } from '#/core/format';
import type { ProductListItem } from '#/core/records/listing';
import { useConfig, useTexts } from '#/core/settings';

import { useHasAds } from '../actions/sponsored';

interface DetailProps {
  product: ProductListItem;
}

const sponsoredTexts = { sponsoredLabel: 'Sponsored' };

export function SponsoredLabel({ product: { ads } }: DetailProps) {
  const { sponsoredLabel } = useTexts(SCREEN_NAME_PLP, PLP_DATA, sponsoredTexts);
  const hasAds = useHasAds();
  if (!ads || !hasAds) return null;
  return (
    <VelmoraText variant="T11" lineHeight="L18" color="#F49658">
      {sponsoredLabel}
    </VelmoraText>
  );
}

export const Name = ({ product: { fields } }: DetailProps) => (
  <VelmoraText variant="T13" lineHeight="L18" numberOfLines={2} style={styles.name}>
    {fields?.name}
  </VelmoraText>
);

const hintTexts = {
  MultiSizeLabel: '',
  MultiSizeLabelOne: '',
  MultiColorLabel: '',
  MultiColorLabelOne: '',
};

export function VariantHint({ product }: DetailProps) {
  const texts = useTexts(SCREEN_NAME_PLP, PLP_DATA, hintTexts);
  const { relatedProductVariantType: type, relatedProductCount: count } = product;
  const isColour = type === 'color';
  if (!count || (!isColour && !sizeTypes.has(type))) return <View style={styles.hint} />;

  const [many, one] = isColour
    ? [texts.MultiColorLabel, texts.MultiColorLabelOne]
    : [texts.MultiSizeLabel, texts.MultiSizeLabelOne];
  return (
    <View style={styles.hint}>
      <Icon name={isColour ? 'colour' : 'size'} size={15} />
      <VelmoraText variant="T12" numberOfLines={1}>
        {pluralize(count, count > 1 ? many : one)}
      </VelmoraText>
    </View>
  );
}

const sizeTypes = new Set<string | null>(['size', 'carpet_size', 'mattress_size', 'pattern_size']);

/** The product’s offer, drawn as a coupon, or an empty space of the same height. */
export function OfferLabel({ product: { pBadge } }: DetailProps) {
  if (!pBadge?.txt) return <View style={styles.offerSpace} />;
  return (
    <View style={[styles.offerSpace, styles.coupon]}>
      <View style={[styles.notch, { start: -6 }]} />
      <Icon name="coupon" size={15} color="#19A888" />
      <VelmoraText variant="T12" color="#19A888" numberOfLines={2} style={styles.offerText}>
        {pBadge.txt}
      </VelmoraText>
      <View style={[styles.notch, { end: -6 }]} />
    </View>
  );
}

const defaultStripConfig = {
  generalStrip: true,
  generalStripStyle: {
    borderWidth: 1,
    borderColor: '#FFE9D5',
    backgroundColor: '#FFF3E7',
    borderRadius: 4,
    marginTop: 3,
    marginBottom: 5,
  } as ViewStyle,
};

/** Notes about the product, such as free assembly or no returns. */
export function Messages({ product: { msg } }: DetailProps) {
  const { generalStrip, generalStripStyle } = useConfig(
    SCREEN_NAME_PLP,
    PLP_DATA,
    defaultStripConfig,
  );
  if (!generalStrip) return null;
  const messages = msg?.filter(({ c }) => c);
  return messages?.map(({ c, bg, br }, index) => (
    <View
      key={index}
      style={[
        generalStripStyle,
        { backgroundColor: bg || '#FFF3E7', borderColor: br || '#FFE9D5' },
      ]}
    >
      <VelmoraText variant="T11" center paddingVertical={8}>
        {c}
      </VelmoraText>
    </View>
  ));
}

const styles = StyleSheet.create({
  name: { minHeight: 38, marginBottom: 3 },
  hint: { flexDirection: 'row', alignItems: 'center', height: 20, gap: 3 },
  offerSpace: { minHeight: 35, marginBottom: 3 },
  coupon: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#04A585',
    borderRadius: 4,
    backgroundColor: '#F6FBF4',
    overflow: 'hidden',
  },
  offerText: { flexShrink: 1 },
  notch: {
    position: 'absolute',
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#19A888',
    backgroundColor: '#FFFFFF',
  },
});
