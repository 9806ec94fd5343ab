import type { Address } from '#/core/records/address';
import type { PaymentMethodRecord } from '#/core/records/cart';

/** The order details that payment methods depend on. */
export interface PaymentContext {
  total: number;
  country: string;
  isClickAndCollect: boolean;
  address?: Address;
}

/** `limits` are those of the cart service. */
export type AvailabilityRule = (order: PaymentContext, limits: PaymentMethodRecord) => boolean;

/** Inclusive limits, which the cart service can override. */
export const totalBetween =
  (min: number, max: number): AvailabilityRule =>
  ({ total }, { minAmount, maxAmount }) =>
    total >= (minAmount ?? min) && total <= (maxAmount ?? max);

/** Cash on delivery isn’t available in Salalah. */
export const isCashOnDeliveryAvailable: AvailabilityRule = ({
  country,
  isClickAndCollect,
  address,
}) => !isClickAndCollect && !(country === 'om' && isInSalalah(address));

function isInSalalah({ city, region, address1 }: Address = {}): boolean {
  const names = ['Salalah', 'صلالة'];
  return names.some((name) => city === name || region === name || address1?.includes(name));
}
