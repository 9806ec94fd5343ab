import type { ReturnHistoryRecord, ReturnRecord } from '#/core/records/orders';
import { logError } from '#/core/report';
import { appendFile, type DeviceFile } from '#/platform/form';

import { accepted, type CodedAnswer } from './clients/accepted';
import { currentOmsClient, OmsRestClient } from './clients/orders';
import { Refusal, resultOf } from './clients/result';
import { changeOrders } from './orders/change';

export const getReturnData = (page: {
  customer_id: string;
  country: string;
  start: number;
  limit: number;
}) =>
  resultOf(async () => {
    const path = '/webapi/v1/return/list';
    const answer = await currentOmsClient('app').post<CodedAnswer<ReturnRecord[]>>(path, page);
    return accepted(answer).data ?? [];
  }, logError);

/** The steps of a return. */
export const getReturnItemDetails = (item: {
  return_no: string;
  shipmentNo: string;
  sku: string;
}) =>
  resultOf(async () => {
    const path = '/webapi/v1/return-queue-history';
    return accepted(await OmsRestClient.post<CodedAnswer<ReturnHistoryRecord>>(path, item)).data;
  }, logError);

export interface ReturnRequest {
  order_id: string;
  item_sku: string;
  ordered_item_qty: number;
  return_item_qty: number;
  item_condition: string;
  return_reason: string;
  return_comments: string;
  customer_id: string;
  country: string;
  approved_payment_mode: string;
  time_slot: string;
}

/** Gives the service's word to the customer: on success as the data, else as the error's message. */
export const createReturnRequest = (request: ReturnRequest, photos: DeviceFile[]) =>
  changeOrders(async () => {
    const form = new FormData();
    for (const [name, value] of Object.entries({ ...request, platform: 'mobileApp' })) {
      form.append(name, String(value));
    }
    for (const [at, photo] of photos.entries())
      await appendFile(form, `upload_image[${at}]`, photo);

    const { return_no, message } = await currentOmsClient().post<{
      return_no?: string;
      message?: string;
    }>('/webapi/v1/return/create', form);
    if (!return_no) throw new Refusal(message);
    return message ?? '';
  });
