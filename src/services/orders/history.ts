import { parseDate } from '#/core/format';
import type { OrderListPage, TrackedShipment } from '#/core/records/orders';
import { store } from '#/core/store';

import { fetchList, type CodedResponse } from '../clients/ensureSuccess';
import { KqsRestClient } from '../clients/leads';
import { OmsUserRestClient } from '../clients/orders';
import { logErrorAs, toResult } from '../clients/result';

interface HistoryPage {
  country: string;
  /** The number of orders to skip. */
  start: number;
  limit: number;
  /** "-12" for the last twelve months. */
  range: string;
  sortBy: string;
  orderBy: 'asc' | 'desc';
}

/** Orders placed online. */
export const getOrderList = (page: HistoryPage) =>
  toResult(async () => {
    const data = await fetchOrders(page);
    return { ...data, orderList: data?.orderList ?? [] };
  }, logErrorAs('GET_ORDER_LIST'));

/**
 * The customer’s latest orders since a time of the server, such as the last change of a cart. The
 * device’s own clock may be wrong.
 */
export const getOrdersSince = (time?: string | null) =>
  toResult(async () => {
    const { country } = store.getState().auth;
    const newestFirst = { sortBy: 'created_at', orderBy: 'desc' } as const;
    const page = { country, start: 0, limit: 20, range: '-12', ...newestFirst };
    const orders = (await fetchOrders(page))?.orderList ?? [];
    return orders.filter(({ createdAt }) => !isCertainlyOlder(createdAt, time));
  }, logErrorAs('GET_ORDER_LIST'));

/** Dates may lack their time zone, so up to a day of difference proves nothing. Neither do unreadable dates. */
const isCertainlyOlder = (date?: string, time?: string | null) =>
  parseDate(date).getTime() + DAY < parseDate(time).getTime();

const DAY = 24 * 60 * 60 * 1000;

const fetchOrders = (page: HistoryPage) =>
  fetchList(OmsUserRestClient.post<CodedResponse<OrderListPage>>('/webapi/v1/orders/list', page));

/** Purchases in stores, which are identified by mobile number. */
export const getStoreOrderList = (customer: { mobileNumber: string; country: string }) =>
  toResult(async () => {
    const path = '/api/v1/lsapi/order/list';
    const request = KqsRestClient.post<CodedResponse<OrderListPage>>(path, customer);
    return (await fetchList(request))?.orderList ?? [];
  }, logErrorAs('GET_SORE_ORDER_LIST'));

/** Shipments that are on their way or have just arrived. */
export const getOrdersDataForTracking = ({ country }: { country: string }) =>
  toResult(async () => {
    const path = '/webapi/v1/orders/track-order-by-mobile';
    const body = { country, token: store.getState().auth.authToken };
    const request = OmsUserRestClient.post<CodedResponse<TrackedShipment[]>>(path, body);
    return (await fetchList(request)) ?? [];
  }, logErrorAs('getOrddrDataForTracking'));
