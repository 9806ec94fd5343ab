interface CartPlaceOrderProps {
  header?: string;
  /** The words before the saving. */
  subLabel?: string;
  currencyCode: string;
  /** What is to be paid, and what it was before the saving: both as finished texts. */
  subTotalWithDiscount: string;
  subTotal: string;
  youSaved: number;
}

export function CartPlaceOrder(_props: CartPlaceOrderProps) {
  return null;
}
