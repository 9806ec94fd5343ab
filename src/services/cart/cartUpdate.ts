import { isPickupCart, isFreeGift, isGiftOffered, findCartItem } from '#/core/cart';
import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { LAST_SEEN_CART, type CartSnapshot } from '#/core/constants/storageKeys';
import { formatList } from '#/core/format';
import type { CartItem, CartOutput, CartShipments } from '#/core/records/cart';
import { logError, warningToast } from '#/core/report';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

import { getExpiredDiscountMessages } from './expiredDiscounts';

type Cart = Partial<CartOutput>;

/** Shows the cart as its service tells it, and says what it has lost by itself. */
export function applyCartUpdate(cart: CartOutput) {
  const before = store.getState().cart.cartData;
  store.dispatch(setCartData(cart));
  const { notCollected, notServed } = wordsOfNow();
  if (hasLostPickup(before, cart)) warningToast(notCollected);
  const services = servicesLost(before, cart);
  if (services.length > 0) warningToast(`${notServed}: ${formatList(services)}`);
  const abroad = lostAbroad(before, cart);
  if (abroad.length > 0) warningToast(`${wordsOfNow().leftBehind}: ${formatList(abroad)}`);
  for (const ending of getExpiredDiscountMessages(before, cart)) warningToast(ending);
  if (before._id) tellOfGifts(noteOf(before), cart);
  // More may happen while the app is closed: the device remembers the cart.
  LAST_SEEN_CART.update((known) => {
    if (!before._id) tellOfGifts(known, cart);
    if (isOrderedElsewhere(known, cart)) warningToast(wordsOfNow().orderedElsewhere);
    return noteOf(cart);
  }).catch(logError);
}

/** Stores do not hand out what has come into the cart. Who asks for a delivery has only that changed. */
function hasLostPickup(before: Cart, after: Cart): boolean {
  const isMore = ({ sku, qty, options }: CartItem) => {
    const line = findCartItem(before, sku);
    return (qty ?? 0) > (line?.qty ?? 0) || (options?.length ?? 0) > (line?.options?.length ?? 0);
  };
  const isSame = before._id === after._id;
  return isSame && isPickupCart(before) && !isPickupCart(after) && !!after.items?.some(isMore);
}

/** What would have been done at home, for goods that are collected now. */
function servicesLost(before: Cart, after: Cart): string[] {
  if (before._id !== after._id || isPickupCart(before) || !isPickupCart(after)) return [];
  return (before.items ?? []).flatMap(({ sku, options }) =>
    findCartItem(after, sku)?.options?.length === 0
      ? (options ?? []).map(({ name }) => name ?? '')
      : [],
  );
}

/** A customer's cart goes along to another country, but not with everything. */
function lostAbroad(before: Cart, after: Cart): string[] {
  const isMoved = before.countryInfo?.code !== after.countryInfo?.code;
  if (before._id !== after._id || !isMoved) return [];
  // Of gifts that are not earned there is more to tell, and delivery times are chosen anew.
  const items = before.items?.filter((line) => !isFreeGift(line) || isGiftOffered(after, line.sku));
  return getMissingSelections({ ...before, items, shipment: null }, after);
}

const noteOf = ({ _id = '', customerId, items }: Cart): CartSnapshot => ({
  cartId: _id,
  customerId,
  goods: (items ?? []).map(({ sku }) => sku),
  names: Object.fromEntries(
    (items ?? []).flatMap((line) =>
      line.sku && isFreeGift(line) ? [[line.sku, nameOf(line)]] : [],
    ),
  ),
});

/**
 * A customer has another cart once the one before is ordered, or none yet. What is ordered here is not
 * noted.
 */
function isOrderedElsewhere(before: CartSnapshot | undefined, cart: Cart): boolean {
  if (!before?.customerId || before.cartId === cart._id) return false;
  const isNext = !cart._id || cart.customerId === before.customerId;
  // What was not paid is back.
  return isNext && !!before.goods?.some((sku) => !findCartItem(cart, sku));
}

/** Why a line can no longer be changed in the cart in which the shopper sees it. */
export function getClosedCartMessage(cart?: Cart): string {
  const seen = noteOf(store.getState().cart.cartData);
  if (cart && isOrderedElsewhere(seen, cart)) return wordsOfNow().orderedElsewhere;
  return cart?._id ? '' : NO_ACTIVE_CART;
}

function tellOfGifts(before: CartSnapshot | undefined, cart: CartOutput) {
  const held = before?.cartId === cart._id ? Object.entries(before.names) : [];
  const lost = held.flatMap(([sku, name]) =>
    // What is still offered was taken out by the shopper, maybe in another tab.
    findCartItem(cart, sku) || isGiftOffered(cart, sku) ? [] : name,
  );
  if (lost.length === 0) return;
  const { giftsNotEarned, giftsNotLeft } = wordsOfNow();
  const isEarned = cart.cartMeta?.freebieInfo?.isFreebieApplicable !== false;
  warningToast(`${isEarned ? giftsNotLeft : giftsNotEarned}: ${formatList(lost)}`);
}

const nameOf = ({ product, sku }: CartItem) => product?.name ?? sku ?? '';

/** Says what a guest had chosen and misses in the customer's cart, and what that brings along. */
export function showMergeWarnings(guest: Cart, merged: Cart) {
  if (!guest.items?.length) return;
  const { leftBehind, fromBefore } = wordsOfNow();
  const lost = getMissingSelections(guest, merged);
  const older = getMissingSelections(merged, guest);
  const news = [
    lost.length > 0 && `${leftBehind}: ${formatList(lost)}`,
    older.length > 0 && `${fromBefore}: ${formatList(older)}`,
  ].filter(Boolean);
  if (news.length > 0) warningToast(news.join('\n'));
}

/** The names of what was chosen in one cart and is not in the other, or not as often. */
export function getMissingSelections(cart: Cart, other: Cart): string[] {
  const kept = new Map(choicesIn(other).map(({ id, count }) => [id, count ?? 1]));
  return choicesIn(cart).flatMap(({ id, name, count }) => {
    const lost = (count ?? 1) - (kept.get(id) ?? 0);
    if (lost <= 0) return [];
    return lost > 1 ? `${lost} × ${name}` : name;
  });
}

interface Choice {
  id: string;
  /** Under which the shopper knows it. */
  name: string;
  count?: number | null;
}

function choicesIn(cart: Cart): Choice[] {
  const { items, coupon, giftCard, tovraReward, wallet, cartMeta } = cart;
  const { assembly, express, time, points, fromWallet, pickup } = wordsOfNow();
  const shipments = (cart.shipment as CartShipments | null)?.items ?? [];
  const choices = [
    ...(items ?? []).flatMap((line) => [
      { id: `goods ${line.sku} ${line.length} ${line.width}`, name: nameOf(line), count: line.qty },
      ...(line.options ?? []).map(({ sku, name }) => ({ id: `service ${line.sku} ${sku}`, name })),
    ]),
    ...(cartMeta?.sellerAssemblyInfo ?? []).map((id) => ({ id: `assembly ${id}`, name: assembly })),
    ...shipments.map(({ shipmentId, selected }) => ({
      id: `time ${shipmentId}`,
      name: selected && (selected.isExpress ? express : time),
    })),
    { id: 'coupon', name: coupon?.code },
    { id: 'gift card', name: giftCard?.giftVoucherNumber },
    { id: 'points', name: tovraReward?.isApplied && points },
    { id: 'wallet', name: wallet?.isApplied && fromWallet },
    { id: 'pickup', name: isPickupCart(cart) && pickup },
  ];
  return choices.filter((choice): choice is Choice => !!choice.name);
}

const words = {
  en: {
    giftsNotEarned: 'Your order no longer qualifies for this free gift',
    giftsNotLeft: 'This free gift is no longer available',
    notCollected:
      'Some items aren’t available for pickup, so we’ve switched your order to home delivery',
    notServed: 'Not available with pickup',
    orderedElsewhere:
      'You ordered the items in this cart on another device. If the payment isn’t completed there, they’ll return to this cart.',
    leftBehind: 'Couldn’t be moved to your cart',
    fromBefore: 'Also in your cart from a previous visit',
    assembly: 'Assembly',
    express: 'Express delivery',
    time: 'Delivery time',
    points: 'Points payment',
    fromWallet: 'Wallet payment',
    pickup: 'Store pickup',
  },
  ar: {
    giftsNotEarned: 'لم يعد طلبك يشمل مجاناً',
    giftsNotLeft: 'لم يعد متوفراً كهدية مجانية مع طلبك',
    notCollected: 'لا يمكن استلام كل هذه المنتجات من المتجر، لذا سيصل طلبك إلى منزلك الآن',
    notServed: 'لا تشمله الطلبات المستلمة من المتجر',
    orderedElsewhere:
      'تم طلب محتويات سلتك من جهاز آخر. وإذا لم يكتمل الدفع هناك، فستجدها هنا من جديد.',
    leftBehind: 'تعذّر نقل ما يلي إلى سلتك',
    fromBefore: 'في سلتك أيضاً من قبل',
    assembly: 'التركيب',
    express: 'التوصيل السريع',
    time: 'موعد التوصيل',
    points: 'الدفع بالنقاط',
    fromWallet: 'الدفع من محفظتك',
    pickup: 'الاستلام من المتجر',
  },
};
const wordsOfNow = () => words[store.getState().auth.language];
