import type { CartOutput } from '#/core/records/cart';

import type { OrderSummarySection } from './texts';

type Cart = Partial<CartOutput>;

/** Where the summary is displayed, and what has been selected there. */
export interface SummaryState {
  /** In the cart, the total excludes the payment charge. */
  isFromCart?: boolean;
  paymentUnSelected?: boolean;
  isCashonDelivery?: boolean;
  hideShippingAndHandlingFee?: boolean;
}

export const shippingAmount = ({ cartMeta }: Cart): number =>
  sum(cartMeta?.sellers, ({ totalShippingCharge }) => totalShippingCharge);

const sum = <Item>(items: Item[] | null | undefined, getAmount: (item: Item) => unknown): number =>
  (items ?? []).reduce((total, item) => total + (Number(getAmount(item)) || 0), 0);

export function isChargeShown(
  { id, conditions, hideInCartV2 }: OrderSummarySection,
  value: unknown,
  state: SummaryState,
): boolean {
  if (hideInCartV2 && state.isFromCart) return false;
  if (conditions?.hideIfZeroAmount && value === 0) return false;
  switch (id) {
    case 'cod_charge':
      return !!state.isCashonDelivery && !state.paymentUnSelected;
    case 'payment_charges':
      return !state.isCashonDelivery && !state.paymentUnSelected && !!value;
    case 'shipping_amount':
      return !state.hideShippingAndHandlingFee;
    // Each coupon has a row of its own.
    case 'discount_amount':
      return false;
    default:
      return true;
  }
}

/** The amount to pay, the savings, and the amount before savings. */
export function getAmountToPay(cart: Cart, { isFromCart, paymentUnSelected }: SummaryState) {
  const grandTotal = Number(cart.grandTotal) || 0;
  const charge = Number(cart.paymentMethod?.charge) || 0;
  const toPay = isFromCart || paymentUnSelected ? grandTotal - charge : grandTotal;
  const youSaved =
    (Number(cart.discountApplied) || 0) + Math.abs(Number(cart.cartMeta?.couponDiscount) || 0);
  return { toPay, youSaved, before: toPay + youSaved };
}
