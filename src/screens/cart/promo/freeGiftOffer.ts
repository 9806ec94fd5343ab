import { FREE_GIFT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import type { CartOutput } from '#/core/records/cart';
import type { PlpBlock, ProductList, ProductListItem } from '#/core/records/listing';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

import { useFreeGifts } from './useFreeGifts';

const configDefaults = {
  enableFreebiee: false,
  /** The gift is displayed once this share of the required amount is spent. */
  percentageToShowTheMycartStrip: 0.3,
};

export interface Gift {
  product: ProductListItem;
  qty: number;
}

interface FreeGiftOffer {
  /** The promotion is active, and enough of the required amount is spent. */
  isShown: boolean;
  /** The required amount is spent. */
  isReached: boolean;
  /** The gifts can be added to the cart now. */
  isReady: boolean;
  gifts: Gift[];
  /** The gifts to add. Their products may be missing from the product list. */
  itemsToAdd: { sku: string; qty: number; name?: string | null }[];
}

export function getFreeGiftOffer(
  { cartMeta, grandTotal }: Partial<CartOutput>,
  list: ProductList | undefined,
  { enableFreebiee, percentageToShowTheMycartStrip }: typeof configDefaults,
): FreeGiftOffer {
  const offer = cartMeta?.freebieInfo;
  const skus = (offer?.productSkus ?? []).flatMap(({ sku, qty }) =>
    sku && qty && qty > 0 ? [{ sku, qty }] : [],
  );
  const total = grandTotal ?? NaN;
  const requiredAmount = (offer?.priceLeftToAddFreebie ?? NaN) + total;
  const share = Number(percentageToShowTheMycartStrip) || 0.3;
  // A gift that has a price isn’t free.
  const isActive = enableFreebiee && skus.length > 0 && !(Number(offer?.freebiePrice) > 0);

  const isReached = offer?.isFreebieApplicable === true;
  const gifts = (list?.blocks ?? []).flatMap((block) => {
    const product = getProduct(block);
    const qty = skus.find(({ sku }) => sku === product?.sku)?.qty;
    return product && qty ? [{ product, qty }] : [];
  });
  return {
    isShown: isActive && total > requiredAmount * share,
    isReached,
    isReady: isActive && isReached && gifts.length > 0,
    gifts,
    itemsToAdd: skus.map((item) => ({ ...item, name: findName(gifts, item.sku) })),
  };
}

const findName = (gifts: Gift[], sku: string) =>
  gifts.find(({ product }) => product.sku === sku)?.product.fields?.name;

const getProduct = (block: PlpBlock) => block?.columns?.[0]?.product;

export function useFreeGiftOffer(): FreeGiftOffer {
  const cartData = useAppSelector((state) => state.cart.cartData);
  return getFreeGiftOffer(
    cartData,
    useFreeGifts(),
    useConfig(SCREEN_NAME_MY_CART, FREE_GIFT, configDefaults),
  );
}
