import type { OrderListPage, TrackedShipment } from '#/core/records/orders';
import { store } from '#/core/store';

import { ensureSuccess, type CodedResponse } from '../clients/ensureSuccess';
import { KqsRestClient } from '../clients/leads';
import { OmsUserRestClient } from '../clients/orders';
import { logErrorAs, toResult } from '../clients/result';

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
  toResult(async () => {
    const data = await askForOrders(page);
    return { ...data, orderList: data?.orderList ?? [] };
  }, logErrorAs('GET_ORDER_LIST'));

/** The order that the customer placed last, if any. */
export const getLatestOrder = () =>
  toResult(async () => {
    const { country } = store.getState().auth;
    const newestFirst = { sortBy: 'created_at', orderBy: 'desc' } as const;
    const page = { country, start: 0, limit: 1, range: '-12', ...newestFirst };
    return (await askForOrders(page))?.orderList?.[0];
  }, logErrorAs('GET_ORDER_LIST'));

const askForOrders = async (page: HistoryPage) =>
  ensureSuccess(
    await OmsUserRestClient.post<CodedResponse<OrderListPage>>('/webapi/v1/orders/list', page),
  ).data;

/** What the customer bought in the stores, known there by the mobile number. */
export const getStoreOrderList = (customer: { mobileNumber: string; country: string }) =>
  toResult(async () => {
    const path = '/api/v1/lsapi/order/list';
    const answer = await KqsRestClient.post<CodedResponse<OrderListPage>>(path, customer);
    return ensureSuccess(answer).data?.orderList ?? [];
  }, logErrorAs('GET_SORE_ORDER_LIST'));

/** The customer's shipments that are on their way or have just arrived. */
export const getOrdersDataForTracking = ({ country }: { country: string }) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/track-order-by-mobile';
    const body = { country, token: store.getState().auth.authToken };
    return (
      ensureSuccess(await OmsUserRestClient.post<CodedResponse<TrackedShipment[]>>(path, body))
        .data ?? []
    );
  }, logErrorAs('getOrddrDataForTracking'));
