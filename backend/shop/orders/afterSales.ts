import { takeStock } from '../catalogue';
import { customers } from '../customers';
import { claimSteps } from './claims';
import type { Claim, Return } from './claims';
import { DAY } from '../days';
import type { Coins } from '../money';
import type { Order, OrderedLine, OrderedShipment } from './order';
import { findOrder, moveShipment } from '.';
import type { Parcel } from '.';
import { pastReturns } from './pastReturns';
import { Refusal, part } from '../state';
import type { Shop } from '../state';
import { moveMoney } from '../customers/wallets';

const returns = part(pastReturns);

export const returnsOf = (shop: Shop, customerId: string): Return[] =>
  returns(shop).filter(({ order }) => order.customerId === customerId);

export const findReturn = (shop: Shop, number: string): Return | undefined =>
  returns(shop).find((each) => each.number === number);

const beforeTheVan = ['Processing', 'Delivery Scheduled', 'Rescheduled'];

export const canCancel = ({ status }: OrderedShipment, { cancellation }: OrderedLine): boolean =>
  beforeTheVan.includes(status) && !cancellation;

type Wish = Pick<Claim, 'reason' | 'resolution'>;

export function cancelLine(
  shop: Shop,
  { order, shipment }: Parcel,
  sku: string,
  { reason, resolution }: Wish,
) {
  const line = shipment.lines.find((each) => each.sku === sku);
  if (!line || !canCancel(shipment, line)) throw new Refusal('This item cannot be cancelled');
  line.cancellation = {
    kind: 'cancel',
    reason,
    resolution,
    amount: paidFor(order, line.total),
    reached: [shop.now().toISOString()],
  };
}

/** The part of an amount that is paid already: cash at the door still is to come. */
function paidFor({ payment, sums }: Order, amount: Coins): Coins {
  const { subTotal, discount = 0, giftCard = 0, points = 0, wallet = 0 } = sums;
  if (payment.code !== 'cashondelivery') return amount;
  const paid = giftCard + points + wallet;
  return Math.round(amount * Math.min(1, paid / (subTotal - discount)));
}

const RETURN_TIME = 14 * DAY;

export const canReturn = (shop: Shop, { deliveredAt }: OrderedShipment, line: OrderedLine) =>
  line.isReturnable &&
  line.returned < line.qty &&
  Boolean(deliveredAt) &&
  shop.now().getTime() - Date.parse(deliveredAt ?? '') < RETURN_TIME;

type Goods = Wish & Pick<Return, 'qty' | 'condition' | 'comments' | 'time' | 'photos'>;

export function returnGoods(
  shop: Shop,
  { order, shipment }: Parcel,
  line: OrderedLine,
  goods: Goods,
): Return {
  const { qty } = goods;
  if (!canReturn(shop, shipment, line)) throw new Refusal('This item can no longer be returned');
  if (!Number.isInteger(qty) || qty < 1 || qty > line.qty - line.returned) {
    throw new Refusal('The requested quantity cannot be returned');
  }
  line.returned += qty;
  const made: Return = {
    ...goods,
    kind: 'return',
    number: `RT${300_000 + returns(shop).length}`,
    order,
    shipment,
    line,
    amount: Math.round((line.total * qty) / line.qty),
    reached: [shop.now().toISOString()],
  };
  returns(shop).unshift(made);
  return made;
}

/** One step on for an order: its parcels, what was called off and what comes back. */
export function moveOn(shop: Shop, reference: string) {
  const order = findOrder(shop, (each) => each.reference === reference);
  if (!order) throw new Refusal('There is no such order', 404);

  for (const shipment of order.shipments) {
    for (const line of shipment.lines) {
      if (!line.cancellation) continue;
      const step = advance(shop, order, line.cancellation);
      if (step === 'cancelapproved') takeStock(shop, line.sku, order.country, -line.qty);
    }
    const isCalledOff = shipment.lines.every(({ cancellation }) => cancellation);
    moveShipment(shop, shipment, isCalledOff ? 'Canceled' : undefined);
  }
  for (const each of returns(shop)) if (each.order === order) advance(shop, order, each);
  return order;
}

function advance(shop: Shop, order: Order, claim: Claim): string | undefined {
  const step = claimSteps[claim.kind][claim.reached.length]?.key;
  if (!step) return undefined;
  claim.reached.push(shop.now().toISOString());
  const customer = customers(shop).get(order.customerId ?? '');
  if (step === 'refundcredited' && claim.resolution === 'wallet' && customer && claim.amount > 0) {
    moveMoney(shop, customer, order.country, {
      amount: claim.amount,
      title: `Refund of ${order.reference}`,
    });
  }
  return step;
}
