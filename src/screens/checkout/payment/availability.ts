import type { Address } from '#/core/records/address';
import type { PaymentMethodRecord } from '#/core/records/cart';

/** What decides how an order can be paid. */
export interface PaymentContext {
  total: number;
  country: string;
  isClickAndCollect: boolean;
  address?: Address;
}

/** Tells whether a method suits an order; `limits` are those of the cart service. */
export type AvailabilityRule = (order: PaymentContext, limits: PaymentMethodRecord) => boolean;

/** For totals from `min` to `max`, both included, unless the service names other limits. */
export const totalBetween =
  (min: number, max: number): AvailabilityRule =>
  ({ total }, { minAmount, maxAmount }) =>
    total >= (minAmount ?? min) && total <= (maxAmount ?? max);

/** Cash changes hands at the shopper's door, except in Salalah. */
export const isCashOnDeliveryAvailable: AvailabilityRule = ({
  country,
  isClickAndCollect,
  address,
}) => !isClickAndCollect && !(country === 'om' && isInSalalah(address));

function isInSalalah({ city, region, address1 }: Address = {}): boolean {
  const names = ['Salalah', 'صلالة'];
  return names.some((name) => city === name || region === name || address1?.includes(name));
}
