import type { Fault, Faults } from '../faults';
import { restService } from '../frame/rest';
import { moveOn } from '../shop/orders/afterSales';
import type { Shop } from '../shop/state';

/** Switches for whoever tries the shop from outside of its process. */
export const controlService = ({ shop, faults, reset }: Controls) =>
  restService('control', '/control', {
    'POST /reset': reset,
    'POST /faults': ({ body }) => faults.set(body as Fault),
    'DELETE /faults': faults.clear,
    'POST /orders/:reference/next': ({ params }) => {
      const { shipments } = moveOn(shop, params.reference ?? '');
      return { shipments: shipments.map(({ number, status }) => ({ number, status })) };
    },
    'POST /clock': ({ body }) => {
      shop.turnClock(Number(body.minutes) * 60_000);
      return { now: shop.now() };
    },
  });

interface Controls {
  shop: Shop;
  faults: Faults;
  reset(): void;
}
