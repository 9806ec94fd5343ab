interface OrderSummaryProps {
  /** The total leaves out what the way of paying costs. */
  isFromCart?: boolean;
  paymentUnSelected?: boolean;
  isCashonDelivery?: boolean;
  hideShippingAndHandlingFee?: boolean;
}

/** What the cart in the store costs, row by row. */
export function OrderSummary(_props: OrderSummaryProps) {
  return null;
}
