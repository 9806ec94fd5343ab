import type { CartOutput } from '#/core/records/cart';
import { errorToast } from '#/core/report';
import { store } from '#/core/store';
import { amountToPay } from '#/screens/cart/summary/charges';

type Cart = Partial<CartOutput>;

/** What is agreed to with an order, whichever way it is paid. */
const termsOf = (cart: Cart) => ({
  goods: cart.items?.map(({ sku, qty, length, width, options, product }) => {
    const services = options?.map((service) => service.sku);
    return { sku, qty, length, width, services, price: product?.cart?.grandTotal };
  }),
  delivery: cart.deliveryMethod?.code,
  times: cart.shipment?.items?.flatMap(({ selected }) => selected?.timeId ?? []) ?? [],
  assembly: cart.cartMeta?.sellerAssemblyInfo,
  total: amountToPay(cart, { paymentUnSelected: true }).toPay.toFixed(3),
});

/** Prices, balances and other tabs move while a checkout stands open. */
export const hasSameTerms = (one: Cart, other: Cart) =>
  JSON.stringify(termsOf(one)) === JSON.stringify(termsOf(other));

const orderHasChanged = {
  en: 'Your order has changed. Please check it before you place it.',
  ar: 'تغيّر طلبك. يرجى مراجعته قبل تأكيده.',
};

export const tellOfChange = () => errorToast(orderHasChanged[store.getState().auth.language]);
