import { LineItem, Seperator, VelmoraText } from '#/components';
import { isolateLtr, formatMoney } from '#/core/format';
import { getImageUrl } from '#/core/links';
import type { OrderDetails } from '#/core/records/orders';

import { useConfirmationTexts } from './texts';

/** The purchased gift cards with their recipients. */
export function GiftCards({ order }: { order: OrderDetails }) {
  const texts = useConfirmationTexts();
  return (
    <>
      <VelmoraText variant="T15" mediumText accessibilityRole="header">
        {`${texts.orderno} - ${isolateLtr(`#${order.orderNo}`)}`}
      </VelmoraText>
      {order.giftCardInfo?.giftCards?.map((card, index) => (
        <LineItem
          key={index}
          image={getImageUrl(card.productImage, 246)}
          name={card.name}
          details={[
            `${texts.to} - ${card.recipientInfo?.name ?? ''}`,
            `${texts.email} - ${card.recipientInfo?.email ?? ''}`,
          ]}
          price={formatMoney(order.currency, card.productPrice ?? 0)}
        />
      ))}
      <Seperator />
    </>
  );
}
