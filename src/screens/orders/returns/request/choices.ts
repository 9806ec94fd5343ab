import { PAYMENT_TYPE_CASHONDELIVERY } from '#/core/constants/payments';
import type { OrderLine, OrderRecord } from '#/core/records/orders';

import type { SelectionOption } from '../../claims/SelectionSheet';

/** How many pieces of a line can still be sent back. */
export const getReturnableQty = ({ qtyOrdered, qtyReturn }: OrderLine) =>
  wholeNumber(qtyOrdered) - wholeNumber(qtyReturn);

const wholeNumber = (value: string | number = 0) => Number.parseInt(String(value), 10) || 0;

/**
 * What a shopper can have for the goods. Cash and what came from the wallet cannot go back the way
 * it was paid, nor can money whose way nobody knows; what one carrier took along is not exchanged.
 */
export function getReturnResolutions(
  line: OrderLine,
  order: OrderRecord | undefined,
  modes: SelectionOption[],
): SelectionOption[] {
  const isPaidBack =
    !!order &&
    order.paymentInfo?.paymentMode !== PAYMENT_TYPE_CASHONDELIVERY &&
    !(Number(order.walletRedeemInfo?.redeemedAmount) > 0);
  const isExchanged = line.itemMode !== '2' || typeof line.awbNumber !== 'string';
  const open = ['wallet', isPaidBack && 'refund', isExchanged && 'exchange'];
  return modes.filter(({ value }) => !!value && open.includes(value));
}
