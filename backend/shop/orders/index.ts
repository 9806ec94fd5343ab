/*
 * Stores a shop's orders and looks them up for customers and for after-sales work. Most lookups go
 * through `placedOrders`, so they skip orders that are unpaid or released; only `findOrderByToken`
 * returns an order in any state. The functions that take a `Caller` need a signed-in customer and
 * return only that customer's orders, while `findOrder` and `findShipment` search those of all
 * customers.
 */
import { requireCustomer } from '../customers';
import type { Caller } from '../customers';
import { defineState } from '../state';
import type { Shop } from '../state';
import type { Country } from '../types';
import type { Order, OrderedShipment } from './order';
import { pastOrders } from './pastOrders';

/** By ID. */
export const orders = defineState(
  (shop) => new Map(pastOrders(shop).map((order): [string, Order] => [order.id, order])),
);

/**
 * With 5 orders stored, the next number is 100,006. Numbers stay unique only if orders are never
 * deleted and each one is stored before the next number is taken.
 */
export const nextNumber = (shop: Shop): number => 100_001 + orders(shop).size;

/** The token by which the app refers to an order it has just placed. */
export const tokenOf = ({ id }: Order): string => Buffer.from(id).toString('base64');

/**
 * Reverses `tokenOf`. A token that doesn't decode to a known ID gives undefined.
 */
export const findOrderByToken = (shop: Shop, token: string): Order | undefined =>
  orders(shop).get(Buffer.from(token, 'base64').toString());

/** Newest first. */
const placedOrders = (shop: Shop) =>
  [...orders(shop).values()].filter(({ state }) => state === 'placed').toReversed();

const isOwner = (customerId: string, order: Order) => order.customerId === customerId;

/** The customer’s online orders, newest first. */
export function ordersOf(caller: Caller, country: Country): Order[] {
  // Throws a 401 error if nobody is signed in, instead of returning an empty list.
  const { _id } = requireCustomer(caller);
  return placedOrders(caller.shop).filter(
    (order) => isOwner(_id, order) && order.country === country && !order.isFromStore,
  );
}

/** Purchases in stores are matched by mobile number. */
export const storeOrdersOf = (shop: Shop, mobile: string, country: Country): Order[] =>
  placedOrders(shop).filter(
    (order) =>
      order.isFromStore && order.country === country && order.receiver.telephone === mobile,
  );

/**
 * Another customer's order gives undefined, just like an unknown reference.
 */
export function findOwnOrder(caller: Caller, reference: string): Order | undefined {
  const { _id } = requireCustomer(caller);
  return findOrder(caller.shop, (order) => order.reference === reference && isOwner(_id, order));
}

export const findOrder = (shop: Shop, predicate: (order: Order) => boolean): Order | undefined =>
  placedOrders(shop).find(predicate);

export interface ShipmentWithOrder {
  order: Order;
  shipment: OrderedShipment;
}

export function findShipment(shop: Shop, number: string): ShipmentWithOrder | undefined {
  // Shipments have no index of their own, so each placed order is searched, newest first.
  for (const order of placedOrders(shop)) {
    const shipment = order.shipments.find((each) => each.number === number);
    if (shipment) return { order, shipment };
  }
  return undefined;
}

export function findOwnShipment(caller: Caller, number: string): ShipmentWithOrder | undefined {
  const { _id } = requireCustomer(caller);
  const result = findShipment(caller.shop, number);
  // As in `findOwnOrder`, a shipment of someone else looks like one that doesn't exist.
  return result && isOwner(_id, result.order) ? result : undefined;
}
