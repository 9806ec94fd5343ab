import type { OrderRecord } from '#/core/records/orders';
import { logError } from '#/core/report';

import { ensureSuccess, type CodedResponse } from '../clients/ensureSuccess';
import { BrivoRestClient } from '../clients/customer';
import { KqsRestClient } from '../clients/leads';
import { OmsUserRestClient } from '../clients/orders';
import { toResult } from '../clients/result';

/** Looks up an order that was placed online. */
export const getOrderDetails = (order: { country: string; referenceNo: string }) =>
  openOrder(() => OmsUserRestClient.post('/webapi/v1/orders/reference-details', order));

/** Looks up what was bought in a store, by its reference there. */
export const getStoreOrderDetails = (order: {
  country: string;
  soNumber: string;
  mobile: string;
}) => openOrder(() => BrivoRestClient.post('/orders/reference', order));

/** Looks up an order that is collected in a store. */
export const getOrdersDetalsForCnc = (order: { awsNo: string }) =>
  openOrder(() => KqsRestClient.post('/api/v1/lsapi/order/basic-order-details', order));

const openOrder = (ask: () => Promise<CodedResponse<OrderRecord>>) =>
  toResult(async () => ensureSuccess(await ask()).data ?? {}, logError);
