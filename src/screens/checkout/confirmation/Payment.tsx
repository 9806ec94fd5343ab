import { VelmoraText } from '#/components';
import type { OrderDetails } from '#/core/records/orders';

import { Card, CardRow } from './Card';
import { getPaymentText } from './rules';
import { useConfirmationTexts } from './texts';

interface OrderProps {
  order: OrderDetails;
}

export function Payment({ order }: OrderProps) {
  const texts = useConfirmationTexts();
  if (!order.gateway) return null;
  return (
    <Card icon="card" title={texts.paymentMethod}>
      <VelmoraText variant="T13">{getPaymentText(order, texts.walletLabel)}</VelmoraText>
    </Card>
  );
}

/** The billing details of a business customer. */
export function Company({ order }: OrderProps) {
  const texts = useConfirmationTexts();
  const company = order.shippingDetails?.[0]?.companyInfo;
  if (!company?.isUsedBillingAddress) return null;
  return (
    <Card icon="work" title={texts.companyInfo}>
      <CardRow label={texts.companyName} value={company.companyName} />
      <CardRow label={texts.trnNo} value={company.TRN} />
    </Card>
  );
}
