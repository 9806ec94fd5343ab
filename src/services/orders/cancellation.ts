import type { CancellableItem, QueueHistoryStatus } from '#/core/records/orders';
import { logError } from '#/core/report';

import { ensureSuccess, type CodedResponse } from '../clients/ensureSuccess';
import { OmsRestClient, OmsUserRestClient } from '../clients/orders';
import { toResult } from '../clients/result';
import { changeOrders } from './change';

/** Lists all items of an order, and which of them can still be cancelled. */
export const getItemByOrderNumberForCancel = (order: { orderNo: string; country: string }) =>
  toResult(async () => {
    const path = '/webapi/v1/items-by-orderno';
    return (
      ensureSuccess(await OmsRestClient.post<CodedResponse<CancellableItem[]>>(path, order)).data ??
      []
    );
  }, logError);

export interface CancelItemRequest {
  isFullCancel: 'false';
  lineNumbers: '';
  /** The shipment’s reference at the delivery service. */
  erpOrderNum: string;
  /** The shipment’s number. */
  referenceNumber: string;
  /** The refund method: "refund" or "wallet", or "cashondelivery" if nothing was paid yet. */
  paymentMode: string;
  sku: string;
  reason: string;
}

export const cancelItem = (request: CancelItemRequest) =>
  changeOrders(async () => {
    ensureSuccess(await OmsUserRestClient.post<CodedResponse>('/webapi/v1/wms/checkSo', request));
  });

/** The history of an item’s cancellation. */
export const cancelTracking = (item: { shipmentNo: string; sku: string }) =>
  toResult(async () => {
    const path = '/webapi/v1/cancel-return-queue-history';
    const response = await OmsUserRestClient.post<CodedResponse<QueueHistoryStatus[]>>(path, item);
    return ensureSuccess(response).data ?? [];
  }, logError);
