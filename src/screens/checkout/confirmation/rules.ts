import { CLICK_AND_COLLECT } from '#/core/constants/delivery';
import { formatDeduction, formatMoney } from '#/core/format';
import type { OrderDetails, PlacedShipment } from '#/core/records/orders';
import { getByPath } from '#/core/settings';

import type { ConfirmationTexts, OrderSummaryRow } from './texts';

/** The formatted amount, or undefined to hide the row. */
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

/** Paid assembly, or furniture, which may include free assembly. */
export const canScheduleInstallation = ({
  shippingMethod,
  assemblyCharge,
  shipments,
}: OrderDetails) =>
  shippingMethod !== CLICK_AND_COLLECT &&
  (Number(assemblyCharge) > 0 ||
    Boolean(shipments?.some(({ shipmentNo }) => /^(WH|ST)/.test(shipmentNo ?? ''))));

/** The prefix of the shipment number identifies the carrier. */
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
