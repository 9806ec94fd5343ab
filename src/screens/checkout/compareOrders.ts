import type { CartOutput } from '#/core/records/cart';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { getAmountToPay } from '#/screens/cart/summary/charges';

type Cart = Partial<CartOutput>;

/**
 * Whether an order still comes to the same amount, whatever the way to pay costs, and at the times that
 * were booked. Prices, balances and other tabs move while a checkout stands open.
 */
export const hasSameTotalAndSlots = (cart: Cart, displayedCart: Cart) =>
  isAlike(termsOf, cart, displayedCart);

/** Whether an order is in everything what the shopper has seen. */
export const isSameOrder = (cart: Cart, displayedCart: Cart) =>
  hasSameTotalAndSlots(cart, displayedCart) && isAlike(contentsOf, cart, displayedCart);

const isAlike = (tell: (cart: Cart) => object, one: Cart, other: Cart) =>
  JSON.stringify(tell(one)) === JSON.stringify(tell(other));

const termsOf = (cart: Cart) => ({
  total: getAmountToPay(cart, { paymentUnSelected: true }).toPay.toFixed(3),
  times: cart.shipment?.items?.flatMap(({ selected }) => selected?.timeId ?? []) ?? [],
});

const contentsOf = ({ items, deliveryMethod, paymentMethod, cartMeta, ...cart }: Cart) => ({
  goods: items?.map(({ sku, qty, length, width, options, product }) => {
    const services = options?.map((service) => service.sku);
    return { sku, qty, length, width, services, price: product?.cart?.grandTotal };
  }),
  assembly: cartMeta?.sellerAssemblyInfo,
  delivery: deliveryMethod?.code,
  payment: [paymentMethod?.code, paymentMethod?.charge],
  // They may pay for each other without any change of the total.
  redeemed: [cart.giftCard, cart.tovraReward, cart.wallet].map((it) => it?.redeemedAmount || 0),
});

const orderHasChanged = {
  en: 'Your order has changed. Please review it before you place it.',
  ar: 'تغيّر طلبك. يرجى مراجعته قبل تأكيده.',
};

export const showOrderChangedToast = () =>
  errorToast(orderHasChanged[store.getState().auth.language]);
