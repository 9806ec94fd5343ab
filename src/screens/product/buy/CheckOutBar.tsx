import { StyleSheet } from 'react-native';

import { palette, UpdateProductQty, VelmoraText } from '#/components';
import { findCartItem } from '#/core/cart';
import { PDP_FOOTER } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PDP } from '#/core/constants/screens';
import { replaceVariables } from '#/core/format';
import type { CartItem } from '#/core/records/cart';
import { showToast } from '#/core/report';
import { navigate } from '#/core/routes';
import { useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { hasExactServices } from '../installation/services';
import { isCustomizedProduct } from '../madeToMeasure/mattress/customizedVariant';
import { isCustomMattress } from '../madeToMeasure/mattress/mattressSize';
import { type ProductPage, useProductPage } from '../page';
import { FooterBar, FooterButton } from './FooterBar';

const defaults = {
  quanityLeftLabel: '{qty} left',
  addToCart: 'ADD TO CART',
  updateCartLabel: 'UPDATE CART',
  goToCart: 'GO TO CART',
  quantityLimitError: 'Requested quantity not available',
};

/** Shows the remaining stock below this quantity. */
const defaultConfig = { inventoryStockLimit: 6 };

/** Adds the product, updates its quantity and services in the cart, or opens the cart. */
export function CheckOutBar() {
  const texts = useTexts(SCREEN_NAME_PDP, PDP_FOOTER, defaults);
  const page = useProductPage();
  const { product, customSize, isAddToCartLoaderVisible, handleAddToCart } = page;
  const line = useAppSelector(({ cart }) => findCartItem(cart.cartData, product._id));
  const isMattress = isCustomMattress(page);
  const isMadeToMeasure = isCustomizedProduct(product);
  const isSoldOut = product.inventoryStock?.inStock === false;
  // Custom mattresses are always added, as the next one may have a different size.
  const action = isMattress ? 'addToCart' : getAction(page, line);

  return (
    <FooterBar note={!isMadeToMeasure && <LowStockNote />}>
      {!isMadeToMeasure && <Quantity isSoldOut={isSoldOut} />}
      <FooterButton
        label={texts[action]}
        isBusy={isAddToCartLoaderVisible}
        disabled={isSoldOut || (isMattress && !customSize)}
        onPress={() => {
          if (action === 'goToCart') navigate('My Cart');
          else handleAddToCart();
        }}
        style={styles.button}
      />
    </FooterBar>
  );
}

function getAction({ productCount, services }: ProductPage, line?: CartItem) {
  if (!line?.qty) return 'addToCart';
  const isUpToDate = line.qty === productCount && hasExactServices(services, line);
  return isUpToDate ? 'goToCart' : 'updateCartLabel';
}

function LowStockNote() {
  const { quanityLeftLabel } = useTexts(SCREEN_NAME_PDP, PDP_FOOTER, defaults);
  const { inventoryStockLimit } = useConfig(SCREEN_NAME_PDP, PDP_FOOTER, defaultConfig);
  const qty = useProductPage().product.inventoryStock?.qty ?? 0;
  if (qty <= 0 || qty >= inventoryStockLimit) return null;
  return (
    <VelmoraText variant="T12" mediumText color={palette.red_2}>
      {replaceVariables(quanityLeftLabel, { qty })}
    </VelmoraText>
  );
}

function Quantity({ isSoldOut }: { isSoldOut: boolean }) {
  const { quantityLimitError } = useTexts(SCREEN_NAME_PDP, PDP_FOOTER, defaults);
  const { product, productCount, setProductCount } = useProductPage();
  const limit = product.inventoryStock?.qty ?? Infinity;
  return (
    <UpdateProductQty
      counter={productCount}
      outOfStock={isSoldOut}
      onPlusPress={() => {
        if (productCount < limit) setProductCount(productCount + 1);
        else showToast({ message: quantityLimitError });
      }}
      onMinusPress={() => setProductCount(productCount - 1)}
      extraMainViewStyle={styles.quantity}
    />
  );
}

const styles = StyleSheet.create({
  quantity: { flex: 2 },
  button: { flex: 3 },
});
