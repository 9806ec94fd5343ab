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
  previewRefund,
  createReturn,
  returnableQtyOf,
  returnsOf,
} from './afterSales';
import { stepsOf } from './claims';
import { orderGiftCard } from './giftCards';
import { linesOf } from './order';
import type { Order } from './order';
import { receivePayment, release } from './paying';
import { pendingPoints } from './pendingTransactions';
import { refundedTotalOf } from './refunds';
import type { Refund } from './refunds';
import { reviewableShipmentsOf } from './reviews';
import { confirmDelivery, reschedule, statusDetailsOf } from './shipmentStatus';

const skus = {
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

const totalBalance = (shop: Shop, order: Order) =>
  balanceTypes.reduce((sum, name) => sum + balanceOf(findBalanceAccount(shop, name, order)!), 0);

/** Seeded, so that failures can be reproduced. */
function createRandom(seed: number) {
  let state = seed;
  const next = (below: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % below;
  };
  return { next, pick: <T>(items: readonly T[]): T => items[next(items.length)]! };
}

/** Pays for an order, then cancels, delivers and returns its items at random. */
function simulateOrder(seed: number) {
  const { next, pick } = createRandom(seed * 7919);
  const shop = createShop();
  const selected = Object.values(skus).filter(() => next(2) === 0);
  const order = buy(shop, {
    items: Object.fromEntries([skus.cushion, ...selected].map((sku) => [sku, 1 + next(3)])),
    coupon: pick([undefined, 'WELCOME10', 'HOME50']),
    assemblySellers: ['ZIVOVUDARIDEVAVID', 'RML'],
    payment: pick(['cashondelivery', 'payfort']),
    ...(next(2) === 0 && everything),
  });
  if (order.state === 'unpaid') receivePayment(shop, order);

  const resolution = pick(['wallet', 'refund'] as const);
  const request = { reason: '', resolution, condition: '', comments: '', time: '', photos: [] };
  const mismatches: { quoted: number; refunds: Refund[] }[] = [];
  for (let step = 0; step < 30; step += 1) {
    const shipment = pick(order.shipments);
    const line = pick(shipment.lines);
    if (next(4) === 0) advanceOrder(shop, order.reference);
    const canChange = canCancel(shipment, line) || canReturn(shop, shipment, line);
    if (next(2) === 0 || !canChange) continue;
    const { refund: quoted } = previewRefund(shop, order, line, 1);
    if (canCancel(shipment, line)) cancelLine(shop, { order, shipment }, line, request);
    else createReturn(shop, { order, shipment }, line, { ...request, qty: 1 });
    const { refunds } = line.cancellation ?? returnsOf(shop, order.customerId!)[0]!;
    if (quoted !== sum(refunds)) mismatches.push({ quoted, refunds });
  }
  for (let step = 0; step < 10; step += 1) advanceOrder(shop, order.reference);

  const transactions = balanceTypes.flatMap(
    (name) => findBalanceAccount(shop, name, order)?.transactions ?? [],
  );
  const totalOf = (type: Transaction['type']) =>
    balanceOf({
      transactions: transactions.filter(
        (each) => each.order === order.reference && each.type === type,
      ),
    });
  const due = sumOf(order.bill);
  const isCash = order.payment.code === 'cashondelivery';
  return {
    mismatches,
    isAllCancelled: linesOf(order).every(({ cancellation }) => cancellation),
    // Cash is only collected on delivery.
    paidBefore: (isCash ? 0 : due) - totalOf('paid'),
    paid: due - totalOf('paid'),
    refunded: (isCash ? 0 : due - balanceOf(order.payment)) + totalOf('refunded'),
  };
}

test('refunds match the quoted amounts and never exceed the payment, in any order of cancellations and returns', () => {
  const simulations = Array.from({ length: 60 }, (_, seed) => ({
    seed,
    ...simulateOrder(seed + 1),
  }));
  expect(simulations.filter(({ refunded, paid }) => refunded > paid)).toEqual([]);
  expect(simulations.flatMap(({ mismatches }) => mismatches)).toEqual([]);
  const cancelled = simulations.filter(({ isAllCancelled }) => isAllCancelled);
  expect(cancelled.length).toBeGreaterThan(5);
  expect(cancelled.filter(({ refunded, paidBefore }) => refunded !== paidBefore)).toEqual([]);
  expect(simulations.filter(({ refunded }) => refunded > 0).length).toBeGreaterThan(30);
});

const sum = (refunds: Refund[]) => refunds.reduce((total, { amount }) => total + amount, 0);

describe('refunding items that were part of a promotion', () => {
  const request = { reason: '', resolution: 'refund' } as const;
  function paidOrder(items: Record<string, number>) {
    const shop = createShop();
    const order = buy(shop, { items, payment: 'payfort' });
    receivePayment(shop, order);
    const findLine = (sku: string) => {
      const shipment = order.shipments.find(({ lines }) => lines.some((line) => line.sku === sku))!;
      return {
        shipmentWithOrder: { order, shipment },
        line: shipment.lines.find((each) => each.sku === sku)!,
      };
    };
    return { shop, order, findLine };
  }

  test('cancelling the qualifying item cancels a free gift that hasn’t been shipped', () => {
    const { shop, order, findLine } = paidOrder({ [skus.sofa]: 1, [skus.cactus]: 1 });
    const { shipmentWithOrder, line } = findLine(skus.sofa);
    const gift = findLine(skus.cactus).line;
    expect(consequencesOf(shop, order, line, 1)).toMatchObject({ gifts: [gift], priceIncrease: 0 });
    cancelLine(shop, shipmentWithOrder, line, request);
    expect(gift.cancellation).toMatchObject(request);
    expect(sum(line.cancellation!.refunds)).toBe(sumOf(order.bill));
  });

  test('cancelling the qualifying item keeps a second, purchased item of the gift’s product', () => {
    const { shop, order, findLine } = paidOrder({ [skus.sofa]: 1, [skus.cactus]: 2 });
    const [purchased, gift] = linesOf(order).filter(({ sku }) => sku === skus.cactus);
    expect([purchased, gift].map((each) => lineTotalOf(order.bill, each!))).toEqual([
      findProduct(shop, skus.cactus)!.prices.ae.special * 100,
      0,
    ]);
    const { shipmentWithOrder, line } = findLine(skus.sofa);
    const { refund: quoted } = previewRefund(shop, order, line, 1);
    expect(consequencesOf(shop, order, line, 1)).toMatchObject({ gifts: [gift], priceIncrease: 0 });
    cancelLine(shop, shipmentWithOrder, line, request);
    expect([purchased, gift].map((each) => !!each!.cancellation)).toEqual([false, true]);
    expect(sum(line.cancellation!.refunds)).toBe(quoted);
  });

  test('cancelling only the free gift refunds nothing', () => {
    const shop = createShop();
    const giftLine = { _id: 'gift', sku: skus.cactus, qty: 1, options: [], isGift: true };
    const cushion = { _id: 'cushion', sku: skus.cushion, qty: 1, options: [] };
    const order = buy(shop, { items: {}, lines: [cushion, giftLine], payment: 'payfort' });
    receivePayment(shop, order);
    const gift = linesOf(order).find(({ id }) => id === 'gift')!;
    const shipment = order.shipments.find(({ lines }) => lines.includes(gift))!;
    cancelLine(shop, { order, shipment }, gift, request);
    expect(sum(gift.cancellation!.refunds)).toBe(0);
  });

  test('a delivered gift is deducted from the refund, until it’s returned as well', () => {
    const { shop, order, findLine } = paidOrder({ [skus.sofa]: 1, [skus.cactus]: 1 });
    for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
    const price = findProduct(shop, skus.cactus)!.prices.ae.special * 100;
    const returnItem = (sku: string) => {
      const { shipmentWithOrder, line } = findLine(sku);
      const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
      return sum(createReturn(shop, shipmentWithOrder, line, { ...request, ...form }).refunds);
    };
    const paid = lineTotalOf(order.bill, findLine(skus.sofa).line);
    expect(consequencesOf(shop, order, findLine(skus.sofa).line, 1).priceIncrease).toBe(price);
    expect([returnItem(skus.sofa), returnItem(skus.cactus)]).toEqual([paid - price, price]);
  });

  test.each([
    { gift: skuOf('vase', 'white'), beside: skuOf('wall-art', 'dunes'), shipping: 1900 },
    { gift: skus.cactus, beside: skuOf('mirror', 'brass'), shipping: 3500 },
  ])(
    'free shipping still applies if the order reached the limit with a gift that was charged later: %o',
    ({ gift, beside, shipping }) => {
      const { shop, order, findLine } = paidOrder({ [skus.sofa]: 1, [gift]: 1, [beside]: 1 });
      for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
      const price = findProduct(shop, gift)!.prices.ae.special * 100;
      const returnItem = (sku: string) => {
        const { shipmentWithOrder, line } = findLine(sku);
        const { refund: quoted } = previewRefund(shop, order, line, 1);
        const { priceIncrease } = consequencesOf(shop, order, line, 1);
        const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
        const refunded = sum(
          createReturn(shop, shipmentWithOrder, line, { ...request, ...form }).refunds,
        );
        expect(refunded).toBe(quoted);
        return { refunded, priceIncrease };
      };
      const sofa = lineTotalOf(order.bill, findLine(skus.sofa).line);
      const priceIncrease = price - shipping;
      expect(sumOf(order.bill, 'shipping')).toBe(shipping);
      expect(returnItem(skus.sofa)).toEqual({ refunded: sofa - priceIncrease, priceIncrease });
      expect(returnItem(gift)).toEqual({ refunded: price, priceIncrease: 0 });
    },
  );

  test('cancelling one of two items from a buy-one-get-one offer charges the other', () => {
    const { shop, order, findLine } = paidOrder({ [skus.white]: 1, [skus.sage]: 1 });
    const { shipmentWithOrder, line } = findLine(skus.white);
    const other = findLine(skus.sage).line;
    const [paidLine, freeLine] = lineTotalOf(order.bill, line) > 0 ? [line, other] : [other, line];
    const price = sumOf(
      order.bill.filter((entry) => entry.line === freeLine.id),
      'goods',
    );
    expect(consequencesOf(shop, order, paidLine, 1)).toMatchObject({
      priceIncrease: price,
      offers: [{ en: 'Towels: buy one, get one free' }],
    });
    cancelLine(shop, shipmentWithOrder, paidLine, request);
    expect(sum(paidLine.cancellation!.refunds)).toBe(lineTotalOf(order.bill, paidLine) - price);
  });

  test('earned points that were already spent are deducted from the refund', () => {
    const { shop, order, findLine } = paidOrder({ [skus.sofa]: 1 });
    for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
    const points = layla(shop).loyalty!;
    const { earnedPoints = 0 } = order;
    expect(earnedPoints).toBeGreaterThan(0);
    buy(shop, { items: { [skus.sofa]: 2 }, usesPoints: true });
    expect(balanceOf(points)).toBe(0);

    const { shipmentWithOrder, line } = findLine(skus.sofa);
    const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
    const claim = createReturn(shop, shipmentWithOrder, line, { ...request, ...form });
    const expected = sum(claim.refunds);
    for (let step = 0; step < 8; step += 1) advanceOrder(shop, order.reference);
    expect(balanceOf(points)).toBe(0);
    expect(sum(claim.refunds)).toBe(expected - claim.spentPoints!);
    expect(claim.spentPoints).toBeGreaterThan(0);
  });

  test('spent points are deducted once if several items are returned at the same time', () => {
    const { shop, order, findLine } = paidOrder({ [skus.sofa]: 1, [skus.desk]: 1 });
    for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
    buy(shop, { items: { [skus.sofa]: 2 }, usesPoints: true });

    const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
    const claims = [skus.sofa, skus.desk].map((sku) => {
      const { shipmentWithOrder, line } = findLine(sku);
      const { refund: quoted } = previewRefund(shop, order, line, 1);
      return {
        quoted,
        claim: createReturn(shop, shipmentWithOrder, line, { ...request, ...form }),
      };
    });
    for (let step = 0; step < 8; step += 1) advanceOrder(shop, order.reference);
    for (const { quoted, claim } of claims) {
      expect(claim.spentPoints).toBeGreaterThan(0);
      expect(sum(claim.refunds)).toBe(quoted);
    }
  });
});

describe.each(['ae', 'bh', 'qa', 'om'] as const)('in %s, a charge', (country) => {
  const lineOf = (sku: string, options: string[] = []) => ({ _id: sku, sku, qty: 1, options });
  const firstSlot = (shop: Shop): DeliverySlot => {
    const [day = ''] = availableDeliveryDays(shop, {
      sellerId: DEFAULT_SELLER,
      shippingClass: 'WH',
    });
    return { day, time: '09:00-13:00', isExpress: true };
  };
  const noChanges = (): Partial<Cart> => ({});

  test.each<[BillEntry['kind'], CartLine, (shop: Shop) => Partial<Cart>]>([
    ['assembly', lineOf(skus.tvUnit), () => ({ assemblySellers: [DEFAULT_SELLER] })],
    ['installation', lineOf(skus.desk, ['SRV-ASSEMBLY']), noChanges],
    [
      'express',
      lineOf(skus.sofa),
      (shop) => ({ times: { [`${DEFAULT_SELLER}-WH`]: firstSlot(shop) } }),
    ],
    ['shipping', lineOf(skuOf('vase', 'sage')), noChanges],
  ])(
    'is refunded if its item is cancelled, but not if it’s returned: %s',
    (kind, line, choices) => {
      const buyBoth = () => {
        const shop = createShop();
        const lines = [line, { ...lineOf(skus.cushion), qty: 12 }];
        const payment = country === 'ae' ? 'payfort' : 'tap';
        const order = buy(shop, { items: {}, country, lines, payment, ...choices(shop) });
        receivePayment(shop, order);
        const shipment = order.shipments.find((each) =>
          each.lines.some(({ id }) => id === line._id),
        )!;
        const ordered = shipment.lines.find(({ id }) => id === line._id)!;
        return { shop, order, shipment, ordered, cost: lineTotalOf(order.bill, ordered) };
      };
      const request = { reason: '', resolution: 'refund' } as const;

      const cancelled = buyBoth();
      const charge = sumOf(cancelled.order.bill, kind);
      expect(charge).toBeGreaterThan(0);
      cancelLine(cancelled.shop, cancelled, cancelled.ordered, request);
      expect(refundedTotalOf(cancelled.order)).toBe(cancelled.cost + charge);

      const returned = buyBoth();
      for (let step = 0; step < 4; step += 1) advanceOrder(returned.shop, returned.order.reference);
      const form = { qty: 1, condition: '', comments: '', time: '', photos: [] };
      createReturn(returned.shop, returned, returned.ordered, { ...request, ...form });
      expect(refundedTotalOf(returned.order)).toBe(returned.cost);
    },
  );
});

test.each(['ae', 'qa'] as const)('a gift ships free, also at a reduced price: %s', (country) => {
  const shop = createShop();
  const items = { [skus.sofa]: 1, [skus.cactus]: 1 };
  const cart = fillCart(shop, { items, country });
  expect(sumOf(calculateTotals(shop, cart).entries, 'shipping')).toBe(0);
});

test('the cart total doesn’t depend on the order in which items are added', () => {
  const { next } = createRandom(5);
  const setItems = findProduct(createShop(), '70200')!.members!.map(({ sku }) => sku);
  const selected = [...Object.values(skus), ...setItems, ...setItems];
  const totals = Array.from({ length: 12 }, () => {
    const shop = createShop();
    const shuffled = selected
      .map((sku) => ({ sku, at: next(1000) }))
      .toSorted((a, b) => a.at - b.at);
    const carts = shuffled.map(({ sku }) => fillCart(shop, { items: { [sku]: 2 } }));
    return sumOf(calculateTotals(shop, carts.at(-1)!).entries);
  });
  expect(new Set(totals).size).toBe(1);
});

test.each(['ae', 'om'] as const)(
  'the product page shows the points that an order earns in %s',
  (country) => {
    const shop = createShop();
    const before = pendingPoints(shop, layla(shop));
    const { bill } = buy(shop, {
      items: { [skus.sofa]: 1 },
      customer: 'layla@example.com',
      country,
    });
    const earned = (pendingPoints(shop, layla(shop)) - before) / POINT_VALUE;

    const { tiers } = pdp.TOVRA_WIDGET!.config as { tiers: Tiers };
    const expected = fromMinorUnits(sumOf(bill), country) * tiers[country]!.gold.pointEarningRatio;
    expect(earned).toBeCloseTo(expected, 0);
  },
);
type Tiers = Record<string, { gold: { pointEarningRatio: number } }>;

describe('returns in progress', () => {
  const form = { reason: '', condition: '', comments: '', time: '', photos: [] };
  function deliver(choices: Partial<Parameters<typeof buy>[1]> = {}) {
    const shop = createShop();
    const order = buy(shop, { items: { [skus.cushion]: 2 }, payment: 'payfort', ...choices });
    if (order.state === 'unpaid') receivePayment(shop, order);
    for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
    const shipment = order.shipments[0]!;
    const [line] = shipment.lines;
    const returnItem = (resolution: 'refund' | 'wallet' | 'exchange', qty = 1) =>
      createReturn(shop, { order, shipment }, line!, { ...form, resolution, qty });
    const completeReturn = () => {
      for (let step = 0; step < 10; step += 1) advanceOrder(shop, order.reference);
    };
    return { shop, order, shipment, line: line!, returnItem, completeReturn };
  }

  test('a refund to an expired gift card can be spent', () => {
    const number = 'VG1000000001';
    const { shop, returnItem, completeReturn } = deliver({ giftCard: number });
    const card = findGiftCard(shop, number)!;
    card.validUpTo = shop.now().toISOString();
    returnItem('refund');
    completeReturn();
    expect(() =>
      applyGiftCard({ shop, bearer: '' }, fillCart(shop, { items: {} }), number),
    ).not.toThrow();
  });

  test('a wallet refund goes to the payment card if the account was deleted', () => {
    const { shop, order, returnItem, completeReturn } = deliver();
    const claim = returnItem('wallet');
    deleteCustomer(shop, layla(shop));
    completeReturn();
    expect(balanceOf(order.payment)).toBe(sumOf(order.bill) - sum(claim.refunds));
  });

  test('an exchange deducts stock, and the replacement can be returned', () => {
    const { shop, order, shipment, line, returnItem, completeReturn } = deliver();
    const stock = stockOf(shop, line.sku, 'ae');
    const claim = returnItem('exchange', 2);
    expect(stockOf(shop, line.sku, 'ae')).toBe(stock - 2);
    expect(canReturn(shop, shipment, line)).toBe(false);
    shop.advanceClock(13 * DAY);
    completeReturn();
    expect(stepsOf(claim).map(({ key }) => key)).not.toContain('refundcredited');
    shop.advanceClock(13 * DAY);
    expect(canReturn(shop, shipment, line)).toBe(true);

    findProduct(shop, line.sku)!.stock.ae = 1;
    expect(() => returnItem('exchange', 2)).toThrow('out of stock');
    expect(reviewableShipmentsOf(order)).toEqual([shipment]);
    expect(sum(returnItem('refund', 2).refunds)).toBeGreaterThan(0);
    expect(reviewableShipmentsOf(order)).toEqual([]);
  });

  test('after the return period, only replacements can be returned', () => {
    const { shop, shipment, line, returnItem, completeReturn } = deliver({
      items: { [skus.cushion]: 3 },
    });
    shop.advanceClock(13 * DAY);
    returnItem('exchange');
    completeReturn();
    expect(returnableQtyOf(shop, shipment, line)).toBe(3);
    shop.advanceClock(5 * DAY);
    expect(returnableQtyOf(shop, shipment, line)).toBe(1);
    expect(() => returnItem('refund', 2)).toThrow('quantity');
    returnItem('refund');
    expect(returnableQtyOf(shop, shipment, line)).toBe(0);
  });

  test('a fully cancelled shipment can’t be rescheduled', () => {
    const shop = createShop();
    const order = buy(shop, { items: { [skus.sofa]: 1 } });
    advanceOrder(shop, order.reference);
    const shipment = order.shipments[0]!;
    const shipmentWithOrder = { order, shipment };
    cancelLine(shop, shipmentWithOrder, shipment.lines[0], {
      reason: '',
      resolution: 'cashondelivery',
    });
    const [day = ''] = availableDeliveryDays(shop, {
      sellerId: DEFAULT_SELLER,
      shippingClass: 'WH',
    }).slice(1);
    expect(() => reschedule(shop, shipmentWithOrder, day, '09:00-13:00')).toThrow(
      'isn’t available',
    );
    expect(statusDetailsOf(shipment).next).toBeUndefined();
  });
});

test('a free gift’s shipment is cancelled if the qualifying item is returned', () => {
  const shop = createShop();
  const order = buy(shop, { items: { [skus.sofa]: 1, [skus.cactus]: 1 }, payment: 'payfort' });
  receivePayment(shop, order);
  const shipmentOf = (sku: string) =>
    order.shipments.find(({ lines }) => lines.some((line) => line.sku === sku))!;
  const shipment = shipmentOf(skus.sofa);
  advanceOrder(shop, order.reference);
  confirmDelivery(shop, { order, shipment });
  const form = { qty: 1, reason: '', condition: '', comments: '', time: '', photos: [] };
  const request = { ...form, resolution: 'refund' } as const;
  createReturn(shop, { order, shipment }, shipment.lines[0]!, request);
  advanceOrder(shop, order.reference);
  expect(shipmentOf(skus.cactus).status).toBe('Canceled');
});

describe('an unpaid order', () => {
  const placeUnpaidOrder = () => {
    const shop = createShop();
    const stockBefore = stockOf(shop, skus.sofa, 'ae');
    const order = buy(shop, { items: { [skus.sofa]: 1 }, payment: 'payfort', ...everything });
    return { shop, order, stockBefore };
  };

  test('reserves stock and balances until it’s cancelled', () => {
    const { shop, order, stockBefore } = placeUnpaidOrder();
    const balance = totalBalance(shop, order);
    expect(stockOf(shop, skus.sofa, 'ae')).toBe(stockBefore - 1);
    release(shop, order);
    expect(stockOf(shop, skus.sofa, 'ae')).toBe(stockBefore);
    expect(totalBalance(shop, order)).toBe(balance - sumOf(order.bill, ...balanceTypes));

    receivePayment(shop, order);
    expect([order.state, balanceOf(order.payment)]).toEqual(['released', 0]);
  });

  test('is placed once it’s paid, and refunds a second payment, or everything if it’s cancelled', () => {
    const { shop, order } = placeUnpaidOrder();
    receivePayment(shop, order);
    expect(order.state).toBe('placed');
    receivePayment(shop, order);
    expect(balanceOf(order.payment)).toBe(sumOf(order.bill));
    release(shop, order);
    expect([order.state, balanceOf(order.payment)]).toEqual(['released', 0]);
  });

  test('refunds an item only once if it’s cancelled before the rest of the paid order', () => {
    const shop = createShop();
    const stockBefore = stockOf(shop, skus.sofa, 'ae');
    const items = { [skus.sofa]: 1, [skus.desk]: 1 };
    const order = buy(shop, { items, payment: 'payfort', ...everything });
    const balance = totalBalance(shop, order);
    receivePayment(shop, order);
    const shipment = order.shipments.find(({ lines }) => lines[0]?.sku === skus.sofa)!;
    const request = { reason: '', resolution: 'wallet' } as const;
    cancelLine(shop, { order, shipment }, shipment.lines[0], request);
    for (let step = 0; step < 2; step += 1) advanceOrder(shop, order.reference);
    release(shop, order);
    const refunded = totalBalance(shop, order) - balance - balanceOf(order.payment);
    expect(refunded).toBe(-sumOf(order.bill, ...balanceTypes));
    expect(stockOf(shop, skus.sofa, 'ae')).toBe(stockBefore);
  });

  test('earns points on delivery', () => {
    const { shop, order } = placeUnpaidOrder();
    const points: BalanceAccount = layla(shop).loyalty!;
    const pointTotals = () => ({
      earned: balanceOf(points),
      pending: pendingPoints(shop, layla(shop)),
    });
    const before = pointTotals();
    receivePayment(shop, order);
    const { earned, pending } = pointTotals();
    expect(earned).toBe(before.earned);
    expect(pending).toBeGreaterThan(before.pending);

    for (let step = 0; step < 5; step += 1) advanceOrder(shop, order.reference);
    expect(pointTotals()).toEqual({
      earned: earned + pending - before.pending,
      pending: before.pending,
    });
  });

  test('sends its gift card on the selected day', () => {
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
