/*
 * Checks that money, points and stock add up over the life of an order: buying, paying,
 * delivering, cancelling and returning. Each test creates its own shop, so none depends on
 * another's orders or balances. Time passes only through `advanceOrder`, which moves shipments and
 * claims by one step, and `advanceClock`. One test plays through random orders from fixed seeds,
 * and the others follow single cases by hand.
 */
import { DEFAULT_SELLER } from '#/core/constants/limits';

import { skuOf } from '../../data/products';
import { pdp } from '../../data/settings/product';
import { buy, fillCart } from '../../testing';
import { balanceOf } from '../balanceAccounts';
import type { BalanceAccount } from '../balanceAccounts';
import { lineTotalOf, sumOf } from '../bill';
import { findGiftCard } from '../cart/giftCards';
import { balanceTypes, findBalanceAccount } from '../cart/balances';
import { calculateTotals } from '../cart/totals';
import { findProduct, stockOf } from '../catalogue';
import { findCustomer } from '../customers';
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
  advanceOrder,
  createReturn,
  returnableQtyOf,
} from './afterSales';
import { orderGiftCard } from './giftCards';
import { linesOf } from './order';
import type { Order } from './order';
import { receivePayment, release } from './paying';
import { pendingPoints } from './pendingTransactions';
import type { Refund } from './refunds';
import { reschedule, statusDetailsOf } from './shipmentStatus';

const skus = {
  cushion: skuOf('cushion', 'teal'),
  sofa: skuOf('sofa', 'sand'),
  desk: skuOf('desk', 'oak'),
  tvUnit: skuOf('tv-unit', 'oak'),
  cactus: skuOf('plant', 'cactus'),
  white: skuOf('towel-set', 'white'),
  sage: skuOf('towel-set', 'sage'),
};
/**
 * Read from the shop at each call, since every shop has its own customer objects.
 */
const layla = (shop: Shop) => findCustomer(shop, 'layla@example.com')!;
/**
 * Pays with all three balances, so that a refund has several sources to go back to.
 */
const everything = { giftCard: 'VG1000000001', usesPoints: true, usesWallet: true };

/**
 * The bill's entries for these balances are negative, so tests subtract them to get the amounts
 * used.
 */
const totalBalance = (shop: Shop, order: Order) =>
  balanceTypes.reduce((sum, name) => sum + balanceOf(findBalanceAccount(shop, name, order)!), 0);

/** Seeded, so that failures can be reproduced. */
function createRandom(seed: number) {
  // A Lehmer generator. The state must not start at 0, or it would stay there. From seed 5, the
  // first state is 241,355, so `next(1000)` returns 355. The products stay below 2^53 and are
  // therefore exact.
  let state = seed;
  const next = (below: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % below;
  };
  return { next, pick: <T>(items: readonly T[]): T => items[next(items.length)]! };
}

/** Pays for an order, then cancels, delivers and returns its items at random. */
function simulateOrder(seed: number) {
  // Spreads neighbouring seeds apart. Every draw below depends on the ones before it, so adding or
  // moving one changes the whole simulation.
  const { next, pick } = createRandom(seed * 7919);
  const shop = createShop();
  const selected = Object.values(skus).filter(() => next(2) === 0);
  // The cushion is in every order, so that none is empty. If it's also among the selected items,
  // the later quantity counts. Quantities range from 1 to 3.
  const order = buy(shop, {
    items: Object.fromEntries([skus.cushion, ...selected].map((sku) => [sku, 1 + next(3)])),
    coupon: pick([undefined, 'WELCOME10', 'HOME50']),
    assemblySellers: ['ZIVOVUDARIDEVAVID', 'RML'],
    payment: pick(['cashondelivery', 'payfort']),
    ...(next(2) === 0 && everything),
  });
  // `advanceOrder` finds only placed orders and would throw for an unpaid one.
  if (order.state === 'unpaid') receivePayment(shop, order);

  const resolution = pick(['wallet', 'refund'] as const);
  // Each round picks one line and advances the order in about one of four cases. Lines are
  // cancelled while that's possible, and returned piece by piece after delivery. A round in which
  // neither is allowed changes nothing more.
  for (let step = 0; step < 30; step += 1) {
    const shipment = pick(order.shipments);
    const line = pick(shipment.lines);
    if (next(4) === 0) advanceOrder(shop, order.reference);
    if (canCancel(shipment, line))
      cancelLine(shop, { order, shipment }, line, { reason: '', resolution });
    else if (canReturn(shop, shipment, line))
      createReturn(shop, { order, shipment }, line, { ...returnForm, resolution, qty: 1 });
  }
  const refundedFrom = (source: Refund['source']) =>
    totalOf(order.refunds.filter((refund) => refund.source === source));
  // The bill's total is what remains for the payment method once the balances are deducted. For
  // goods at 10,000 with 3,000 from the wallet, the method paid 7,000 and the wallet, with its
  // sign turned, 3,000.
  return {
    isCancelled: linesOf(order).every(({ cancellation }) => cancellation),
    sources: [
      { paid: sumOf(order.bill), refunded: refundedFrom('method') },
      ...balanceTypes.map((type) => ({
        paid: -sumOf(order.bill, type),
        refunded: refundedFrom(type),
      })),
    ],
  };
}

const returnForm = { reason: '', condition: '', comments: '', time: '', photos: [] };
const totalOf = (refunds: Refund[]) => refunds.reduce((total, { amount }) => total + amount, 0);

test('refunds never exceed the payments, and equal them once everything is cancelled', () => {
  // Seeds start at 1 because 0 would stop the generator.
  const simulations = Array.from({ length: 60 }, (_, seed) => simulateOrder(seed + 1));
  const sources = simulations.flatMap((each) => each.sources);
  // Comparing a filtered list with an empty one makes a failure show the amounts that are wrong.
  expect(sources.filter(({ paid, refunded }) => refunded > paid)).toEqual([]);
  const cancelled = simulations.filter(({ isCancelled }) => isCancelled);
  // Makes sure that enough orders were cancelled completely; with none, the comparison below would
  // pass without checking anything.
  expect(cancelled.length).toBeGreaterThan(5);
  const refundedInFull = cancelled.flatMap((each) => each.sources);
  expect(refundedInFull.filter(({ paid, refunded }) => refunded !== paid)).toEqual([]);
});

describe('a cancelled item', () => {
  // Buys two different items, so that one can be cancelled while the other remains. `cancelItem`
  // returns the line's price from the bill along with the refunds, to compare the two.
  function buyUnitAndCushions(purchase: Partial<Parameters<typeof buy>[1]>) {
    const shop = createShop();
    const order = buy(shop, { items: { [skus.tvUnit]: 1, [skus.cushion]: 2 }, ...purchase });
    if (order.state === 'unpaid') receivePayment(shop, order);
    const cancelItem = (sku: string, resolution: 'refund' | 'wallet' | 'cashondelivery') => {
      const shipment = order.shipments.find(({ lines }) => lines.some((line) => line.sku === sku))!;
      const line = shipment.lines.find((each) => each.sku === sku)!;
      cancelLine(shop, { order, shipment }, line, { reason: '', resolution });
      return { price: lineTotalOf(order.bill, line), refunds: line.cancellation!.refunds };
    };
    return { shop, order, cancelItem };
  }

  test('is refunded at its price, and the last one with the charges', () => {
    const { shop, order, cancelItem } = buyUnitAndCushions({
      payment: 'payfort',
      assemblySellers: [DEFAULT_SELLER],
    });
    const charges = sumOf(order.bill, 'assembly');
    // Without a charge, the test couldn't tell the last refund from the first.
    expect(charges).toBeGreaterThan(0);
    // The order of the two cancellations matters: only the second one leaves nothing to deliver,
    // so it includes the assembly charge. At 50,000 for the unit, 8,000 for the cushions and 5,000
    // for assembly, the refunds are 50,000 and 13,000.
    const unit = cancelItem(skus.tvUnit, 'refund');
    expect(unit.refunds).toEqual([{ source: 'method', amount: unit.price }]);
    const cushions = cancelItem(skus.cushion, 'refund');
    expect(cushions.refunds).toEqual([{ source: 'method', amount: cushions.price + charges }]);
    // Two steps lead from "cancelrequested" through "cancelapproved" to "refundcredited". Before
    // that, the money is still in the payment's balance.
    for (let step = 0; step < 2; step += 1) advanceOrder(shop, order.reference);
    expect(balanceOf(order.payment)).toBe(0);
  });

  // "refund" sends the money back to where it came from, while "wallet" puts all of it in the
  // wallet. The destinations must be listed in the order of `balanceTypes`.
  test.each([
    { resolution: 'refund', destinations: ['giftCard', 'points', 'wallet'] },
    { resolution: 'wallet', destinations: ['wallet'] },
  ] as const)('is refunded to $destinations', ({ resolution, destinations }) => {
    const { shop, order, cancelItem } = buyUnitAndCushions({ payment: 'payfort', ...everything });
    const getBalances = () =>
      balanceTypes.map((type) => balanceOf(findBalanceAccount(shop, type, order)!));
    // Read after buying, so that only the refund can raise a balance.
    const before = getBalances();
    const { price, refunds } = cancelItem(skus.tvUnit, resolution);
    expect(totalOf(refunds)).toBe(price);
    for (let step = 0; step < 2; step += 1) advanceOrder(shop, order.reference);
    const changed = getBalances().map((balance, index) => balance > before[index]!);
    expect(balanceTypes.filter((_, index) => changed[index])).toEqual(destinations);
  });

  // Nothing has been paid yet, so there are no refunds and the claim skips the refund step.
  test('isn’t refunded if it would have been paid on delivery', () => {
    const { cancelItem } = buyUnitAndCushions({ payment: 'cashondelivery' });
    expect(cancelItem(skus.tvUnit, 'cashondelivery').refunds).toEqual([]);
  });
});

test.each(['ae', 'qa'] as const)('a gift ships free, also at a reduced price: %s', (country) => {
  const shop = createShop();
  const items = { [skus.sofa]: 1, [skus.cactus]: 1 };
  const cart = fillCart(shop, { items, country });
  // Adds up the shipping entries, so it doesn't matter whether there is none or one of zero.
  expect(sumOf(calculateTotals(shop, cart).entries, 'shipping')).toBe(0);
});

test('the cart total doesn’t depend on the order in which items are added', () => {
  const { next } = createRandom(5);
  // The members of a set are added twice below, mixed with single products, because their price
  // may depend on what else is in the cart.
  const setItems = findProduct(createShop(), '70200')!.members!.map(({ sku }) => sku);
  const selected = [...Object.values(skus), ...setItems, ...setItems];
  // All rounds share one generator, so each gets a different order of items, but the same ones on
  // every run.
  const totals = Array.from({ length: 12 }, () => {
    const shop = createShop();
    // Each item draws its sort key once, before sorting. Drawing inside the comparison would make
    // it inconsistent.
    const shuffled = selected
      .map((sku) => ({ sku, at: next(1000) }))
      .toSorted((a, b) => a.at - b.at);
    const carts = shuffled.map(({ sku }) => fillCart(shop, { items: { [sku]: 2 } }));
    // The carts are filled one item at a time in the same shop, so the last one holds them all.
    return sumOf(calculateTotals(shop, carts.at(-1)!).entries);
  });
  expect(new Set(totals).size).toBe(1);
});

test.each(['ae', 'om'] as const)(
  'the product page shows the points that an order earns in %s',
  (country) => {
    const shop = createShop();
    // The customer may already have pending points, so only the difference counts.
    const before = pendingPoints(shop, layla(shop));
    const { bill } = buy(shop, {
      items: { [skus.sofa]: 1 },
      customer: 'layla@example.com',
      country,
    });
    const earned = (pendingPoints(shop, layla(shop)) - before) / POINT_VALUE;

    const { tiers } = pdp.TOVRA_WIDGET!.config as { tiers: Tiers };
    // The ratio applies to whole currency units: a bill of 250,000 is 2,500 in the UAE but 250 in
    // Oman. The customer has to earn at the gold ratio for this to match.
    const expected = fromMinorUnits(sumOf(bill), country) * tiers[country]!.gold.pointEarningRatio;
    // With 0 digits, a difference of less than half a point is accepted, which leaves room for
    // rounding.
    expect(earned).toBeCloseTo(expected, 0);
  },
);
type Tiers = Record<string, { gold: { pointEarningRatio: number } }>;

test('delivered items can be returned or exchanged for 14 days', () => {
  const shop = createShop();
  const order = buy(shop, { items: { [skus.cushion]: 3 } });
  // Four steps take the shipment to delivery, where returns become possible.
  for (let step = 0; step < 4; step += 1) advanceOrder(shop, order.reference);
  const shipment = order.shipments[0]!;
  const line = shipment.lines[0]!;
  const returnItems = (resolution: 'wallet' | 'exchange', qty: number) =>
    createReturn(shop, { order, shipment }, line, { ...returnForm, resolution, qty }).refunds;
  expect(totalOf(returnItems('wallet', 1))).toBe(Math.floor(lineTotalOf(order.bill, line) / 3));
  expect(returnItems('exchange', 1)).toEqual([]);
  // After two returns only 1 of 3 pieces is left. The check comes before any change, so the failed
  // request doesn't count and 1 piece remains below.
  expect(() => returnItems('wallet', 2)).toThrow('quantity');
  expect(returnableQtyOf(shop, shipment, line)).toBe(1);
  // One day past the return period.
  shop.advanceClock(15 * DAY);
  expect(returnableQtyOf(shop, shipment, line)).toBe(0);
});

test('a fully cancelled shipment can’t be rescheduled', () => {
  const shop = createShop();
  const order = buy(shop, { items: { [skus.sofa]: 1 } });
  advanceOrder(shop, order.reference);
  const shipment = order.shipments[0]!;
  const shipmentWithOrder = { order, shipment };
  const request = { reason: '', resolution: 'cashondelivery' } as const;
  cancelLine(shop, shipmentWithOrder, shipment.lines[0], request);
  // Skips the express day and takes a day that is on offer, so that the refusal below is due to
  // the cancellation and not to the day.
  const [, day = ''] = availableDeliveryDays(shop, {
    sellerId: DEFAULT_SELLER,
    shippingClass: 'WH',
  });
  expect(() => reschedule(shop, shipmentWithOrder, day, '09:00-13:00')).toThrow('isn’t available');
  // A shipment with nothing left to deliver has no next status either.
  expect(statusDetailsOf(shipment).next).toBeUndefined();
});

describe('an unpaid order', () => {
  const placeUnpaidOrder = () => {
    const shop = createShop();
    // Read before buying, because placing the order already takes the item out of stock.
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
    // The entries are negative, so subtracting them adds what the order had used. A balance of 500
    // after using 300 goes back to 800.
    expect(totalBalance(shop, order)).toBe(balance - sumOf(order.bill, ...balanceTypes));

    // A payment that arrives after the release is given back in full and doesn't revive the order.
    receivePayment(shop, order);
    expect([order.state, balanceOf(order.payment)]).toEqual(['released', 0]);
  });

  test('is placed once it’s paid, and refunds a second payment, or everything if it’s cancelled', () => {
    const { shop, order } = placeUnpaidOrder();
    receivePayment(shop, order);
    expect(order.state).toBe('placed');
    receivePayment(shop, order);
    // The balance equals the bill once, so the second payment has been refunded.
    expect(balanceOf(order.payment)).toBe(sumOf(order.bill));
    release(shop, order);
    expect([order.state, balanceOf(order.payment)]).toEqual(['released', 0]);
  });

  test('refunds an item only once if it’s cancelled before the rest of the paid order', () => {
    const shop = createShop();
    const stockBefore = stockOf(shop, skus.sofa, 'ae');
    const items = { [skus.sofa]: 1, [skus.desk]: 1 };
    const order = buy(shop, { items, payment: 'payfort', ...everything });
    // Read after buying, when the order's share of the balances has already been deducted.
    const balance = totalBalance(shop, order);
    receivePayment(shop, order);
    const shipment = order.shipments.find(({ lines }) => lines[0]?.sku === skus.sofa)!;
    const request = { reason: '', resolution: 'wallet' } as const;
    // The refund goes to the wallet, including the part that was paid by card.
    cancelLine(shop, { order, shipment }, shipment.lines[0], request);
    for (let step = 0; step < 2; step += 1) advanceOrder(shop, order.reference);
    release(shop, order);
    // Card money that was refunded to the wallet stays in the payment's balance, so it's
    // subtracted here. If the order used 300 from balances and 500 of card money went to the
    // wallet, the balances rise by 800 and the payment keeps 500, which leaves 300.
    const refunded = totalBalance(shop, order) - balance - balanceOf(order.payment);
    expect(refunded).toBe(-sumOf(order.bill, ...balanceTypes));
    // The sofa is back in stock exactly once, although it was cancelled before the release.
    expect(stockOf(shop, skus.sofa, 'ae')).toBe(stockBefore);
  });

  test('earns points on delivery', () => {
    const { shop, order } = placeUnpaidOrder();
    const points: BalanceAccount = layla(shop).loyalty!;
    const pointTotals = () => ({
      earned: balanceOf(points),
      pending: pendingPoints(shop, layla(shop)),
    });
    // Read while the order is unpaid, when its points aren't pending yet.
    const before = pointTotals();
    receivePayment(shop, order);
    const { earned, pending } = pointTotals();
    expect(earned).toBe(before.earned);
    expect(pending).toBeGreaterThan(before.pending);

    for (let step = 0; step < 5; step += 1) advanceOrder(shop, order.reference);
    // Delivery moves the order's points from pending to earned. If payment raised the pending
    // amount from 100 to 350, the earned amount rises by 250 and the pending one returns to 100.
    expect(pointTotals()).toEqual({
      earned: earned + pending - before.pending,
      pending: before.pending,
    });
  });

  test('sends its gift card once it’s paid', () => {
    const shop = createShop();
    const order = orderGiftCard(
      { shop, country: 'ae', bearer: '' },
      {
        language: 'en',
        sku: skuOf('gift-card', 'gold'),
        design: 'Eid',
        buyer: { firstName: 'Huda', lastName: 'Saif', telephone: '1', email: 'huda@example.com' },
        recipient: {
          name: 'Noor',
          email: 'noor@example.com',
          mobile: '',
          note: 'Eid!',
          deliverAt: '',
        },
      },
    );
    // A function, because the outbox has to be read again after the payment.
    const sent = () => outbox(shop).find(({ to }) => to === 'noor@example.com')?.text ?? '';
    expect(sent()).toBe('');
    receivePayment(shop, order);
    // The card's number is known only from the message to the recipient. Looking it up shows that
    // the number sent belongs to a card worth the amount paid.
    const [number = ''] = /VG\d+/.exec(sent()) ?? [];
    expect(balanceOf(findGiftCard(shop, number)!)).toBe(sumOf(order.bill));
  });
});
