import { newId, requireCustomer } from '../customers';
import type { Caller } from '../customers';
import { ApiError, defineState } from '../state';
import type { Shop } from '../state';
import type { Address, Country } from '../types';
import { withoutGifts } from './gift';
import { isSameItem, setCartLines } from './lines';
import type { CartLine } from './pricing';

export interface Cart {
  _id: string;
  customerId?: string;
  country: Country;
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
  times?: Record<string, { day: string; time: string }>;
  giftCard?: string;
  usesPoints?: boolean;
  usesWallet?: boolean;
  /** Ordered carts are read-only. */
  isOrdered?: boolean;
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

/** Finds a customer’s cart by their session, and a guest’s by its ID. */
export function findCart(customerContext: CustomerContext, id?: string | null): Cart {
  const { shop, country, bearer } = customerContext;
  const cart = bearer
    ? findOrCreateCustomerCart(shop, requireCustomer(customerContext)._id, country)
    : carts(shop).get(id ?? '');
  if (!cart || cart.isOrdered || (cart.customerId && !bearer)) throw new ApiError(CART_NOT_FOUND);
  if (cart.country !== country) changeCountry(cart, country);
  return cart;
}

/** Like `findCart`, but creates a cart for new guests. */
export const findOrCreateCart = (customerContext: CustomerContext, id?: string | null): Cart =>
  customerContext.bearer || id
    ? findCart(customerContext, id)
    : createCart(customerContext.shop, customerContext.country);

const findOpenCart = (shop: Shop, customerId: string): Cart | undefined =>
  [...carts(shop).values()].find((cart) => cart.customerId === customerId && !cart.isOrdered);

const findOrCreateCustomerCart = (shop: Shop, customerId: string, country: Country): Cart =>
  findOpenCart(shop, customerId) ?? createCart(shop, country, customerId);

/** Keeps ordered carts, which the orders refer to. */
export const deleteOpenCart = (shop: Shop, customerId: string) =>
  carts(shop).delete(findOpenCart(shop, customerId)?._id ?? '');

function createCart(shop: Shop, country: Country, customerId?: string): Cart {
  const cart: Cart = {
    _id: newId(),
    customerId,
    country,
    lines: [],
    delivery: 'duduzov',
    assemblySellers: [],
  };
  carts(shop).set(cart._id, cart);
  return cart;
}

/** Resets everything that depends on the country. */
function changeCountry(cart: Cart, country: Country) {
  Object.assign(cart, {
    country,
    lines: withoutGifts(cart.lines),
    delivery: 'duduzov',
    address: undefined,
    storeCode: undefined,
    payment: undefined,
    card: undefined,
    times: undefined,
    giftCard: undefined,
  } satisfies Partial<Cart>);
}

/** The guest’s cart replaces the customer’s, and gets the items that only the latter had. */
export function mergeCarts(customerContext: CustomerContext, guestCartId: string): Cart {
  const { shop } = customerContext;
  const { _id: customerId } = requireCustomer(customerContext);
  const cart = findCart({ ...customerContext, bearer: '' }, guestCartId);
  const otherLines = findCart(customerContext).lines.filter(
    (line) => !cart.lines.some((each) => isSameItem(each, line)),
  );
  deleteOpenCart(shop, customerId);
  cart.customerId = customerId;
  setCartLines(shop, cart, [...cart.lines, ...otherLines]);
  return cart;
}
