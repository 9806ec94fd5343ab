/*
 * Shows one promoted product as a strip with image, price and buttons. The outer component turns a
 * SKU into product data through a query, and the inner one draws that data or nothing at all.
 * Price and buttons read their texts from the same settings entry, with the same defaults. A tap
 * on the image or on the details button opens the product page, while the cart button runs an
 * asynchronous action and shows a loader meanwhile.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import { StyleSheet, View } from 'react-native';

import {
  OriginalPrice,
  ProductImageView,
  palette,
  SmallButton,
  Touchable,
  VelmoraText,
} from '#/components';
import { SELECTED_PLP_PRODUCT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_PLP } from '#/core/constants/screens';
import {
  formatRoundedMoney,
  type Price as PriceRecord,
  getPrice,
  getTotalPrice,
} from '#/core/format';
import { findFirstImage, getImageUrl } from '#/core/links';
import type { ProductDetail } from '#/core/records/catalogue';
import { useQueryKeys } from '#/core/queryKeys';
import { fillEmptyWithDefaults, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { useAsyncAction } from '#/core/useAsyncAction';
import { getProductDetailForMobile } from '#/services/catalogue';
import { unwrap } from '#/services/clients/result';

import { sheetDataFromProduct } from '../actions/addToCartFeedback';
import { addProductToCart } from '../actions/addProductToCart';
import { openProductPage } from '../actions/openProduct';

/**
 * These serve both as the fallback of the settings lookup and as the replacement for texts that it
 * returns empty, so a new text needs its key here.
 */
const defaults = {
  button: 'ADD TO CART',
  YouSaved: 'You Saved',
  outOfStock: 'Out of stock',
  viewDetails: 'View Details',
};

const useStripTexts = () =>
  fillEmptyWithDefaults(defaults, useTexts(SCREEN_NAME_PLP, SELECTED_PLP_PRODUCT, defaults));

/** Despite its name, true hides the button: the delivered settings rely on it. */
const defaultConfig = { showAddToCartButton: false };

interface PlpSelectedProductProps {
  productData?: ProductDetail | null;
}

/** The product that a link promotes, shown above the list. */
export function PlpSelectedProduct({ productData: product }: PlpSelectedProductProps) {
  // The strip is all or nothing: without a product, an image or a current price it renders null.
  // That covers the time while the query is loading, and also a price of 0, since `now` is tested
  // for truth.
  const image = findFirstImage(product?.media_gallery);
  const price = product && getProductPrice(product);
  if (!product || !image || !price?.now) return null;

  return (
    <View style={styles.strip}>
      <Touchable label={product.name ?? ''} onPress={() => openProductPage(product)}>
        <ProductImageView source={getImageUrl(image, 400)} style={styles.image} />
      </Touchable>
      <View style={styles.details}>
        <VelmoraText variant="xxsmall" color={palette.black_3}>
          {product.name}
        </VelmoraText>
        <Price {...price} />
        <Buttons product={product} />
      </View>
    </View>
  );
}

/** Loads the promoted product by its SKU. */
export function PlpSelectedProductV2({ promoSku }: { promoSku?: string | null }) {
  const { language, country } = useAppSelector(({ auth }) => auth);
  // Without a SKU, null and the empty string included, skipToken keeps the query from running, so
  // the data stays undefined and no strip appears. The SKU is part of the key, so the next link's
  // product gets a cache entry of its own.
  const { data } = useQuery({
    queryKey: useQueryKeys().product({ id: promoSku }),
    queryFn: promoSku
      ? () => unwrap(getProductDetailForMobile({ id: promoSku, language, country }))
      : skipToken,
  });
  return <PlpSelectedProduct productData={data} />;
}

/**
 * A product made of others is priced as the total of its parts. An empty `groupedProducts` counts
 * as none, and the product's own price is used.
 */
const getProductPrice = (product: ProductDetail) =>
  product.groupedProducts?.length ? getTotalPrice(product.groupedProducts) : getPrice(product);

/**
 * The former price and the saving appear together or not at all. With a saving of 100 on 500, the
 * strip shows 400, 500 and the saved 100; with a saving of 0, just the current price. The
 * comparison matters: a bare `saving &&` would yield the number 0, which React Native refuses to
 * render outside a text.
 */
function Price({ now, was, saving, currency }: PriceRecord) {
  const { YouSaved } = useStripTexts();
  return (
    <>
      <View style={styles.price}>
        <VelmoraText bold color={palette.red_2}>
          {formatRoundedMoney(currency, now)}
        </VelmoraText>
        {saving > 0 && (
          <OriginalPrice variant="xxs13" color={palette.grey_4}>
            {formatRoundedMoney(currency, was)}
          </OriginalPrice>
        )}
      </View>
      {saving > 0 && (
        <VelmoraText variant="xxs13" mediumText>
          {YouSaved} {formatRoundedMoney(currency, saving)}
        </VelmoraText>
      )}
    </>
  );
}

function Buttons({ product }: { product: ProductDetail }) {
  const texts = useStripTexts();
  const { showAddToCartButton } = useConfig(SCREEN_NAME_PLP, SELECTED_PLP_PRODUCT, defaultConfig);
  const [isAdding, add] = useAsyncAction(() => addToCart(product));

  // Three cases: true offers the product, false shows the out-of-stock label, and undefined, where
  // there is no stock record, does neither. Hence the strict comparison with false below.
  const inStock = product.inventoryStock?.inStock;
  // A product with grouped parts gets no cart button here; its shopper goes on through the details
  // button, which is always there.
  const canBeAdded = inStock && !product.groupedProducts?.length;
  return (
    <>
      {inStock === false && (
        <View style={[styles.button, styles.outOfStock]}>
          <VelmoraText variant="xxxsmall" mediumText color={palette.red}>
            {texts.outOfStock}
          </VelmoraText>
        </View>
      )}
      <View style={styles.buttons}>
        {canBeAdded && !showAddToCartButton && (
          <SmallButton
            type="with-loader"
            label={texts.button}
            variant="xxxs11"
            labelColor={palette.white}
            addTocartLoader={isAdding}
            onPress={add}
            labelStyle={styles.label}
            extraStyle={[styles.button, styles.add]}
          />
        )}
        <SmallButton
          type="with-loader"
          label={texts.viewDetails}
          variant="xxs13"
          onPress={() => openProductPage(product)}
          labelStyle={styles.label}
          extraStyle={styles.button}
        />
      </View>
    </>
  );
}

/**
 * Each tap asks for one more piece rather than setting the quantity to 1. The cart receives the
 * product's `_id` as its SKU, and the whole product goes along for the confirmation sheet and for
 * analytics.
 */
const addToCart = (product: ProductDetail) =>
  addProductToCart(
    { sku: product._id, qty: 1 },
    {
      quantityMode: 'increase',
      sheet: sheetDataFromProduct(product),
      analyticsProduct: { dataDefinition: 'catalog', productData: product },
    },
  );

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    gap: 15,
    padding: 10,
    marginEnd: 12,
    marginBottom: 16,
    borderWidth: 1,
    borderColor: palette.grey_10,
  },
  image: { width: 121, height: 121 },
  details: { flex: 1, justifyContent: 'center', gap: 4 },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  buttons: { flexDirection: 'row', justifyContent: 'space-between' },
  // Long labels wrap on narrow phones.
  button: { width: '48%', height: 'auto', minHeight: 36, padding: 4 },
  label: { textAlign: 'center' },
  add: { backgroundColor: palette.black },
  outOfStock: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: palette.red,
  },
});
