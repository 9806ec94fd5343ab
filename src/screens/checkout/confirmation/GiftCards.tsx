import { GoodsLine, Seperator, VelmoraText } from '#/components';
import { leftToRight, money } from '#/core/format';
import { pictureAddress } from '#/core/links';
import type { OrderDetails } from '#/core/records/orders';

import { useConfirmationTexts } from './texts';

/** The gift cards that were bought, and who receives them. */
export function GiftCards({ order }: { order: OrderDetails }) {
  const texts = useConfirmationTexts();
  return (
    <>
      <VelmoraText variant="T15" mediumText accessibilityRole="header">
        {`${texts.orderno} - ${leftToRight(`#${order.orderNo}`)}`}
      </VelmoraText>
      {order.giftCardInfo?.giftCards?.map((card, index) => (
        <GoodsLine
          key={index}
          picture={pictureAddress(card.productImage, 246)}
          name={card.name}
          details={[
            `${texts.to} - ${card.recipientInfo?.name ?? ''}`,
            `${texts.email} - ${card.recipientInfo?.email ?? ''}`,
          ]}
          price={money(order.currency, card.productPrice ?? 0)}
        />
      ))}
      <Seperator />
    </>
  );
}
