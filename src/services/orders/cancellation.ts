import type { CancellableItem, QueueHistoryStatus } from '#/core/records/orders';
import { logError } from '#/core/report';

import { ensureSuccess, type CodedResponse } from '../clients/ensureSuccess';
import { OmsRestClient, OmsUserRestClient } from '../clients/orders';
import { toResult } from '../clients/result';
import { changeOrders } from './change';

/** Every item of an order, with whether it can still be cancelled. */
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
  /** Which of several lines with this SKU, where the service tells them apart. */
  lineNumbers: string;
  /** The shipment's reference at the delivery service. */
  erpOrderNum: string;
  /** The shipment's number. */
  referenceNumber: string;
  /** Where the money goes: "refund" or "wallet"; "cashondelivery" where none was taken. */
  paymentMode: string;
  sku: string;
  reason: string;
}

export const cancelItem = (request: CancelItemRequest) =>
  changeOrders(async () => {
    ensureSuccess(await OmsUserRestClient.post<CodedResponse>('/webapi/v1/wms/checkSo', request));
  });

/** The steps of an item that is being cancelled. */
export const cancelTracking = (item: { shipmentNo: string; sku: string; lineNumber?: string }) =>
  toResult(async () => {
    const path = '/webapi/v1/cancel-return-queue-history';
    const answer = await OmsUserRestClient.post<CodedResponse<QueueHistoryStatus[]>>(path, item);
    return ensureSuccess(answer).data ?? [];
  }, logError);
