import type { OrderRecord } from '#/core/records/orders';
import { logError } from '#/core/report';
import { store } from '#/core/store';
import { setCurrentSelectedOrder } from '#/core/store/myAccount';

import { accepted, type CodedAnswer } from '../clients/accepted';
import { BrivoRestClient } from '../clients/customer';
import { createKeeper } from '../clients/keeper';
import { KqsRestClient } from '../clients/leads';
import { OmsUserRestClient } from '../clients/orders';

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

/** The answer replaces the order that was open before; after a failure there is none. */
const keepOrder = createKeeper({
  keep: (order: OrderRecord) => store.dispatch(setCurrentSelectedOrder(order)),
  onFailure: () => store.dispatch(setCurrentSelectedOrder()),
  order: 'latest',
});

const openOrder = (ask: () => Promise<CodedAnswer<OrderRecord>>) =>
  keepOrder(async () => accepted(await ask()).data ?? {}, logError);
