interface CartHeaderProps {
  /** "{num_of_items}" in it stands for `noOfItems`. */
  label?: string;
  noOfItems?: number;
  /** Shows the label as it is, and no way back. */
  isEmptyCartHeader?: boolean;
  headerTitle?: string;
  description?: string;
  headerHeight?: number;
  fromCart?: boolean;
  wishlist?: boolean;
}

export function CartHeader(_props: CartHeaderProps) {
  return null;
}
