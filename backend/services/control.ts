/*
 * Lets a client change the state of the running backend: reset it, set or clear faults, move
 * orders along, set the newest app version and advance the clock. The handlers work on the shop
 * and faults passed to controlService, so the effects are seen by whatever else shares those
 * objects.
 */
import type { Fault, Faults } from '../faults';
import { restService } from '../http/rest';
import { appStoreRelease } from '../shop/appStoreRelease';
import { MINUTE } from '../shop/days';
import { orders } from '../shop/orders';
import { advanceOrder } from '../shop/orders/afterSales';
import { receivePayment } from '../shop/orders/paying';
import { ApiError } from '../shop/state';
import type { Shop } from '../shop/state';

/** Controls the local backend over HTTP, for tests and manual testing. */
export const controlService = ({ shop, faults, reset }: ControlOptions) =>
  restService('control', '/control', {
    'POST /reset': reset,
    'POST /faults': ({ body }) => faults.set(body as Fault),
    'DELETE /faults': faults.clear,
    'POST /orders/:reference/next': ({ params }) => {
      // Returns just the number and status of each shipment, not the whole order.
      const { shipments } = advanceOrder(shop, params.reference ?? '');
      return { shipments: shipments.map(({ number, status }) => ({ number, status })) };
    },
    /** Simulates a successful payment on the provider’s page. */
    'POST /orders/:reference/pay': ({ params }) => {
      // Searches the orders by value, because the URL contains the reference.
      const allOrders = [...orders(shop).values()];
      const order = allOrders.find(({ reference }) => reference === params.reference);
      if (!order) throw new ApiError('There is no such order', 404);
      receivePayment(shop, order);
      // Read after receivePayment, so that the reply reflects the payment.
      return { state: order.state };
    },
    'POST /app': ({ body }) =>
      Object.assign(appStoreRelease(shop), { newest: String(body.newest) }),
    'POST /clock': ({ body }) => {
      // The body gives whole or fractional minutes: 90 moves the clock by 90 * MINUTE.
      shop.advanceClock(Number(body.minutes) * MINUTE);
      return { now: shop.now() };
    },
  });

interface ControlOptions {
  shop: Shop;
  faults: Faults;
  reset(): void;
}
