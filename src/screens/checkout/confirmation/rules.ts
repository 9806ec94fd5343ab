import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import { formatDeduction, formatMoney } from '#/core/format';
import type { OrderDetails, PlacedShipment } from '#/core/records/orders';
import { getByPath } from '#/core/settings';

import type { ConfirmationTexts, OrderSummaryRow } from './texts';

/** What a row of the summary shows; nothing where there is nothing to tell. */
export function formatSummaryValue(
  order: OrderDetails,
  { id, showEvenZero, type }: OrderSummaryRow,
) {
  const amount = Number(getByPath(order, id)) || 0;
  if (!amount) return showEvenZero || undefined;
  const text = formatMoney(order.currency, amount);
  return type === 'redeem' ? formatDeduction(text) : text;
}

export function getPaymentText(
  { gateway = '', paymentMode, walletRedeemInfo }: OrderDetails,
  wallet: string,
): string {
  if (!(Number(walletRedeemInfo?.redeemedAmount) > 0)) return gateway;
  return paymentMode === 'free' ? wallet : `${gateway} + ${wallet}`;
}

/** What was paid for, and furniture: that may be put together free of charge. */
export const canScheduleInstallation = ({
  shippingMethod,
  assemblyCharge,
  shipments,
}: OrderDetails) =>
  shippingMethod !== CLICK_AND_COLLECT &&
  (Number(assemblyCharge) > 0 ||
    Boolean(shipments?.some(({ shipmentNo }) => /^(WH|ST)/.test(shipmentNo ?? ''))));

/** Who brings a shipment is told by how its number begins. */
export function getShipmentLabel(
  { shipmentNo = '', supplierInfo = '' }: PlacedShipment,
  texts: ConfirmationTexts,
): string {
  switch (shipmentNo.slice(0, 2)) {
    case 'WH':
      return texts.furnitureAndlargeItemDelivery;
    case 'ST':
      return texts.sanitaryAndLargeItemsDelivery;
    case 'BB':
      return `${texts.deliveredBy} ${supplierInfo}`;
    case 'CR':
    case 'CN':
      return texts.smallItemDelivery;
    default:
      return '';
  }
}
