import type { ReviewableOrder } from '#/core/orders';
import { logError } from '#/core/report';

import { accepted, type CodedAnswer } from '../clients/accepted';
import { currentOmsClient } from '../clients/orders';
import { resultOf } from '../clients/result';
import { changeOrders } from './change';

/** The customer's delivered orders with what was reviewed of them; a single one by its number. */
export const getOrderListForReview = (wish: { country: string; orderNo?: string }) =>
  resultOf(async () => {
    const path = '/webapi/v1/orders/delivered-orders-list';
    type Answer = CodedAnswer<{ ordersList?: ReviewableOrder[] | null }>;
    return accepted(await currentOmsClient().post<Answer>(path, wish)).data?.ordersList ?? [];
  }, logError);

export interface DeliveryRatingRecord {
  reference_no: string;
  customer_id: string;
  email: string;
  order_created_at: string;
  delivered_at: string;
  /** From "1" to "5". */
  rating: string;
  /** The reasons, joined by commas. */
  review: string;
  country: string;
  source: 'mobileApp';
  /** The shipment's number. */
  shipment_reference: string;
}

export const createDeliveryReview = (rating: DeliveryRatingRecord) =>
  changeOrders(async () => {
    accepted(
      await currentOmsClient().post<CodedAnswer>('/webapi/v1/delivery-rating/create', rating),
    );
  });
