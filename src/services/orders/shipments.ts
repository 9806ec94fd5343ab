import type { RescheduleSlot, ShipmentQuestion, TrackedShipment } from '#/core/records/orders';
import { logError } from '#/core/report';

import { ensureSuccess, type CodedResponse } from '../clients/ensureSuccess';
import { createOmsClient, OmsRestClient, OmsUserRestClient } from '../clients/orders';
import { logErrorAs, toResult } from '../clients/result';
import { changeOrders } from './change';

/** Everything here names a shipment by its number, as `reference_no`. */
interface Shipment {
  reference_no: string;
}

export const getQuestionAnswer = ({ data }: { data: Shipment }) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/get-qa';
    const answer = await OmsUserRestClient.post<CodedResponse<ShipmentQuestion[]>>(path, data);
    return ensureSuccess(answer).data ?? [];
  }, logErrorAs('GET_CRM_QUSTION_AND_ANSWER'));

type Question = Shipment & { qa_description: string; created_by: 'customer' } & (
    | { qa_type: '1'; parent_id: '0' }
    /** A reply; `parent_id` is the question's `qa_id`. */
    | { qa_type: '2'; parent_id: string; is_replied: '1' }
  );

export const insertOrderShipQustionAnswer = ({ data }: { data: Question }) =>
  toResult(async () => {
    ensureSuccess(
      await OmsRestClient.post<CodedResponse>('/webapi/v1/orders/insert-order-qa', data),
    );
  }, logErrorAs('INSERT_CRM_QUESTIONS'));

export const getTrackingDetails = (shipment: Shipment) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/shipment-tracking';
    type Answer = CodedResponse & { ShipmentDetails?: TrackedShipment };
    return ensureSuccess(await OmsUserRestClient.post<Answer>(path, shipment)).ShipmentDetails;
  }, logError);

/** The days to which a delivery can be moved, from `base_date` ("YYYY-MM-DD") on. */
export const getAvailableDaysForReschedule = (params: Shipment & { base_date: string }) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/get-available-days';
    type Answer = CodedResponse<{ availableDates?: string[] }>;
    return (
      ensureSuccess(await createOmsClient().post<Answer>(path, params)).data?.availableDates ?? []
    );
  }, logError);

export const getAvailableSlotsForReschedule = (
  params: Shipment & { base_date: string; selected_date: string },
) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/get-available-slot';
    type Answer = CodedResponse<{ availableSlots?: RescheduleSlot[] }>;
    return (
      ensureSuccess(await createOmsClient().post<Answer>(path, params)).data?.availableSlots ?? []
    );
  }, logError);

/** Day and slot go back as they were offered. */
export const deliveryReschedule = (
  params: Shipment & { selected_date: string; selected_slot: RescheduleSlot },
) =>
  changeOrders(async () => {
    ensureSuccess(
      await createOmsClient().post<CodedResponse>('/webapi/v1/orders/delivery-reschdule', params),
    );
    return true;
  });

/** Gives the address of a shipment's invoice file. */
export const handleOrderInvoice = (reference_no: string, country: string) =>
  toResult(async () => {
    const path = `/webapi/v1/orders/invoice?${new URLSearchParams({ country, reference_no })}`;
    return ensureSuccess(await createOmsClient().post<CodedResponse<string>>(path, {})).data;
  }, logError);
