import type { CancellableItem, QueueHistoryStatus } from '#/core/records/orders';
import { logError } from '#/core/report';

import { accepted, type CodedAnswer } from '../clients/accepted';
import { OmsRestClient, OmsUserRestClient } from '../clients/orders';
import { resultOf } from '../clients/result';
import { changeOrders } from './change';

/** Every item of an order, with whether it can still be cancelled. */
export const getItemByOrderNumberForCancel = (order: { orderNo: string; country: string }) =>
  resultOf(async () => {
    const path = '/webapi/v1/items-by-orderno';
    return (
      accepted(await OmsRestClient.post<CodedAnswer<CancellableItem[]>>(path, order)).data ?? []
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
    accepted(await OmsUserRestClient.post<CodedAnswer>('/webapi/v1/wms/checkSo', request));
  });

/** The steps of an item that is being cancelled. */
export const cancelTracking = (item: { shipmentNo: string; sku: string; lineNumber?: string }) =>
  resultOf(async () => {
    const path = '/webapi/v1/cancel-return-queue-history';
    const answer = await OmsUserRestClient.post<CodedAnswer<QueueHistoryStatus[]>>(path, item);
    return accepted(answer).data ?? [];
  }, logError);
