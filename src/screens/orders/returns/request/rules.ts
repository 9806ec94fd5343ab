import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import type { OrderLine, OrderRecord } from '#/core/records/orders';

import type { SelectionOption } from '../../claims/SelectionSheet';

/** The quantity that hasn’t been returned yet. */
export const getReturnableQty = ({ qtyOrdered, qtyReturn }: OrderLine) =>
  toInteger(qtyOrdered) - toInteger(qtyReturn);

/** The number of returned items of a product in the order. */
export const getReturnedQty = (order: OrderRecord, { sku }: OrderLine) =>
  (order.shippingItemsInfo?.shipments ?? [])
    .flatMap(({ items = [] }) => items)
    .reduce((qty, line) => qty + (line.sku === sku ? toInteger(line.qtyReturn) : 0), 0);

const toInteger = (value: string | number = 0) => Number.parseInt(String(value), 10) || 0;

/**
 * Cash and wallet payments can’t be refunded to the original payment method. Items of mode 2 with an
 * airway bill can’t be exchanged.
 */
export function getReturnResolutions(
  line: OrderLine,
  order: OrderRecord,
  modes: SelectionOption[],
): SelectionOption[] {
  const isRefundable =
    order.paymentInfo?.paymentMode !== PAYMENT_TYPE_CASHONDELIVERY &&
    !(Number(order.walletRedeemInfo?.redeemedAmount) > 0);
  const isExchangeable = line.itemMode !== '2' || typeof line.awbNumber !== 'string';
  const allowed = ['wallet', isRefundable && 'refund', isExchangeable && 'exchange'];
  return modes.filter(({ value }) => !!value && allowed.includes(value));
}
