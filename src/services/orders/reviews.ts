import type { ReviewableOrder } from '#/core/orders';
import { logError } from '#/core/report';

import { ensureSuccess, fetchList, type CodedResponse } from '../clients/ensureSuccess';
import { createOmsClient } from '../clients/orders';
import { toResult } from '../clients/result';
import { changeOrders } from './change';

/** Delivered orders with their reviews, or a single one by its number. */
export const getOrderListForReview = (params: { country: string; orderNo?: string }) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/delivered-orders-list';
    type ResponseBody = CodedResponse<{ ordersList?: ReviewableOrder[] | null }>;
    const data = await fetchList(createOmsClient().post<ResponseBody>(path, params));
    return data?.ordersList ?? [];
  }, logError);

export interface DeliveryRatingRecord {
  reference_no: string;
  customer_id: string;
  email: string;
  order_created_at: string;
  delivered_at: string;
  /** From "1" to "5". */
  rating: string;
  /** The selected reasons, separated by commas. */
  review: string;
  country: string;
  source: 'mobileApp';
  /** The shipment’s number. */
  shipment_reference: string;
}

export const createDeliveryReview = (rating: DeliveryRatingRecord) =>
  changeOrders(async () => {
    ensureSuccess(
      await createOmsClient().post<CodedResponse>('/webapi/v1/delivery-rating/create', rating),
    );
  });
