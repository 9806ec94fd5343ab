import { getOrderComments } from '#/core/analytics';
import { GIFT_CARD_SHARE_TO_MYSELF } from '#/core/constants/giftCards';
import { PAYMENT_TYPE_PAYFORT } from '#/core/constants/payments';
import { formatEnglishDate } from '#/core/format';
import type { ProductDetail } from '#/core/records/catalogue';
import type { GiftCardForm } from '#/core/records/giftCards';
import { errorToast } from '#/core/report';
import { placeOrderGiftCard } from '#/services/cart';
import { getOrderData } from '#/services/orders';

export interface GiftCardOrder extends GiftCardForm {
  /** Each amount is a separate product. */
  product: ProductDetail;
}

/** Places the order without charging it. Returns its token, or undefined after showing an error. */
export async function placeGiftCardOrder(
  order: GiftCardOrder,
  paymentCode: string,
): Promise<string | undefined> {
  const deviceTracking = await getOrderComments({
    selectedPaymentItem: { code: paymentCode },
    isGiftCard: true,
  });
  const { firstName, lastName, email, mobile } = order.contact;
  const { data: orderToken, error } = await placeOrderGiftCard(
    {
      giftCards: [toGiftCardInput(order)],
      buyerInfo: { firstName, lastName, email, mobileNumber: mobile },
      // The service only accepts this mode, whichever provider charges the card.
      paymentMode: PAYMENT_TYPE_PAYFORT,
      additionalInfo: JSON.stringify({ deviceTracking }),
    },
    paymentCode,
  );
  if (!orderToken) return void errorToast(error?.message);
  void getOrderData(orderToken);
  return orderToken;
}

function toGiftCardInput({ product, cardType, shareTo, recipient, contact }: GiftCardOrder) {
  const { _id, name, media_gallery, selectedPrice, otherFields } = product;
  const { note, deliverAt } = recipient;
  const receiver =
    shareTo === GIFT_CARD_SHARE_TO_MYSELF
      ? { ...contact, name: `${contact.firstName} ${contact.lastName}` }
      : recipient;
  return {
    type: cardType.type,
    giftCardName: cardType.name,
    sku: _id,
    shareTo,
    productImage: media_gallery?.[0]?.value,
    productPrice: String(selectedPrice?.specialPrice ?? ''),
    productName: name,
    urlKey: otherFields?.find(({ field_id }) => field_id === 'url_key')?.value as string,
    recipientInfo: {
      name: receiver.name,
      email: receiver.email || null,
      mobile: receiver.mobile || null,
      note,
      deliveryDateTime: formatEnglishDate(deliverAt || new Date(), 'YYYY-MM-DD HH:mm'),
    },
  };
}
