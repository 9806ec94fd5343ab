import type { RescheduleSlot, ShipmentQuestion, TrackedShipment } from '#/core/records/orders';
import { logError } from '#/core/report';

import { accepted, type CodedAnswer } from '../clients/accepted';
import { currentOmsClient, OmsRestClient, OmsUserRestClient } from '../clients/orders';
import { reported, resultOf } from '../clients/result';
import { changeOrders } from './change';

/** Everything here names a shipment by its number, as `reference_no`. */
interface Shipment {
  reference_no: string;
}

export const getQuestionAnswer = ({ data }: { data: Shipment }) =>
  resultOf(async () => {
    const path = '/webapi/v1/orders/get-qa';
    const answer = await OmsUserRestClient.post<CodedAnswer<ShipmentQuestion[]>>(path, data);
    return accepted(answer).data ?? [];
  }, reported('GET_CRM_QUSTION_AND_ANSWER'));

type Question = Shipment & { qa_description: string; created_by: 'customer' } & (
    | { qa_type: '1'; parent_id: '0' }
    /** A reply; `parent_id` is the question's `qa_id`. */
    | { qa_type: '2'; parent_id: string; is_replied: '1' }
  );

export const insertOrderShipQustionAnswer = ({ data }: { data: Question }) =>
  resultOf(async () => {
    accepted(await OmsRestClient.post<CodedAnswer>('/webapi/v1/orders/insert-order-qa', data));
  }, reported('INSERT_CRM_QUESTIONS'));

export const getTrackingDetails = (shipment: Shipment) =>
  resultOf(async () => {
    const path = '/webapi/v1/orders/shipment-tracking';
    type Answer = CodedAnswer & { ShipmentDetails?: TrackedShipment };
    return accepted(await OmsUserRestClient.post<Answer>(path, shipment)).ShipmentDetails;
  }, logError);

/** The days to which a delivery can be moved, from `base_date` ("YYYY-MM-DD") on. */
export const getAvailableDaysForReschedule = (wish: Shipment & { base_date: string }) =>
  resultOf(async () => {
    const path = '/webapi/v1/orders/get-available-days';
    type Answer = CodedAnswer<{ availableDates?: string[] }>;
    return accepted(await currentOmsClient().post<Answer>(path, wish)).data?.availableDates ?? [];
  }, logError);

export const getAvailableSlotsForReschedule = (
  wish: Shipment & { base_date: string; selected_date: string },
) =>
  resultOf(async () => {
    const path = '/webapi/v1/orders/get-available-slot';
    type Answer = CodedAnswer<{ availableSlots?: RescheduleSlot[] }>;
    return accepted(await currentOmsClient().post<Answer>(path, wish)).data?.availableSlots ?? [];
  }, logError);

/** Day and slot go back as they were offered. */
export const deliveryReschedule = (
  wish: Shipment & { selected_date: string; selected_slot: RescheduleSlot },
) =>
  changeOrders(async () => {
    accepted(
      await currentOmsClient().post<CodedAnswer>('/webapi/v1/orders/delivery-reschdule', wish),
    );
    return true;
  });

/** Gives the address of a shipment's invoice file. */
export const handleOrderInvoice = (reference_no: string, country: string) =>
  resultOf(async () => {
    const path = `/webapi/v1/orders/invoice?${new URLSearchParams({ country, reference_no })}`;
    return accepted(await currentOmsClient().post<CodedAnswer<string>>(path, {})).data;
  }, logError);
