import { includesFreeGift, isGiftOffered, findCartItem } from '#/core/cart';
import { NO_ACTIVE_CART } from '#/core/constants/errors';
import type { CartSnapshot } from '#/core/constants/storageKeys';
import { formatList } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';

import { RejectedError } from '../clients/result';
import { getItemName, getSelectionIds } from './selections';

type Cart = Partial<CartOutput>;

export const toSnapshot = (cart: Cart): CartSnapshot => ({
  cartId: cart._id ?? '',
  customerId: cart.customerId,
  country: cart.country,
  goods: (cart.items ?? []).flatMap(({ sku, qty }) => Array.from({ length: qty ?? 1 }, () => sku)),
  selections: getSelectionIds({ ...cart, shipment: null, deliveryMethod: null }),
  names: Object.fromEntries(
    (cart.items ?? []).flatMap((line) =>
      line.sku && includesFreeGift(line) ? [[line.sku, getItemName(line)]] : [],
    ),
  ),
});

/**
 * Once a cart is ordered, the customer gets a new one. Ordering on this device removes the
 * snapshot, so a different cart means that the order was placed on another device.
 */
function isOrderedOnOtherDevice(before: CartSnapshot | undefined, cart: Cart): boolean {
  if (!before?.customerId || before.cartId === cart._id) return false;
  // Each country may have its own cart.
  if (before.country !== (cart.country ?? store.getState().auth.country)) return false;
  const isNext = !cart._id || cart.customerId === before.customerId;
  const selections = getSelectionIds(cart);
  // An unpaid order returns everything to the cart.
  const isReturned =
    !hasFewerItems(cart, before.goods) &&
    (before.selections ?? []).every((id) => selections.includes(id));
  return isNext && !isReturned;
}

const hasFewerItems = ({ items = [] }: Cart, goods: CartSnapshot['goods'] = []) =>
  goods.some((sku) => {
    const lines = (items ?? []).filter((line) => line.sku === sku);
    const quantity = lines.reduce((sum, { qty }) => sum + (qty ?? 1), 0);
    return quantity < goods.filter((each) => each === sku).length;
  });

export const getOrderedMessages = (before: CartSnapshot | undefined, cart: Cart): string[] =>
  isOrderedOnOtherDevice(before, cart) ? [getTexts().orderedOnOtherDevice] : [];

/** Thrown if the lines of the displayed cart can’t be changed any more. */
export class ClosedCartError extends RejectedError {
  isAppMessage = true;
  constructor(cart?: Cart) {
    super(getClosedCartMessage(cart));
  }
}

function getClosedCartMessage(cart?: Cart): string {
  const displayed = toSnapshot(store.getState().cart.cartData);
  if (cart && isOrderedOnOtherDevice(displayed, cart)) return getTexts().orderedOnOtherDevice;
  return cart?._id ? getTexts().cartReplaced : NO_ACTIVE_CART;
}

/** Names the free gifts that were removed, unless the customer did that. */
export function getLostGiftMessages(before: CartSnapshot | undefined, cart: Cart): string[] {
  if (!before || before.cartId !== cart._id) return [];
  const lost = Object.entries(before.names).flatMap(([sku, name]) => {
    const line = findCartItem(cart, sku);
    const isFree = !!line && includesFreeGift(line);
    // A gift that is still offered was removed by the customer, maybe in another tab.
    return isFree || isGiftOffered(cart, sku) ? [] : name;
  });
  if (lost.length === 0) return [];
  const { giftNotEarned, giftUnavailable } = getTexts();
  const isEarned =
    !!cart.items?.length && cart.cartMeta?.freebieInfo?.isFreebieApplicable !== false;
  const reason = isEarned ? giftUnavailable : giftNotEarned;
  return [`${reason(lost.length)}: ${formatList(lost)}`];
}

const texts = {
  en: {
    giftNotEarned: (count: number) =>
      `Your order no longer qualifies for ${count > 1 ? 'these free gifts' : 'this free gift'}`,
    giftUnavailable: (count: number) =>
      count > 1
        ? 'These free gifts are no longer available'
        : 'This free gift is no longer available',
    orderedOnOtherDevice:
      'You may have ordered the items in this cart on another device. If the payment isn’t completed there, they’ll return to this cart.',
    cartReplaced: 'Your cart has changed. Check your items and try again.',
  },
  ar: {
    giftNotEarned: () => 'لم يعد طلبك يشمل مجاناً',
    giftUnavailable: () => 'لم يعد متوفراً كهدية مجانية مع طلبك',
    orderedOnOtherDevice:
      'ربما طلبت محتويات سلتك من جهاز آخر. وإذا لم يكتمل الدفع هناك، فستجدها هنا من جديد.',
    cartReplaced: 'تغيّرت سلتك. يرجى مراجعة منتجاتك والمحاولة مجدداً.',
  },
};
const getTexts = () => texts[store.getState().auth.language];
