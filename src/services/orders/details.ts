import type { OrderRecord } from '#/core/records/orders';
import { logError } from '#/core/report';

import { ensureSuccess, type CodedResponse } from '../clients/ensureSuccess';
import { BrivoRestClient } from '../clients/customer';
import { KqsRestClient } from '../clients/leads';
import { OmsUserRestClient } from '../clients/orders';
import { RejectedError, toResult } from '../clients/result';

/** For orders placed online. */
export const getOrderDetails = (order: { country: string; referenceNo: string }) =>
  fetchOrder(() => OmsUserRestClient.post('/webapi/v1/orders/reference-details', order));

/** For purchases in a store, by their reference number there. */
export const getStoreOrderDetails = (order: {
  country: string;
  soNumber: string;
  mobile: string;
}) => fetchOrder(() => BrivoRestClient.post('/orders/reference', order));

/** For Click & Collect orders. */
export const getOrdersDetalsForCnc = (order: { awsNo: string }) =>
  fetchOrder(() => KqsRestClient.post('/api/v1/lsapi/order/basic-order-details', order));

const fetchOrder = (sendRequest: () => Promise<CodedResponse<OrderRecord>>) =>
  toResult(async () => {
    const { data = {} } = ensureSuccess(await sendRequest());
    if (Object.keys(data).length === 0) throw new RejectedError();
    return data;
  }, logError);
