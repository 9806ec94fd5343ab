import { isPickupCart, isFreeGift, isGiftOffered, findCartItem } from '#/core/cart';
import { getCountryName, getCountryData } from '#/core/constants/countries';
import { NO_ACTIVE_CART } from '#/core/constants/errors';
import { LAST_SEEN_CART, type CartSnapshot } from '#/core/constants/storageKeys';
import { formatList } from '#/core/format';
import type { CartItem, CartOutput, CartShipments } from '#/core/records/cart';
import { logError, warningToast } from '#/core/report';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

import { getExpiredDiscountMessages } from './expiredDiscounts';

type Cart = Partial<CartOutput>;

/** Stores the cart and shows what has changed in it automatically. */
export function applyCartUpdate(cart: CartOutput) {
  const previous = store.getState().cart.cartData;
  store.dispatch(setCartData(cart));
  const text = getTexts();
  if (hasLostPickup(previous, cart)) warningToast(text.switchedToDelivery);
  const services = getServicesLostToPickup(previous, cart);
  if (services.length > 0) warningToast(`${text.servicesUnavailable}: ${formatList(services)}`);
  const unavailable = getSelectionsLostAbroad(previous, cart);
  if (unavailable.length > 0) {
    const reason = text.unavailableIn(getStoreCountryName(), unavailable.length);
    warningToast(`${reason}: ${formatList(unavailable)}`);
  }
  for (const message of getExpiredDiscountMessages(previous, cart)) warningToast(message);
  if (previous._id) showLostGifts(toSnapshot(previous), cart);
  // On the first load, the persisted snapshot shows what has changed while the app was closed.
  LAST_SEEN_CART.update((snapshot) => {
    if (!previous._id) showLostGifts(snapshot, cart);
    if (isOrderedOnOtherDevice(snapshot, cart)) warningToast(text.orderedOnOtherDevice);
    return toSnapshot(cart);
  }).catch(logError);
}

function getStoreCountryName() {
  const { country, language } = store.getState().auth;
  const record = getCountryData({ country });
  return record ? getCountryName(record, language) : '';
}

/** True if an added item or service switched the order to home delivery, not the customer. */
function hasLostPickup(before: Cart, after: Cart): boolean {
  const hasMore = ({ sku, qty, options }: CartItem) => {
    const line = findCartItem(before, sku);
    return (qty ?? 0) > (line?.qty ?? 0) || (options?.length ?? 0) > (line?.options?.length ?? 0);
  };
  const isSameCart = before._id === after._id;
  return isSameCart && isPickupCart(before) && !isPickupCart(after) && !!after.items?.some(hasMore);
}

function getServicesLostToPickup(before: Cart, after: Cart): string[] {
  if (before._id !== after._id || isPickupCart(before) || !isPickupCart(after)) return [];
  return (before.items ?? []).flatMap(({ sku, options }) =>
    findCartItem(after, sku)?.options?.length === 0
      ? (options ?? []).map(({ name }) => name ?? '')
      : [],
  );
}

/** Customers keep their cart when they change the country, except for what isn’t available there. */
function getSelectionsLostAbroad(before: Cart, after: Cart): string[] {
  const hasMoved = before.countryInfo?.code !== after.countryInfo?.code;
  if (before._id !== after._id || !hasMoved) return [];
  // Gifts that no longer qualify have their own message, and delivery times are always reset.
  const items = before.items?.filter((line) => !isFreeGift(line) || isGiftOffered(after, line.sku));
  return getMissingSelections({ ...before, items, shipment: null }, after);
}

const toSnapshot = ({ _id = '', customerId, items }: Cart): CartSnapshot => ({
  cartId: _id,
  customerId,
  goods: (items ?? []).map(({ sku }) => sku),
  names: Object.fromEntries(
    (items ?? []).flatMap((line) =>
      line.sku && isFreeGift(line) ? [[line.sku, getName(line)]] : [],
    ),
  ),
});

/**
 * Once a cart is ordered, the customer gets a new one. Ordering on this device removes the
 * snapshot, so a different cart means that the order was placed on another device.
 */
function isOrderedOnOtherDevice(before: CartSnapshot | undefined, cart: Cart): boolean {
  if (!before?.customerId || before.cartId === cart._id) return false;
  const isNext = !cart._id || cart.customerId === before.customerId;
  // An unpaid order returns its items to the cart.
  return isNext && !!before.goods?.some((sku) => !findCartItem(cart, sku));
}

/** Why the lines of the displayed cart can’t be changed any more. */
export function getClosedCartMessage(cart?: Cart): string {
  const displayed = toSnapshot(store.getState().cart.cartData);
  if (cart && isOrderedOnOtherDevice(displayed, cart)) return getTexts().orderedOnOtherDevice;
  return cart?._id ? '' : NO_ACTIVE_CART;
}

function showLostGifts(before: CartSnapshot | undefined, cart: CartOutput) {
  const gifts = before?.cartId === cart._id ? Object.entries(before.names) : [];
  const lost = gifts.flatMap(([sku, name]) =>
    // A gift that is still offered was removed by the customer, maybe in another tab.
    findCartItem(cart, sku) || isGiftOffered(cart, sku) ? [] : name,
  );
  if (lost.length === 0) return;
  const { giftNotEarned, giftUnavailable } = getTexts();
  const isEarned = cart.cartMeta?.freebieInfo?.isFreebieApplicable !== false;
  warningToast(`${isEarned ? giftUnavailable : giftNotEarned}: ${formatList(lost)}`);
}

const getName = ({ product, sku }: CartItem) => product?.name ?? sku ?? '';

/** After sign-in: what is missing from the guest’s cart, and what the customer’s cart had already. */
export function showMergeWarnings(guest: Cart, merged: Cart) {
  if (!guest.items?.length) return;
  const { notMoved, fromPreviousVisit } = getTexts();
  const lost = getMissingSelections(guest, merged);
  const older = getMissingSelections(merged, guest);
  const messages = [
    lost.length > 0 && `${notMoved}: ${formatList(lost)}`,
    older.length > 0 && `${fromPreviousVisit}: ${formatList(older)}`,
  ].filter(Boolean);
  if (messages.length > 0) warningToast(messages.join('\n'));
}

/** Names what `cart` has and `other` lacks, or has fewer of. */
export function getMissingSelections(cart: Cart, other: Cart): string[] {
  const otherCounts = new Map(getSelections(other).map(({ id, count }) => [id, count ?? 1]));
  return getSelections(cart).flatMap(({ id, name, count }) => {
    const missing = (count ?? 1) - (otherCounts.get(id) ?? 0);
    if (missing <= 0) return [];
    return missing > 1 ? `${missing} × ${name}` : name;
  });
}

interface Selection {
  id: string;
  name: string;
  count?: number | null;
}

/** Everything the customer has selected: items, services, delivery times, discounts and balances. */
function getSelections(cart: Cart): Selection[] {
  const { items, coupon, giftCard, tovraReward, wallet, cartMeta } = cart;
  const text = getTexts();
  const giftCardNumber = giftCard?.giftVoucherNumber;
  const shipments = (cart.shipment as CartShipments | null)?.items ?? [];
  const selections = [
    ...(items ?? []).flatMap((line) => [
      { id: `item ${line.sku} ${line.length} ${line.width}`, name: getName(line), count: line.qty },
      ...(line.options ?? []).map(({ sku, name }) => ({ id: `service ${line.sku} ${sku}`, name })),
    ]),
    ...(cartMeta?.sellerAssemblyInfo ?? []).map((id) => ({
      id: `assembly ${id}`,
      name: text.assembly,
    })),
    ...shipments.map(({ shipmentId, selected }) => ({
      id: `time ${shipmentId}`,
      name: selected && (selected.isExpress ? text.expressDelivery : text.deliveryTime),
    })),
    { id: 'coupon', name: coupon?.code },
    { id: 'gift card', name: giftCardNumber && `${text.giftCard} ${giftCardNumber}` },
    { id: 'points', name: tovraReward?.isApplied && text.points },
    { id: 'wallet', name: wallet?.isApplied && text.wallet },
    { id: 'pickup', name: isPickupCart(cart) && text.pickup },
  ];
  return selections.filter((selection): selection is Selection => !!selection.name);
}

const texts = {
  en: {
    giftNotEarned: 'Your order no longer qualifies for this free gift',
    giftUnavailable: 'This free gift is no longer available',
    switchedToDelivery:
      'Some items aren’t available for pickup, so we’ve switched your order to home delivery',
    servicesUnavailable: 'Not available with pickup',
    orderedOnOtherDevice:
      'You ordered the items in this cart on another device. If the payment isn’t completed there, they’ll return to this cart.',
    unavailableIn: (country: string, count: number) =>
      `Removed from your cart because ${count > 1 ? 'they aren’t' : 'it isn’t'} available in ${country === 'UAE' ? 'the UAE' : country}`,
    notMoved: 'Couldn’t be moved to your cart',
    fromPreviousVisit: 'Also in your cart from a previous visit',
    assembly: 'Assembly',
    expressDelivery: 'Express delivery',
    deliveryTime: 'Delivery time',
    giftCard: 'gift card',
    points: 'Points payment',
    wallet: 'Wallet payment',
    pickup: 'Store pickup',
  },
  ar: {
    giftNotEarned: 'لم يعد طلبك يشمل مجاناً',
    giftUnavailable: 'لم يعد متوفراً كهدية مجانية مع طلبك',
    switchedToDelivery: 'لا يمكن استلام كل هذه المنتجات من المتجر، لذا سيصل طلبك إلى منزلك الآن',
    servicesUnavailable: 'لا تشمله الطلبات المستلمة من المتجر',
    orderedOnOtherDevice:
      'تم طلب محتويات سلتك من جهاز آخر. وإذا لم يكتمل الدفع هناك، فستجدها هنا من جديد.',
    unavailableIn: (country: string) => `أزلنا من سلتك ما لا يتوفر في ${country}`,
    notMoved: 'تعذّر نقل ما يلي إلى سلتك',
    fromPreviousVisit: 'في سلتك أيضاً من قبل',
    assembly: 'التركيب',
    expressDelivery: 'التوصيل السريع',
    deliveryTime: 'موعد التوصيل',
    giftCard: 'بطاقة هدايا',
    points: 'الدفع بالنقاط',
    wallet: 'الدفع من محفظتك',
    pickup: 'الاستلام من المتجر',
  },
};
const getTexts = () => texts[store.getState().auth.language];
