import { getAssemblySellerIds } from '#/core/cart';
import type { CartOutput } from '#/core/records/cart';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { getAmountToPay } from '#/screens/cart/summary/charges';

type Cart = Partial<CartOutput>;

/**
 * Prices, balances and time slots can change while the checkout is open. Ignores the payment
 * method’s charge.
 */
export const hasSameTotalAndSlots = (cart: Cart, displayedCart: Cart) =>
  isEqualBy(getTotalAndSlots, cart, displayedCart);

export const isSameOrder = (cart: Cart, displayedCart: Cart) =>
  hasSameTotalAndSlots(cart, displayedCart) && isEqualBy(getContents, cart, displayedCart);

/** Ignores what one of the carts lacks, because not every response is complete. */
function isEqualBy(select: (cart: Cart) => object, one: Cart, other: Cart) {
  const [values = [], others = []] = [one, other].map((cart) =>
    Object.values(select(cart)).map((value) => JSON.stringify(value)),
  );
  return values.every((value, index) => !value || !others[index] || value === others[index]);
}

const getTotalAndSlots = (cart: Cart) => ({
  total: getAmountToPay(cart, { paymentUnSelected: true }).toPay.toFixed(3),
  // The times’ IDs may be new in each response.
  times: cart.shipment?.items
    ?.flatMap(({ selected }) => (selected?.timeId ? `${selected.date} ${selected.timeLabel}` : []))
    .sort(),
});

const getContents = ({ items, deliveryMethod, paymentMethod, cartMeta, ...cart }: Cart) => ({
  items: (items ?? [])
    .map(({ sku, qty, length, width, options, product }) => {
      const services = options?.map((service) => service.sku).sort();
      return JSON.stringify([sku, qty, length, width, services, product?.cart?.grandTotal]);
    })
    .sort(),
  assembly: getAssemblySellerIds({ cartMeta }).sort(),
  delivery: deliveryMethod?.code,
  payment: paymentMethod && [paymentMethod.code, paymentMethod.charge],
  // Compared separately, as they can offset each other without changing the total.
  redeemed: [cart.giftCard, cart.tovraReward, cart.wallet].map(
    (discount) => discount?.redeemedAmount || 0,
  ),
});

const orderChangedTexts = {
  en: 'Your order has changed. Please review it before you place it.',
  ar: 'تغيّر طلبك. يرجى مراجعته قبل تأكيده.',
};

export const showOrderChangedToast = () =>
  errorToast(orderChangedTexts[store.getState().auth.language]);
