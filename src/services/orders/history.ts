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
    const path = '/webapi/v1/orders/list';
    const data = await fetchList(OmsUserRestClient.post<CodedResponse<OrderListPage>>(path, page));
    return { ...data, orderList: data?.orderList ?? [] };
  }, logErrorAs('GET_ORDER_LIST'));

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
