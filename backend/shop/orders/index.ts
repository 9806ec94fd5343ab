import { requireCustomer } from '../customers';
import type { Caller } from '../customers';
import { defineState } from '../state';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { Order, OrderedShipment } from './order';
import { pastOrders } from './pastOrders';

/** Every order by id. */
export const orders = defineState(
  (shop) => new Map(pastOrders(shop).map((order): [string, Order] => [order.id, order])),
);

const numbers = defineState(() => ({ last: 200_000 }));

export const nextNumber = (shop: Shop): number => (numbers(shop).last += 1);

/** The app knows an order that it has just placed by its token. */
export const tokenOf = ({ id }: Order): string => Buffer.from(id).toString('base64');

export const findOrderByToken = (shop: Shop, token: string): Order | undefined =>
  orders(shop).get(Buffer.from(token, 'base64').toString());

const placed = (shop: Shop) =>
  [...orders(shop).values()]
    .filter(({ state }) => state === 'placed')
    .toSorted((one, other) => other.createdAt.localeCompare(one.createdAt));

/** The caller's own orders in a country, newest first. */
export function ordersOf(caller: Caller, country: Country): Order[] {
  const { _id } = requireCustomer(caller);
  return placed(caller.shop).filter(
    (order) => order.customerId === _id && order.country === country && !order.isFromStore,
  );
}

/** What was bought at a till is known by the buyer's mobile number. */
export const storeOrdersOf = (shop: Shop, mobile: string, country: Country): Order[] =>
  placed(shop).filter(
    (order) =>
      order.isFromStore && order.country === country && order.receiver.telephone === mobile,
  );

export const findOwnOrder = (caller: Caller, reference: string): Order | undefined => {
  const { _id } = requireCustomer(caller);
  return findOrder(caller.shop, (order) => order.reference === reference && owns(_id, order));
};

const owns = (customerId: string, order: Order) => order.customerId === customerId;

export const findOrder = (shop: Shop, isIt: (order: Order) => boolean): Order | undefined =>
  placed(shop).find(isIt);

export interface ShipmentWithOrder {
  order: Order;
  shipment: OrderedShipment;
}

export function findShipment(shop: Shop, number: string): ShipmentWithOrder | undefined {
  for (const order of placed(shop)) {
    const shipment = order.shipments.find((each) => each.number === number);
    if (shipment) return { order, shipment };
  }
  return undefined;
}

export function findOwnShipment(caller: Caller, number: string): ShipmentWithOrder | undefined {
  const { _id } = requireCustomer(caller);
  const parcel = findShipment(caller.shop, number);
  return parcel && owns(_id, parcel.order) ? parcel : undefined;
}
