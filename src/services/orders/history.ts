import type { OrderListItem, OrderListPage, TrackedShipment } from '#/core/records/orders';
import { store } from '#/core/store';
import {
  setAllOrderDetails,
  setInitialOrderDetails,
  setOrderListOffset,
  setStoreOrders,
} from '#/core/store/myAccount';

import { accepted, type CodedAnswer } from '../clients/accepted';
import { KqsRestClient } from '../clients/leads';
import { OmsUserRestClient } from '../clients/orders';
import { reported, resultOf, type ResultRecord } from '../clients/result';
import { rememberSession } from '../session';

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

let loading: Promise<ResultRecord<OrderListItem[]>> | undefined;

/**
 * Loads a page of the order history; `isRefresh` begins the list anew. One page comes at a time: a
 * long scroll may ask for the same one twice.
 */
export function getOrderList({
  params,
  isRefresh = false,
}: {
  params: HistoryPage;
  isRefresh?: boolean;
}) {
  if (loading && !isRefresh) return loading;

  const isCurrentSession = rememberSession();
  const question = resultOf(async () => {
    const data = await askForOrders(params);
    const page = { ...data, orderList: data?.orderList ?? [] };
    const isLatest = loading === question;
    // Keeping the page may at once make the list ask for the next one: this question must be over
    // by then.
    if (isLatest) loading = undefined;
    if (isLatest && isCurrentSession()) keepPage(page, isRefresh);
    return page.orderList;
  }, reported('GET_ORDER_LIST')).finally(() => {
    if (loading === question) loading = undefined;
  });
  loading = question;
  return question;
}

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

function keepPage(page: OrderListPage, isRefresh: boolean) {
  if (isRefresh) {
    store.dispatch(setInitialOrderDetails(page));
  } else {
    store.dispatch(setOrderListOffset(store.getState().myAccount.orderListOffset + 1));
    store.dispatch(setAllOrderDetails(page));
  }
}

/** Loads what the customer bought in the stores, known there by the mobile number. */
export const getStoreOrderList = ({
  params,
}: {
  params: { mobileNumber: string; country: string };
}) =>
  resultOf(async () => {
    const isCurrentSession = rememberSession();
    const path = '/api/v1/lsapi/order/list';
    const { data } = accepted(await KqsRestClient.post<CodedAnswer<OrderListPage>>(path, params));
    if (isCurrentSession()) store.dispatch(setStoreOrders(data?.orderList));
    return data?.orderList ?? [];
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
