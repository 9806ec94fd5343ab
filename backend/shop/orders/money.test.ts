import { DEFAULT_SELLER } from '#/core/constants/limits';

import { skuOf } from '../../data/products';
import { pdp } from '../../data/settings/product';
import { buy, fillCart } from '../../testing';
import { balanceOf } from '../balanceAccounts';
import type { BalanceAccount, Transaction } from '../balanceAccounts';
import { lineTotalOf, sumOf } from '../bill';
import type { BillEntry } from '../bill';
import type { Cart } from '../cart';
import { findGiftCard, applyGiftCard } from '../cart/giftCards';
import type { CartLine } from '../cart/pricing';
import { balanceTypes, findBalanceAccount } from '../cart/balances';
import type { DeliverySlot } from '../cart/shipping';
import { calculateTotals } from '../cart/totals';
import { findProduct, stockOf } from '../catalogue';
import { deleteCustomer, findCustomer } from '../customers';
import { DAY } from '../days';
import { availableDeliveryDays } from '../delivery';
import { POINT_VALUE, fromMinorUnits } from '../money';
import { outbox } from '../outbox';
import { createShop } from '../state';
import type { Shop } from '../state';
import {
  canCancel,
  canReturn,
  cancelLine,
  consequencesOf,
  advanceOrder,
  refundAmountFor,
  createReturn,
  returnsOf,
} from './afterSales';
import { stepsOf } from './claims';
import { orderGiftCard } from './giftCards';
import { linesOf } from './order';
import type { Order } from './order';
import { receivePayment } from './paying';
import { pendingPoints } from './pendingTransactions';
import { refundedTotalOf } from './refunds';
import type { Refund } from './refunds';
import { reviewableShipmentsOf } from './reviews';
import { confirmDelivery, reschedule, statusDetailsOf } from './shipmentStatus';

const goods = {
  cushion: skuOf('cushion', 'teal'),
  sofa: skuOf('sofa', 'sand'),
  desk: skuOf('desk', 'oak'),
  tvUnit: skuOf('tv-unit', 'oak'),
  cactus: skuOf('plant', 'cactus'),
  white: skuOf('towel-set', 'white'),
  sage: skuOf('towel-set', 'sage'),
};
const layla = (shop: Shop) => findCustomer(shop, 'layla@example.com')!;
const everything = { giftCard: 'VG1000000001', usesPoints: true, usesWallet: true };

/** What the customer has with the shop. */
const purses = (shop: Shop, order: Order) =>
  balanceTypes.reduce((sum, name) => sum + balanceOf(findBalanceAccount(shop, name, order)!), 0);

/** The same luck at every run. */
function luck(seed: number) {
  let state = seed;
  const next = (below: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % below;
  };
  return { next, pick: <T>(items: readonly T[]): T => items[next(items.length)]! };
}

/** One order that is paid, cancelled, delivered and sent back as luck has it. */
function live(seed: number) {
  const { next, pick } = luck(seed * 7919);
  const shop = createShop();
  const wanted = Object.values(goods).filter(() => next(2) === 0);
  const order = buy(shop, {
    items: Object.fromEntries([goods.cushion, ...wanted].map((sku) => [sku, 1 + next(3)])),
    coupon: pick([undefined, 'WELCOME10', 'HOME50']),
    assemblySellers: ['ZIVOVUDARIDEVAVID', 'RML'],
    payment: pick(['cashondelivery', 'payfort']),
    ...(next(2) === 0 && everything),
  });
  if (order.state === 'unpaid') receivePayment(shop, order);

  const resolution = pick(['wallet', 'refund'] as const);
  const wish = { reason: '', resolution, condition: '', comments: '', time: '', photos: [] };
  const surprises: { told: number; refunds: Refund[] }[] = [];
  for (let step = 0; step < 30; step += 1) {
    const shipment = pick(order.shipments);
    const line = pick(shipment.lines);
    if (next(4) === 0) advanceOrder(shop, order.reference);
    const mayLeave = canCancel(shipment, line) || canReturn(shop, shipment, line);
    if (next(2) === 0 || !mayLeave) continue;
    const told = refundAmountFor(shop, order, line, 1);
    if (canCancel(shipment, line)) cancelLine(shop, { order, shipment }, line, wish);
    else createReturn(shop, { order, shipment }, line, { ...wish, qty: 1 });
    const { refunds } = line.cancellation ?? returnsOf(shop, order.customerId!)[0]!;
    if (told !== sum(refunds)) surprises.push({ told, refunds });
  }
  for (let step = 0; step < 10; step += 1) advanceOrder(shop, order.reference);

  const moves = balanceTypes.flatMap(
    (name) => findBalanceAccount(shop, name, order)?.transactions ?? [],
  );
  const moved = (why: Transaction['type']) =>
    balanceOf({
      transactions: moves.filter((each) => each.order === order.reference && each.type === why),
    });
  const due = sumOf(order.bill);
  const isCash = order.payment.code === 'cashondelivery';
  return {
    surprises,
    isAllCancelled: linesOf(order).every(({ cancellation }) => cancellation),
    // Cash is only taken for what arrives.
    paidBefore: (isCash ? 0 : due) - moved('paid'),
    paid: due - moved('paid'),
    back: (isCash ? 0 : due - balanceOf(order.payment)) + moved('refunded'),
  };
}

test('nobody gets back more than they paid, whatever is cancelled and returned in which order', () => {
  const lives = Array.from({ length: 60 }, (_, seed) => ({ seed, ...live(seed + 1) }));
  expect(lives.filter(({ back, paid }) => back > paid)).toEqual([]);
  expect(lives.flatMap(({ surprises }) => surprises)).toEqual([]);
  const cancelled = lives.filter(({ isAllCancelled }) => isAllCancelled);
  expect(cancelled.length).toBeGreaterThan(5);
  expect(cancelled.filter(({ back, paidBefore }) => back !== paidBefore)).toEqual([]);
  expect(lives.filter(({ back }) => back > 0).length).toBeGreaterThan(30);
});

const sum = (refunds: Refund[]) => refunds.reduce((all, { amount }) => all + amount, 0);

describe('what an offer gave for goods that leave their order', () => {
  const wish = { reason: '', resolution: 'refund' } as const;
  function paidOrder(goods: Record<string, number>) {
    const shop = createShop();
    const order = buy(shop, { items: goods, payment: 'payfort' });
    receivePayment(shop, order);
    const parcelWith = (sku: string) => {
      const shipment = order.shipments.find(({ lines }) => lines.some((line) => line.sku === sku))!;
      return {
        parcel: { order, shipment },
        line: shipment.lines.find((each) => each.sku === sku)!,
      };
    };
    return { shop, order, parcelWith };
  }

  test('a gift that has yet to leave the shop goes with what earned it', () => {
    const { shop, order, parcelWith } = paidOrder({ [goods.sofa]: 1, [goods.cactus]: 1 });
    const { parcel, line } = parcelWith(goods.sofa);
    const gift = parcelWith(goods.cactus).line;
    expect(consequencesOf(shop, order, line, 1)).toMatchObject({ gifts: [gift], more: 0 });
    cancelLine(shop, parcel, line, wish);
    expect(gift.cancellation).toMatchObject(wish);
    expect(sum(line.cancellation!.refunds)).toBe(sumOf(order.bill));
  });

  test('a gift that is called off by itself gives nothing back, whatever the rest costs', () => {
    const shop = createShop();
    const held = { _id: 'gift', sku: goods.cactus, qty: 1, options: [], isGift: true };
    const cushion = { _id: 'cushion', sku: goods.cushion, qty: 1, options: [] };
    const order = buy(shop, { items: {}, lines: [cushion, held], payment: 'payfort' });
    receivePayment(shop, order);
    const gift = linesOf(order).find(({ id }) => id === 'gift')!;
    const shipment = order.shipments.find(({ lines }) => lines.includes(gift))!;
    cancelLine(shop, { order, shipment }, gift, wish);
    expect(sum(gift.cancellation!.refunds)).toBe(0);
  });

  test('one that has arrived is paid, until it is sent back too', () => {
    const { shop, order, parcelWith } = paidOrder({ [goods.sofa]: 1, [goods.cactus]: 1 });
    for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
    const price = findProduct(shop, goods.cactus)!.prices.ae.special * 100;
    const sendBack = (sku: string) => {
      const { parcel, line } = parcelWith(sku);
      const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
      return sum(createReturn(shop, parcel, line, { ...wish, ...form }).refunds);
    };
    const paid = lineTotalOf(order.bill, parcelWith(goods.sofa).line);
    expect(consequencesOf(shop, order, parcelWith(goods.sofa).line, 1).more).toBe(price);
    expect([sendBack(goods.sofa), sendBack(goods.cactus)]).toEqual([paid - price, price]);
  });

  test.each([
    { gift: skuOf('vase', 'white'), beside: skuOf('wall-art', 'dunes'), shipping: 1900 },
    { gift: goods.cactus, beside: skuOf('mirror', 'brass'), shipping: 3500 },
  ])(
    'a gift that has to be paid may bring free shipping, which stays: %o',
    ({ gift, beside, shipping }) => {
      const { shop, order, parcelWith } = paidOrder({ [goods.sofa]: 1, [gift]: 1, [beside]: 1 });
      for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
      const price = findProduct(shop, gift)!.prices.ae.special * 100;
      const sendBack = (sku: string) => {
        const { parcel, line } = parcelWith(sku);
        const told = refundAmountFor(shop, order, line, 1);
        const { more } = consequencesOf(shop, order, line, 1);
        const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
        const back = sum(createReturn(shop, parcel, line, { ...wish, ...form }).refunds);
        expect(back).toBe(told);
        return { back, more };
      };
      const sofa = lineTotalOf(order.bill, parcelWith(goods.sofa).line);
      const more = price - shipping;
      expect(sumOf(order.bill, 'shipping')).toBe(shipping);
      expect(sendBack(goods.sofa)).toEqual({ back: sofa - more, more });
      expect(sendBack(gift)).toEqual({ back: price, more: 0 });
    },
  );

  test('of two for one, the one that is kept is paid', () => {
    const { shop, order, parcelWith } = paidOrder({ [goods.white]: 1, [goods.sage]: 1 });
    const { parcel, line } = parcelWith(goods.white);
    const other = parcelWith(goods.sage).line;
    const [dear, free] = lineTotalOf(order.bill, line) > 0 ? [line, other] : [other, line];
    const price = sumOf(
      order.bill.filter((entry) => entry.line === free.id),
      'goods',
    );
    expect(consequencesOf(shop, order, dear, 1)).toMatchObject({
      more: price,
      offers: [{ en: 'Towels: buy one, get one free' }],
    });
    cancelLine(shop, parcel, dear, wish);
    expect(sum(dear.cancellation!.refunds)).toBe(lineTotalOf(order.bill, dear) - price);
  });

  test('points that came with the goods and were spent are taken out of the money', () => {
    const { shop, order, parcelWith } = paidOrder({ [goods.sofa]: 1 });
    for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
    const points = layla(shop).loyalty!;
    const { earnedPoints = 0 } = order;
    expect(earnedPoints).toBeGreaterThan(0);
    buy(shop, { items: { [goods.sofa]: 2 }, usesPoints: true });
    expect(balanceOf(points)).toBe(0);

    const { parcel, line } = parcelWith(goods.sofa);
    const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
    const claim = createReturn(shop, parcel, line, { ...wish, ...form });
    const promised = sum(claim.refunds);
    for (let step = 0; step < 8; step += 1) advanceOrder(shop, order.reference);
    expect(balanceOf(points)).toBe(0);
    expect(sum(claim.refunds)).toBe(promised - claim.spentPoints!);
    expect(claim.spentPoints).toBeGreaterThan(0);
  });
});

describe.each(['ae', 'bh', 'qa', 'om'] as const)('in %s, what is done for goods', (country) => {
  const lineOf = (sku: string, options: string[] = []) => ({ _id: sku, sku, qty: 1, options });
  const earlier = (shop: Shop): DeliverySlot => {
    const [day = ''] = availableDeliveryDays(shop, {
      sellerId: DEFAULT_SELLER,
      shippingClass: 'WH',
    });
    return { day, time: '09:00-13:00', isExpress: true };
  };
  const nothing = (): Partial<Cart> => ({});

  test.each<[BillEntry['kind'], CartLine, (shop: Shop) => Partial<Cart>]>([
    ['assembly', lineOf(goods.tvUnit), () => ({ assemblySellers: [DEFAULT_SELLER] })],
    ['installation', lineOf(goods.desk, ['SRV-ASSEMBLY']), nothing],
    [
      'express',
      lineOf(goods.sofa),
      (shop) => ({ times: { [`${DEFAULT_SELLER}-WH`]: earlier(shop) } }),
    ],
    ['shipping', lineOf(skuOf('vase', 'sage')), nothing],
  ])('is paid back with them, unless they came: %s', (kind, line, choices) => {
    const buyBoth = () => {
      const shop = createShop();
      const lines = [line, { ...lineOf(goods.cushion), qty: 12 }];
      const payment = country === 'ae' ? 'payfort' : 'tap';
      const order = buy(shop, { items: {}, country, lines, payment, ...choices(shop) });
      receivePayment(shop, order);
      const shipment = order.shipments.find((each) =>
        each.lines.some(({ id }) => id === line._id),
      )!;
      const ordered = shipment.lines.find(({ id }) => id === line._id)!;
      return { shop, order, shipment, ordered, cost: lineTotalOf(order.bill, ordered) };
    };
    const wish = { reason: '', resolution: 'refund' } as const;

    const cancelled = buyBoth();
    const charge = sumOf(cancelled.order.bill, kind);
    expect(charge).toBeGreaterThan(0);
    cancelLine(cancelled.shop, cancelled, cancelled.ordered, wish);
    expect(refundedTotalOf(cancelled.order)).toBe(cancelled.cost + charge);

    const returned = buyBoth();
    for (let step = 0; step < 4; step += 1) advanceOrder(returned.shop, returned.order.reference);
    const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
    createReturn(returned.shop, returned, returned.ordered, { ...wish, ...form });
    expect(refundedTotalOf(returned.order)).toBe(returned.cost);
  });
});

test('the order in which goods are chosen changes nothing', () => {
  const { next } = luck(5);
  const pieces = findProduct(createShop(), '70200')!.members!.map(({ sku }) => sku);
  const wanted = [...Object.values(goods), ...pieces, ...pieces];
  const totals = Array.from({ length: 12 }, () => {
    const shop = createShop();
    const mixed = wanted.map((sku) => ({ sku, at: next(1000) })).toSorted((a, b) => a.at - b.at);
    const carts = mixed.map(({ sku }) => fillCart(shop, { items: { [sku]: 2 } }));
    return sumOf(calculateTotals(shop, carts.at(-1)!).entries);
  });
  expect(new Set(totals).size).toBe(1);
});

test.each(['ae', 'om'] as const)(
  'the app promises the points that an order earns in %s',
  (country) => {
    const shop = createShop();
    const before = pendingPoints(shop, layla(shop));
    const { bill } = buy(shop, {
      items: { [goods.sofa]: 1 },
      customer: 'layla@example.com',
      country,
    });
    const earned = (pendingPoints(shop, layla(shop)) - before) / POINT_VALUE;

    const { tiers } = pdp.TOVRA_WIDGET!.config as { tiers: Tiers };
    const promised = fromMinorUnits(sumOf(bill), country) * tiers[country]!.gold.pointEarningRatio;
    expect(earned).toBeCloseTo(promised, 0);
  },
);
type Tiers = Record<string, { gold: { pointEarningRatio: number } }>;

describe('money and goods that are still on their way', () => {
  const form = { reason: '', condition: '', comments: '', time: '', photos: [] };
  function deliver(choices: Partial<Parameters<typeof buy>[1]> = {}) {
    const shop = createShop();
    const order = buy(shop, { items: { [goods.cushion]: 2 }, payment: 'payfort', ...choices });
    if (order.state === 'unpaid') receivePayment(shop, order);
    for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
    const shipment = order.shipments[0]!;
    const [line] = shipment.lines;
    const sendBack = (resolution: 'refund' | 'wallet' | 'exchange', qty = 1) =>
      createReturn(shop, { order, shipment }, line!, { ...form, resolution, qty });
    const finish = () => {
      for (let step = 0; step < 10; step += 1) advanceOrder(shop, order.reference);
    };
    return { shop, order, shipment, line: line!, sendBack, finish };
  }

  test('what goes back to a gift card can be spent, also when the card had ended', () => {
    const number = 'VG1000000001';
    const { shop, sendBack, finish } = deliver({ giftCard: number });
    const card = findGiftCard(shop, number)!;
    card.validUpTo = shop.now().toISOString();
    sendBack('refund');
    finish();
    expect(() =>
      applyGiftCard({ shop, bearer: '' }, fillCart(shop, { items: {} }), number),
    ).not.toThrow();
  });

  test('what a card has paid goes back there once the account is deleted', () => {
    const { shop, order, sendBack, finish } = deliver();
    const claim = sendBack('wallet');
    deleteCustomer(shop, layla(shop));
    finish();
    expect(balanceOf(order.payment)).toBe(sumOf(order.bill) - sum(claim.refunds));
  });

  test('what comes in exchange is taken from the shelf, and can be sent back in its turn', () => {
    const { shop, order, shipment, line, sendBack, finish } = deliver();
    const left = stockOf(shop, line.sku, 'ae');
    const claim = sendBack('exchange', 2);
    expect(stockOf(shop, line.sku, 'ae')).toBe(left - 2);
    expect(canReturn(shop, shipment, line)).toBe(false);
    shop.advanceClock(13 * DAY);
    finish();
    expect(stepsOf(claim).map(({ key }) => key)).not.toContain('refundcredited');
    shop.advanceClock(13 * DAY);
    expect(canReturn(shop, shipment, line)).toBe(true);

    findProduct(shop, line.sku)!.stock.ae = 1;
    expect(() => sendBack('exchange', 2)).toThrow('out of stock');
    expect(reviewableShipmentsOf(order)).toEqual([shipment]);
    expect(sum(sendBack('refund', 2).refunds)).toBeGreaterThan(0);
    expect(reviewableShipmentsOf(order)).toEqual([]);
  });

  test('a shipment of which nothing is left does not travel on', () => {
    const shop = createShop();
    const order = buy(shop, { items: { [goods.sofa]: 1 } });
    advanceOrder(shop, order.reference);
    const shipment = order.shipments[0]!;
    const parcel = { order, shipment };
    cancelLine(shop, parcel, shipment.lines[0], { reason: '', resolution: 'cashondelivery' });
    const [day = ''] = availableDeliveryDays(shop, {
      sellerId: DEFAULT_SELLER,
      shippingClass: 'WH',
    }).slice(1);
    expect(() => reschedule(shop, parcel, day, '09:00-13:00')).toThrow('isn’t available');
    expect(statusDetailsOf(shipment).next).toBeUndefined();
  });
});

test('a gift that is called off with a return does not travel on', () => {
  const shop = createShop();
  const order = buy(shop, { items: { [goods.sofa]: 1, [goods.cactus]: 1 }, payment: 'payfort' });
  receivePayment(shop, order);
  const shipmentOf = (sku: string) =>
    order.shipments.find(({ lines }) => lines.some((line) => line.sku === sku))!;
  const shipment = shipmentOf(goods.sofa);
  advanceOrder(shop, order.reference);
  confirmDelivery(shop, { order, shipment });
  const form = { qty: 1, reason: '', condition: '', comments: '', time: '', photos: [] };
  const wish = { ...form, resolution: 'refund' } as const;
  createReturn(shop, { order, shipment }, shipment.lines[0]!, wish);
  advanceOrder(shop, order.reference);
  expect(shipmentOf(goods.cactus).status).toBe('Canceled');
});

describe('an order that waits for its payment', () => {
  const open = () => {
    const shop = createShop();
    const before = { stock: stockOf(shop, goods.sofa, 'ae'), money: 0 };
    const order = buy(shop, { items: { [goods.sofa]: 1 }, payment: 'payfort', ...everything });
    return { shop, order, before };
  };

  test('sets goods and balances aside, and lets go of them after a while', () => {
    const { shop, order, before } = open();
    const aside = purses(shop, order);
    expect(stockOf(shop, goods.sofa, 'ae')).toBe(before.stock - 1);
    shop.advanceClock(DAY);
    expect(stockOf(shop, goods.sofa, 'ae')).toBe(before.stock);
    expect(purses(shop, order)).toBe(aside - sumOf(order.bill, ...balanceTypes));

    receivePayment(shop, order);
    expect([order.state, balanceOf(order.payment)]).toEqual(['released', 0]);
  });

  test('counts once it is paid, and is not paid twice', () => {
    const { shop, order } = open();
    receivePayment(shop, order);
    expect(order.state).toBe('placed');
    receivePayment(shop, order);
    expect(balanceOf(order.payment)).toBe(sumOf(order.bill));
    shop.advanceClock(DAY);
    expect(order.state).toBe('placed');
  });

  test('brings its points with the goods', () => {
    const { shop, order } = open();
    const points: BalanceAccount = layla(shop).loyalty!;
    const figures = () => ({ has: balanceOf(points), awaits: pendingPoints(shop, layla(shop)) });
    const before = figures();
    receivePayment(shop, order);
    const { has, awaits } = figures();
    expect(has).toBe(before.has);
    expect(awaits).toBeGreaterThan(before.awaits);

    for (let step = 0; step < 5; step += 1) advanceOrder(shop, order.reference);
    expect(figures()).toEqual({ has: has + awaits - before.awaits, awaits: before.awaits });
  });

  test('sends its gift card on the day that was wished for', () => {
    const shop = createShop();
    const deliverAt = new Date(shop.now().getTime() + 2 * DAY).toISOString();
    const order = orderGiftCard(
      { shop, country: 'ae', bearer: '' },
      {
        language: 'en',
        sku: skuOf('gift-card', 'gold'),
        design: 'Eid',
        buyer: { firstName: 'Huda', lastName: 'Saif', telephone: '1', email: 'huda@example.com' },
        recipient: { name: 'Noor', email: 'noor@example.com', mobile: '', note: 'Eid!', deliverAt },
      },
    );
    receivePayment(shop, order);
    const sent = () => outbox(shop).find(({ to }) => to === 'noor@example.com')?.text ?? '';
    expect(sent()).toBe('');
    shop.advanceClock(3 * DAY);
    const [number = ''] = /VG\d+/.exec(sent()) ?? [];
    expect(balanceOf(findGiftCard(shop, number)!)).toBe(sumOf(order.bill));
  });
});
