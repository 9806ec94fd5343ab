import type { RescheduleSlot, ShipmentQuestion } from '#/core/records/orders';
import { logError } from '#/core/report';

import { ensureSuccess, fetchList, type CodedResponse } from '../clients/ensureSuccess';
import { createOmsClient, OmsRestClient, OmsUserRestClient } from '../clients/orders';
import { logErrorAs, toResult } from '../clients/result';
import { changeOrders } from './change';

/** `reference_no` is always the shipment’s number. */
interface Shipment {
  reference_no: string;
}

export const getQuestionAnswer = ({ data }: { data: Shipment }) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/get-qa';
    const request = OmsUserRestClient.post<CodedResponse<ShipmentQuestion[]>>(path, data);
    return (await fetchList(request)) ?? [];
  }, logErrorAs('GET_CRM_QUSTION_AND_ANSWER'));

type Question = Shipment & { qa_description: string; created_by: 'customer' } & (
    | { qa_type: '1'; parent_id: '0' }
    /** A reply; `parent_id` is the question’s `qa_id`. */
    | { qa_type: '2'; parent_id: string; is_replied: '1' }
  );

export const insertOrderShipQustionAnswer = ({ data }: { data: Question }) =>
  toResult(async () => {
    ensureSuccess(
      await OmsRestClient.post<CodedResponse>('/webapi/v1/orders/insert-order-qa', data),
    );
  }, logErrorAs('INSERT_CRM_QUESTIONS'));

/** Available delivery dates, starting from `base_date` ("YYYY-MM-DD"). */
export const getAvailableDaysForReschedule = (params: Shipment & { base_date: string }) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/get-available-days';
    type ResponseBody = CodedResponse<{ availableDates?: string[] }>;
    return (
      ensureSuccess(await createOmsClient().post<ResponseBody>(path, params)).data
        ?.availableDates ?? []
    );
  }, logError);

export const getAvailableSlotsForReschedule = (
  params: Shipment & { base_date: string; selected_date: string },
) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/get-available-slot';
    type ResponseBody = CodedResponse<{ availableSlots?: RescheduleSlot[] }>;
    return (
      ensureSuccess(await createOmsClient().post<ResponseBody>(path, params)).data
        ?.availableSlots ?? []
    );
  }, logError);

/** Date and slot have to be sent exactly as they were offered. */
export const deliveryReschedule = (
  params: Shipment & { selected_date: string; selected_slot: RescheduleSlot },
) =>
  changeOrders(async () => {
    ensureSuccess(
      await createOmsClient().post<CodedResponse>('/webapi/v1/orders/delivery-reschdule', params),
    );
    return true;
  });

/** Returns the URL of the invoice. */
export const handleOrderInvoice = (reference_no: string, country: string) =>
  toResult(async () => {
    const path = `/webapi/v1/orders/invoice?${new URLSearchParams({ country, reference_no })}`;
    return ensureSuccess(await createOmsClient('none').post<CodedResponse<string>>(path)).data;
  }, logError);
