import { findCartItem } from '#/core/cart';
import { getCountryData, getCountryName } from '#/core/constants/countries';
import { formatList } from '#/core/format';
import type { CartOutput } from '#/core/records/cart';
import { warningToast } from '#/core/report';
import { store } from '#/core/store';
import { setCartData } from '#/core/store/checkout';

/**
 * Stores a cart returned by the service. Customers keep their cart when they change the country, except
 * for items that aren’t available there, which are named in a toast.
 */
export function storeCart(cart: CartOutput) {
  const previous = store.getState().cart.cartData;
  store.dispatch(setCartData(cart));
  if (previous._id !== cart._id || previous.countryInfo?.code === cart.countryInfo?.code) return;
  const removed = (previous.items ?? []).filter(({ sku }) => !findCartItem(cart, sku));
  if (removed.length === 0) return;
  const names = formatList(removed.map(({ product, sku }) => product?.name ?? sku));
  warningToast(`${getRemovalReason(removed.length)}: ${names}`);
}

function getRemovalReason(count: number) {
  const { country, language } = store.getState().auth;
  const record = getCountryData({ country });
  const name = record ? getCountryName(record, language) : '';
  if (language === 'ar') return `أزلنا من سلتك ما لا يتوفر في ${name}`;
  const subject = count > 1 ? 'they aren’t' : 'it isn’t';
  return `Removed from your cart because ${subject} available in ${name === 'UAE' ? 'the UAE' : name}`;
}
