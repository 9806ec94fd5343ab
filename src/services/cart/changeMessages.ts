import { isPickupCart, isFreeGift, isGiftOffered, findCartItem } from '#/core/cart';
import { getCountryName, getCountryData } from '#/core/constants/countries';
import { formatList } from '#/core/format';
import type { CartItem, CartOutput } from '#/core/records/cart';
import { store } from '#/core/store';

import { getMissingSelections } from './selections';

type Cart = Partial<CartOutput>;

/** Explains what a change of the delivery method or the country has removed from the cart. */
export function getCartChangeMessages(before: Cart, after: Cart): string[] {
  if (before._id !== after._id) return [];
  const text = texts[store.getState().auth.language];
  const services = getServicesLostToPickup(before, after);
  const unavailable = getSelectionsLostAbroad(before, after);
  const reason = text.unavailableIn(getStoreCountryName(), unavailable.length);
  return [
    hasLostPickup(before, after) && text.switchedToDelivery,
    services.length > 0 && `${text.servicesUnavailable}: ${formatList(services)}`,
    unavailable.length > 0 && `${reason}: ${formatList(unavailable)}`,
  ].filter((message) => message !== false);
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
  return isPickupCart(before) && !isPickupCart(after) && !!after.items?.some(hasMore);
}

function getServicesLostToPickup(before: Cart, after: Cart): string[] {
  if (isPickupCart(before) || !isPickupCart(after)) return [];
  return (before.items ?? []).flatMap(({ sku, options }) => {
    const line = findCartItem(after, sku);
    return line && !line.options?.length ? (options ?? []).map(({ name }) => name ?? '') : [];
  });
}

/** Customers keep their cart when they change the country, except for what isn’t available there. */
function getSelectionsLostAbroad(before: Cart, after: Cart): string[] {
  if (before.countryInfo?.code === after.countryInfo?.code) return [];
  // Gifts that no longer qualify have their own message, and delivery times are always reset.
  const items = before.items?.filter((line) => !isFreeGift(line) || isGiftOffered(after, line.sku));
  return getMissingSelections({ ...before, items, shipment: null }, after);
}

const texts = {
  en: {
    switchedToDelivery:
      'Some items aren’t available for pickup, so we’ve switched your order to home delivery',
    servicesUnavailable: 'Not available with pickup',
    unavailableIn: (country: string, count: number) =>
      `Removed from your cart because ${count > 1 ? 'they aren’t' : 'it isn’t'} available in ${country === 'UAE' ? 'the UAE' : country}`,
  },
  ar: {
    switchedToDelivery: 'لا يمكن استلام كل هذه المنتجات من المتجر، لذا سيصل طلبك إلى منزلك الآن',
    servicesUnavailable: 'لا تشمله الطلبات المستلمة من المتجر',
    unavailableIn: (country: string) => `أزلنا من سلتك ما لا يتوفر في ${country}`,
  },
};
