import { DEFAULT_SELLER } from '#/core/constants/limits';
import type { CartOutput } from '#/core/records/cart';

/** A seller’s shipping charge, and the items it applies to. */
export interface SellerShippingInfo {
  sellerId: string;
  name: string;
  orderTotal: number;
  /** NaN if unknown, 0 if free. */
  totalShippingCharge: number;
  freeShippingApplicableAbove: number;
  shippingApplicableBelow: number;
  /** "WH" for large items from the warehouse, "CR" for small ones by courier. */
  deliveryMode: string | null;
  orderItems: string[];
}

export function getSellerShipping({ cartMeta, items }: Partial<CartOutput>) {
  const sellers = (cartMeta?.sellers ?? []).map((seller): SellerShippingInfo => ({
    sellerId: seller.sellerId ?? '',
    name: seller.sellerInfo?.name ?? '',
    orderTotal: seller.orderTotal ?? 0,
    totalShippingCharge: seller.totalShippingCharge ?? NaN,
    freeShippingApplicableAbove: seller.freeShippingApplicableAbove ?? 0,
    shippingApplicableBelow: seller.shippingApplicableBelow ?? 0,
    deliveryMode: seller.deliveryMode ?? null,
    orderItems: (items ?? [])
      .filter(({ product }) => product?.coreFields?.supplierInfo?.code === seller.sellerId)
      .map(({ product }) => product?.name ?? ''),
  }));
  return {
    others: sellers.filter(({ sellerId }) => sellerId !== DEFAULT_SELLER),
    own: sellers.find(({ sellerId }) => sellerId === DEFAULT_SELLER),
  };
}
