import { newId, requireCustomer } from '../customers';
import type { Caller } from '../customers';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Address, Country } from '../types';
import { mergeCartContents } from './merge';
import { dropUnavailableLines, setCartLines, linesWithout } from './lines';
import type { CartLine } from './pricing';
import type { DeliverySlot } from './shipping';

export interface Cart {
  _id: string;
  customerId?: string;
  country: Country;
  createdAt: string;
  updatedAt: string;
  lines: CartLine[];
  email?: string;
  address?: Address;
  delivery: DeliveryMethod;
  /** The store of a "clickandcollect" cart. */
  storeCode?: string;
  payment?: string;
  coupon?: string;
  /** The first digits of the card being entered, for bank offers. */
  card?: string;
  /** IDs of sellers whose assembly service is selected. */
  assemblySellers: string[];
  /** The selected delivery slot of each shipment, once the customer has reached the checkout. */
  times?: Record<string, DeliverySlot>;
  giftCard?: string;
  usesPoints?: boolean;
  usesWallet?: boolean;
  /** Ordered carts are read-only. */
  isOrdered?: boolean;
  /**
   * Reopened after an unpaid order. Merged into the customer’s current cart when they next shop in
   * its country.
   */
  isAwaitingMerge?: boolean;
  /** The ID of the customer whose cart this guest cart was merged into. */
  mergedInto?: string;
}

export const blankAddress: Address = {
  _id: 'guest',
  firstName: '',
  lastName: '',
  telephone: '',
  address1: '',
  city: '',
  region: '',
  country: '',
  countryCode: '',
  latitude: '',
  longitude: '',
};

export type DeliveryMethod = 'duduzov' | 'clickandcollect';

export const CART_NOT_FOUND = "We couldn't find any active cart..!";

const carts = defineState(() => new Map<string, Cart>());

export type CustomerContext = Caller & { country: Country };

export const cartById = (shop: Shop, id = ''): Cart | undefined => carts(shop).get(id);

/** Finds a customer’s open cart by their session, and a guest’s by its ID. */
export function findCart(customerContext: CustomerContext, id?: string | null): Cart {
  const { shop, country } = customerContext;
  const cart = customerContext.bearer
    ? findOrCreateCustomerCart(shop, requireCustomer(customerContext)._id, country)
    : carts(shop).get(id ?? '');
  if (!cart || cart.isOrdered || cart.mergedInto || (cart.customerId && !customerContext.bearer)) {
    throw new ApiError(CART_NOT_FOUND);
  }
  if (cart.country !== country) changeCountry(cart, country);
  mergeReopenedCarts(shop, cart);
  dropUnavailableLines(shop, cart);
  return cart;
}

/** Like `findCart`, but creates a cart for new guests. */
export const findOrCreateCart = (customerContext: CustomerContext, id?: string | null): Cart =>
  customerContext.bearer || id
    ? findCart(customerContext, id)
    : createCart(customerContext.shop, customerContext.country);

const findOrCreateCustomerCart = (shop: Shop, customerId: string, country: Country): Cart =>
  findOpenCart(shop, customerId) ?? createCart(shop, country, customerId);

const findOpenCart = (shop: Shop, customerId: string) =>
  cartsOf(shop, customerId).find(
    ({ isOrdered, isAwaitingMerge }) => !isOrdered && !isAwaitingMerge,
  );

export const deleteOpenCart = (shop: Shop, customerId: string) =>
  carts(shop).delete(findOpenCart(shop, customerId)?._id ?? '');

/** Includes ordered carts. */
const cartsOf = (shop: Shop, customerId?: string): Cart[] =>
  [...carts(shop).values()].filter((cart) => customerId && cart.customerId === customerId);

function createCart(shop: Shop, country: Country, customerId?: string): Cart {
  const now = shop.now().toISOString();
  const cart: Cart = {
    _id: newId(),
    customerId,
    country,
    createdAt: now,
    updatedAt: now,
    lines: [],
    delivery: 'duduzov',
    assemblySellers: [],
  };
  carts(shop).set(cart._id, cart);
  return cart;
}

export const deleteCart = (shop: Shop, { _id }: Cart) => void carts(shop).delete(_id);

/** Keeps ordered carts, which the orders refer to. */
export function deleteCarts(shop: Shop, customerId: string) {
  for (const { _id, isOrdered } of cartsOf(shop, customerId)) {
    if (!isOrdered) carts(shop).delete(_id);
  }
}

/** Keeps items and coupon, but resets everything that depends on the country. */
function changeCountry(cart: Cart, country: Country) {
  Object.assign(cart, {
    country,
    delivery: 'duduzov',
    address: undefined,
    storeCode: undefined,
    payment: undefined,
    card: undefined,
    times: undefined,
    giftCard: undefined,
  } satisfies Partial<Cart>);
}

/**
 * Reopens the cart of an unpaid order. Customers may have started a new one since, so theirs is
 * merged later.
 */
export const reopenCart = (cart: Cart) =>
  Object.assign(cart, { isOrdered: false, isAwaitingMerge: !!cart.customerId });

/**
 * Merges reopened carts into the current one, without items that the customer has ordered since.
 */
function mergeReopenedCarts(shop: Shop, cart: Cart) {
  const customerCarts = cartsOf(shop, cart.customerId).filter(
    ({ country }) => country === cart.country,
  );
  for (const [index, reopenedCart] of customerCarts.entries()) {
    if (!reopenedCart.isAwaitingMerge) continue;
    const orderedSince = customerCarts
      .slice(index)
      .flatMap(({ isOrdered, lines }) => (isOrdered ? lines : []));
    setCartLines(shop, reopenedCart, linesWithout(reopenedCart.lines, orderedSince));
    if (reopenedCart.lines.length > 0)
      mergeCartContents(shop, cart, { newer: cart, older: reopenedCart });
    carts(shop).delete(reopenedCart._id);
  }
}

/** Merges the guest’s cart into the customer’s at sign-in. */
export function mergeCarts(customerContext: CustomerContext, guestCartId: string): Cart {
  const { shop } = customerContext;
  const cart = findCart(customerContext);
  const guest = carts(shop).get(guestCartId);
  if (guest?.mergedInto === cart.customerId) return cart;
  if (!guest || guest.customerId || guest.mergedInto || guest.isOrdered)
    throw new ApiError(CART_NOT_FOUND);

  if (guest.country !== cart.country) changeCountry(guest, cart.country);
  mergeCartContents(shop, cart, { newer: guest, older: cart });
  guest.mergedInto = cart.customerId;
  return cart;
}
