import { StyleSheet, View } from 'react-native';

import { MainButton, palette, Touchable, VelmoraText } from '#/components';
import { BUY_FAMILY, MAKE_A_SET } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { formatMoney, getPrice } from '#/core/format';
import { push } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { HorizontalList } from '#/platform/list';

import { useProductPage } from '../page';
import { SectionFrame } from '../SectionFrame';
import { SetItemImage, type SetProduct, SetItemTile } from './SetItemTile';

const defaults = { completeTheSet: 'Complete The Set', buttonLabel: 'MAKE A SET' };

/** A preview of the collection, which is further down the page. */
export function MakeASet() {
  const texts = useTexts(SCREEN_NAME_PDP, MAKE_A_SET, defaults);
  const { product, scrollToSection } = useProductPage();
  const currency = product.selectedPrice?.currency;
  return (
    <SectionFrame name={MAKE_A_SET} style={styles.section}>
      <View style={styles.head}>
        <VelmoraText variant="T16" mediumText accessibilityRole="header" style={styles.title}>
          {texts.completeTheSet}
        </VelmoraText>
        <MainButton
          isSmall
          label={texts.buttonLabel}
          onPress={() => scrollToSection(BUY_FAMILY)}
          style={styles.button}
        />
      </View>
      <HorizontalList
        items={[product, ...(product.buyFamily ?? []).filter(({ name }) => name)]}
        keyExtractor={({ _id }) => _id ?? ''}
        renderItem={(item) => (
          <SimpleProductCard product={item} price={formatPrice(item, currency)} />
        )}
        contentStyle={styles.cards}
      />
    </SectionFrame>
  );
}

function formatPrice(product: SetProduct, currency?: string | null) {
  const { now } = getPrice(product);
  return now ? formatMoney(currency, now) : '';
}

interface SimpleProductCardProps {
  product: SetProduct;
  price: string;
}

const SimpleProductCard = ({ product, price }: SimpleProductCardProps) => (
  <Touchable
    activeOpacity={0.8}
    onPress={() => push('PDP', { productId: product._id ?? undefined })}
  >
    <SetItemTile width={157}>
      <SetItemImage product={product} size={155} />
      <View style={styles.text}>
        <VelmoraText variant="T13" lineHeight="L20" numberOfLines={1}>
          {product.name}
        </VelmoraText>
        <VelmoraText variant="T17" mediumText>
          {price}
        </VelmoraText>
      </View>
    </SetItemTile>
  </Touchable>
);

const styles = StyleSheet.create({
  section: { gap: 10, paddingVertical: 10, backgroundColor: palette.white },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginHorizontal: 10 },
  title: { flexShrink: 1 },
  button: { backgroundColor: palette.black },
  cards: { gap: 10, paddingHorizontal: 10 },
  text: { gap: 2, padding: 6 },
});
