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
  /** The store where a "clickandcollect" cart is picked up. */
  storeCode?: string;
  payment?: string;
  coupon?: string;
  /** First digits of the card being typed: its bank may have an offer. */
  card?: string;
  /** Sellers whose assembly service is taken. */
  assemblySellers: string[];
  /** Once the shopper has reached checkout: the booked delivery time of each shipment. */
  times?: Record<string, DeliverySlot>;
  giftCard?: string;
  usesPoints?: boolean;
  usesWallet?: boolean;
  /** An ordered cart is closed. */
  isOrdered?: boolean;
  /** Its order was not paid: what lies in it waits for its customer to shop in its country again. */
  isAwaitingMerge?: boolean;
  /** The customer into whose cart a guest's one went at sign-in. */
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

export type Shopper = Caller & { country: Country };

export const cartById = (shop: Shop, id = ''): Cart | undefined => carts(shop).get(id);

/** The shopper's open cart: a customer's by who they are, a guest's by its id. */
export function findCart(shopper: Shopper, id?: string | null): Cart {
  const { shop, country } = shopper;
  const cart = shopper.bearer
    ? customersCart(shop, requireCustomer(shopper)._id, country)
    : carts(shop).get(id ?? '');
  if (!cart || cart.isOrdered || cart.mergedInto || (cart.customerId && !shopper.bearer)) {
    throw new ApiError(CART_NOT_FOUND);
  }
  if (cart.country !== country) moveAbroad(cart, country);
  takeBack(shop, cart);
  dropUnavailableLines(shop, cart);
  return cart;
}

/** As `findCart`; a guest who has none yet gets one. */
export const findOrCreateCart = (shopper: Shopper, id?: string | null): Cart =>
  shopper.bearer || id ? findCart(shopper, id) : createCart(shopper.shop, shopper.country);

const customersCart = (shop: Shop, customerId: string, country: Country): Cart =>
  openCartOf(shop, customerId) ?? createCart(shop, country, customerId);

const openCartOf = (shop: Shop, customerId: string) =>
  cartsOf(shop, customerId).find(
    ({ isOrdered, isAwaitingMerge }) => !isOrdered && !isAwaitingMerge,
  );

/** A customer begins a new cart when the one before is ordered. */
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

/** What was not ordered goes with its customer. */
export function deleteCarts(shop: Shop, customerId: string) {
  for (const { _id, isOrdered } of cartsOf(shop, customerId)) {
    if (!isOrdered) carts(shop).delete(_id);
  }
}

/** The goods go along to another country's shop; what was agreed for the old one does not. */
function moveAbroad(cart: Cart, country: Country) {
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

/** Gives back what was ordered and not paid. A customer may have begun another cart since. */
export const reopenCart = (cart: Cart) =>
  Object.assign(cart, { isOrdered: false, isAwaitingMerge: !!cart.customerId });

/** Puts what was given back into the customer's cart, but for what they have ordered since. */
function takeBack(shop: Shop, cart: Cart) {
  const all = cartsOf(shop, cart.customerId).filter(({ country }) => country === cart.country);
  for (const [index, older] of all.entries()) {
    if (!older.isAwaitingMerge) continue;
    const since = all.slice(index).flatMap(({ isOrdered, lines }) => (isOrdered ? lines : []));
    setCartLines(shop, older, linesWithout(older.lines, since));
    if (older.lines.length > 0) mergeCartContents(shop, cart, { newer: cart, older });
    carts(shop).delete(older._id);
  }
}

/** What a guest chose goes into the cart of the customer they signed in as. */
export function mergeCarts(shopper: Shopper, guestCartId: string): Cart {
  const { shop } = shopper;
  const cart = findCart(shopper);
  const guest = carts(shop).get(guestCartId);
  if (guest?.mergedInto === cart.customerId) return cart;
  if (!guest || guest.customerId || guest.mergedInto || guest.isOrdered)
    throw new ApiError(CART_NOT_FOUND);

  if (guest.country !== cart.country) moveAbroad(guest, cart.country);
  mergeCartContents(shop, cart, { newer: guest, older: cart });
  guest.mergedInto = cart.customerId;
  return cart;
}
