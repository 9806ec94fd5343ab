import type { OrderListPage, TrackedShipment } from '#/core/records/orders';
import { store } from '#/core/store';

import { accepted, type CodedAnswer } from '../clients/accepted';
import { KqsRestClient } from '../clients/leads';
import { OmsUserRestClient } from '../clients/orders';
import { reported, resultOf } from '../clients/result';

interface HistoryPage {
  country: string;
  /** How many orders come before this page. */
  start: number;
  limit: number;
  /** How far back: "-12" are twelve months. */
  range: string;
  sortBy: string;
  orderBy: 'asc' | 'desc';
}

/** A page of what the customer ordered online. */
export const getOrderList = (page: HistoryPage) =>
  resultOf(async () => {
    const data = await askForOrders(page);
    return { ...data, orderList: data?.orderList ?? [] };
  }, reported('GET_ORDER_LIST'));

/** The order that the customer placed last, if any. */
export const getLatestOrder = () =>
  resultOf(async () => {
    const { country } = store.getState().auth;
    const newestFirst = { sortBy: 'created_at', orderBy: 'desc' } as const;
    const page = { country, start: 0, limit: 1, range: '-12', ...newestFirst };
    return (await askForOrders(page))?.orderList?.[0];
  }, reported('GET_ORDER_LIST'));

const askForOrders = async (page: HistoryPage) =>
  accepted(await OmsUserRestClient.post<CodedAnswer<OrderListPage>>('/webapi/v1/orders/list', page))
    .data;

/** What the customer bought in the stores, known there by the mobile number. */
export const getStoreOrderList = (customer: { mobileNumber: string; country: string }) =>
  resultOf(async () => {
    const path = '/api/v1/lsapi/order/list';
    const answer = await KqsRestClient.post<CodedAnswer<OrderListPage>>(path, customer);
    return accepted(answer).data?.orderList ?? [];
  }, reported('GET_SORE_ORDER_LIST'));

/** The customer's shipments that are on their way or have just arrived. */
export const getOrdersDataForTracking = ({ country }: { country: string }) =>
  resultOf(async () => {
    const path = '/webapi/v1/orders/track-order-by-mobile';
    const body = { country, token: store.getState().auth.authToken };
    return (
      accepted(await OmsUserRestClient.post<CodedAnswer<TrackedShipment[]>>(path, body)).data ?? []
    );
  }, reported('getOrddrDataForTracking'));
