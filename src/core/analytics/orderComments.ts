import type { PaymentMethodRecord } from '#/core/records/cart';

/** The device and the road to the order, as the order service keeps them with it. */
export async function getOrderComments(_order: {
  /** Tokens of the orders that were placed from the same checkout before. */
  previousOrdersNumbers?: string[];
  selectedPaymentItem?: Pick<PaymentMethodRecord, 'code'> | null;
  isClickAndCollect?: boolean;
  isGiftCard?: boolean;
}): Promise<string> {
  return '';
}
