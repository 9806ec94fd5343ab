import type { ReturnHistoryRecord, ReturnRecord } from '#/core/records/orders';
import { logError } from '#/core/report';
import { appendFile, type DeviceFile } from '#/platform/form';

import { ensureSuccess, fetchList, type CodedResponse } from './clients/ensureSuccess';
import { createOmsClient, OmsRestClient } from './clients/orders';
import { RejectedError, toResult } from './clients/result';
import { changeOrders } from './orders/change';

export const getReturnData = (page: {
  customer_id: string;
  country: string;
  start: number;
  limit: number;
}) =>
  toResult(async () => {
    const path = '/webapi/v1/return/list';
    const request = createOmsClient('app').post<CodedResponse<ReturnRecord[]>>(path, page);
    return (await fetchList(request)) ?? [];
  }, logError);

/** The history of a return. */
export const getReturnItemDetails = (item: {
  return_no: string;
  shipmentNo: string;
  sku: string;
}) =>
  toResult(async () => {
    const path = '/webapi/v1/return-queue-history';
    return ensureSuccess(await OmsRestClient.post<CodedResponse<ReturnHistoryRecord>>(path, item))
      .data;
  }, logError);

export interface ReturnRequest {
  order_id: string;
  item_sku: string;
  /** As returned by the order service. */
  ordered_item_qty: number | string;
  return_item_qty: number;
  item_condition: string;
  return_reason: string;
  return_comments: string;
  customer_id: string;
  country: string;
  approved_payment_mode: string;
  time_slot: string;
}

/** On success, `data` is the service’s message for the customer. */
export const createReturnRequest = (request: ReturnRequest, photos: DeviceFile[]) =>
  changeOrders(async () => {
    const form = new FormData();
    for (const [name, value] of Object.entries({ ...request, platform: 'mobileApp' })) {
      form.append(name, String(value));
    }
    for (const [index, photo] of photos.entries())
      await appendFile(form, `upload_image[${index}]`, photo);

    const { return_no, message } = await createOmsClient('none').post<{
      return_no?: string;
      message?: string;
    }>('/webapi/v1/return/create', form);
    if (!return_no) throw new RejectedError(message);
    return message ?? '';
  });
