import { ScrollView, StyleSheet, View } from 'react-native';

import {
  ProductImageView,
  Header,
  Loader,
  LoadFailure,
  palette,
  Screen,
  Seperator,
  VelmoraText,
} from '#/components';
import { COMBO_SCREEN, SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import { formatMoney } from '#/core/format';
import { findFirstImage, getImageUrl } from '#/core/links';
import type { CartItemGroup } from '#/core/records/cart';
import { successToast } from '#/core/report';
import { useParams } from '#/core/routes';
import { useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { addAllToCart } from '#/screens/catalogue/actions/addAllToCart';
import { GroupProductItem } from '#/screens/product/sets/GroupProductItem';

import { OfferFooter } from '../OfferFooter';
import { useGoBackIfFocused } from '../useGoBackIfFocused';
import { type ComboProduct, useCombo } from './useCombo';

const defaults = {
  comboOffer: 'Combo Offer',
  addCombo: 'Add Your Combo Items',
  highDemand: 'Sorry, Due to high demand some items are Out of Stock, Please check it later.',
  continueButton: 'CONTINUE SHOPPING',
  mainButton: 'ADD YOUR COMBO',
  itemAdded: 'Items added successfully',
  productAlreadyExist: 'products already exist in the cart...',
};
const useComboTexts = () => useTexts(SCREEN_NAME_MY_CART, COMBO_SCREEN, defaults);

/** Products that cost less together, with a button that adds the missing ones to the cart. */
export function ComboScreen() {
  const { comboData = {} } = useParams<'COMBO_SCREEN'>();
  const texts = useComboTexts();
  const { products, missing, isLoading, hasFailed, retry } = useCombo(comboData.id);
  return (
    <Screen
      header={<Header label={texts.comboOffer} />}
      footer={<Footer products={products} missing={missing} />}
    >
      <Summary combo={comboData} />
      <Seperator />
      <ScrollView contentContainerStyle={styles.content}>
        <VelmoraText variant="xxsmall" bold accessibilityRole="header">
          {texts.addCombo}
        </VelmoraText>
        {isLoading && <Loader />}
        {hasFailed && <LoadFailure onRetry={retry} />}
        <View style={styles.products}>
          {products.map((product) => (
            <View key={product._id}>
              <GroupProductItem item={product} />
            </View>
          ))}
        </View>
      </ScrollView>
    </Screen>
  );
}

function Summary({ combo }: { combo: Partial<CartItemGroup> }) {
  const currency = useAppSelector((state) => state.cart.cartData.countryInfo?.currency);
  const price = combo.comboPrice?.specialPrice;
  return (
    <View style={styles.summary}>
      <ProductImageView
        source={getImageUrl(findFirstImage(combo.media), 240)}
        fit="contain"
        style={styles.image}
      />
      <View style={styles.details}>
        <VelmoraText variant="xxxsmall" mediumText>
          {combo.name}
        </VelmoraText>
        {price ? (
          <VelmoraText variant="small" bold>
            {formatMoney(currency, price)}
          </VelmoraText>
        ) : null}
      </View>
    </View>
  );
}

interface FooterProps {
  products: ComboProduct[];
  missing: ComboProduct[];
}

function Footer({ products, missing }: FooterProps) {
  const texts = useComboTexts();
  const isSoldOut = products.some(({ inventoryStock }) => !inventoryStock?.qty);
  const goBackIfFocused = useGoBackIfFocused();
  const [isAdding, add] = useAsyncAction(async () => {
    if (missing.length === 0) return successToast(texts.productAlreadyExist);
    const items = missing.map(({ _id, qty, name }) => ({ sku: _id ?? '', qty: qty ?? 1, name }));
    // If some items were rejected, the next press only adds those.
    const { failed } = await addAllToCart(items);
    if (failed.length > 0) return;
    goBackIfFocused();
    successToast(texts.itemAdded);
  });
  return (
    <OfferFooter
      backLabel={texts.continueButton}
      label={texts.mainButton}
      onPress={add}
      disabled={isSoldOut || products.length === 0}
      isBusy={isAdding}
    >
      {isSoldOut && (
        <VelmoraText variant="T12" center color={palette.white} style={styles.soldOut}>
          {texts.highDemand}
        </VelmoraText>
      )}
    </OfferFooter>
  );
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 14 },
  image: { width: 80, height: 80 },
  details: { flex: 1, gap: 4 },
  content: { gap: 12, padding: 14 },
  products: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
  soldOut: { padding: 10, backgroundColor: palette.red_2 },
});
