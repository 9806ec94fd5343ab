import { FREE_GIFT } from '#/core/constants/componentKeys';
import { SCREEN_NAME_MY_CART } from '#/core/constants/screens';
import type { CartOutput } from '#/core/records/cart';
import type { PlpBlock, ProductList, ProductListItem } from '#/core/records/listing';
import { useConfig } from '#/core/settings';
import { useAppSelector } from '#/core/store';

const switches = {
  enableFreebiee: false,
  /** The gift is shown once this share of the sum is spent. */
  percentageToShowTheMycartStrip: 0.3,
};

export interface Gift {
  product: ProductListItem;
  qty: number;
}

interface FreeGiftOffer {
  /** The offer runs, and the cart is near enough to tell of it. */
  isShown: boolean;
  /** The cart has reached the sum. */
  isReached: boolean;
  /** The gifts can be put into the cart now. */
  isReady: boolean;
  gifts: Gift[];
  /** What is to go into the cart; some of it may be missing in the list of products. */
  itemsToAdd: { sku: string; qty: number; name?: string | null }[];
}

export function getFreeGiftOffer(
  { cartMeta, grandTotal }: Partial<CartOutput>,
  list: ProductList | null,
  { enableFreebiee, percentageToShowTheMycartStrip }: typeof switches,
): FreeGiftOffer {
  const offer = cartMeta?.freebieInfo;
  const skus = (offer?.productSkus ?? []).flatMap(({ sku, qty }) =>
    sku && qty && qty > 0 ? [{ sku, qty }] : [],
  );
  const total = grandTotal ?? NaN;
  const sumToSpend = (offer?.priceLeftToAddFreebie ?? NaN) + total;
  const share = Number(percentageToShowTheMycartStrip) || 0.3;
  // A gift with a price of its own is no gift.
  const isActive = enableFreebiee && skus.length > 0 && !(Number(offer?.freebiePrice) > 0);

  const isReached = offer?.isFreebieApplicable === true;
  const gifts = (list?.blocks ?? []).flatMap((block) => {
    const product = productOf(block);
    const qty = skus.find(({ sku }) => sku === product?.sku)?.qty;
    return product && qty ? [{ product, qty }] : [];
  });
  return {
    isShown: isActive && total > sumToSpend * share,
    isReached,
    isReady: isActive && isReached && gifts.length > 0,
    gifts,
    itemsToAdd: skus.map((wish) => ({ ...wish, name: nameIn(gifts, wish.sku) })),
  };
}

const nameIn = (gifts: Gift[], sku: string) =>
  gifts.find(({ product }) => product.sku === sku)?.product.fields?.name;

const productOf = (block: PlpBlock) => block?.columns?.[0]?.product;

export function useFreeGiftOffer(): FreeGiftOffer {
  const cartData = useAppSelector((state) => state.cart.cartData);
  const freeGiftItems = useAppSelector((state) => state.cart.freeGiftItems);
  return getFreeGiftOffer(
    cartData,
    freeGiftItems,
    useConfig(SCREEN_NAME_MY_CART, FREE_GIFT, switches),
  );
}
