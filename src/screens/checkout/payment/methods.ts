import {
  PAYMENT_TYPE_CASHEW,
  PAYMENT_TYPE_CASHONDELIVERY,
  PAYMENT_TYPE_FREE,
  PAYMENT_TYPE_TAMARA,
} from '#/core/constants/payments';
import type { PaymentMethodRecord } from '#/core/records/cart';
import type { GuestShippingAddress } from '#/core/records/customer';

/** The methods that the app can settle so far. The others are shown, and cannot be chosen. */
const settled = new Set([PAYMENT_TYPE_CASHONDELIVERY, PAYMENT_TYPE_FREE]);
export const canBeChosen = ({ code }: PaymentMethodRecord) => settled.has(code ?? '');

interface Circumstances {
  total: number;
  country: string;
  isClickAndCollect: boolean;
  address?: GuestShippingAddress;
}

/** What is shown of the methods that the cart offers, in their order. */
export const shownMethods = (methods: PaymentMethodRecord[], circumstances: Circumstances) =>
  methods.filter((method) => isShown(method, circumstances));

const limits: Partial<Record<string, { min: number; max: number }>> = {
  [PAYMENT_TYPE_TAMARA]: { min: 200, max: 5000 },
  [PAYMENT_TYPE_CASHEW]: { min: 200, max: 15000 },
};

function isShown(
  { code, minAmount, maxAmount }: PaymentMethodRecord,
  { total, country, isClickAndCollect, address }: Circumstances,
): boolean {
  const limit = limits[code ?? ''];
  if (limit && (total < (minAmount ?? limit.min) || total > (maxAmount ?? limit.max))) return false;
  if (code !== PAYMENT_TYPE_CASHONDELIVERY) return true;
  return !isClickAndCollect && !(country === 'om' && isInSalalah(address));
}

/** No cash is taken there. */
function isInSalalah({ city, region, address1 }: GuestShippingAddress = {}): boolean {
  const names = ['Salalah', 'صلالة'];
  return names.some((name) => city === name || region === name || address1?.includes(name));
}
