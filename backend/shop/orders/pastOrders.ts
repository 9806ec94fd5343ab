/*
 * Builds the order history of the demo customers from a compact table. The entries are joined with
 * their customers, flattened into one list and numbered, and each then becomes a cart that goes
 * through the regular totals and order creation with the clock set back. The fresh order is unpaid
 * and unshipped, so payment, shipment status, cancellation and store details are written onto it
 * afterwards.
 */
import { skuOf } from '../../data/products';
import { text } from '../../data/text';
import { addTransaction } from '../balanceAccounts';
import { sumOf } from '../bill';
import { blankAddress } from '../cart';
import type { Cart } from '../cart';
import { calculateTotals } from '../cart/totals';
import { customers } from '../customers';
import { DAY, addDays } from '../days';
import type { Shop } from '../state';
import { stores } from '../stores';
import type { Country, Customer } from '../types';
import { createOrder, linesOf } from './order';
import type { Order } from './order';
import type { ShipmentStatus } from './shipmentStatus';

/**
 * Items are keyed by product type, so an order can hold one finish of each type, and the quantity
 * applies to all of them.
 */
interface PastOrder {
  daysAgo: number;
  /** Finishes by product type. */
  items: Record<string, string>;
  /** The quantity of each item. */
  qty?: number;
  /** "Delivered" by default. */
  status?: ShipmentStatus;
  /** Days until the delivery. */
  dueIn?: number;
  /** Paid on delivery by default. */
  payment?: 'payfort' | 'tap';
  /** The code of the pickup store. */
  pickup?: string;
  /** Bought in a store, and taken home or delivered. */
  storePurchase?: 'carried' | 'delivered';
}

/** The orders of the demo customers, oldest first. */
const histories: { customerId: string; country: Country; past: PastOrder[] }[] = [
  {
    customerId: 'demo-noor',
    country: 'qa',
    past: [
      {
        daysAgo: 1,
        items: { cushion: 'mustard' },
        status: 'Processing',
        payment: 'tap',
        pickup: 'QA01',
      },
    ],
  },
  {
    customerId: 'demo-yousef',
    country: 'om',
    past: [
      { daysAgo: 11, items: { 'table-lamp': 'sage' } },
      { daysAgo: 1, items: { bookshelf: 'oak' }, status: 'Delivery Scheduled', dueIn: 3 },
    ],
  },
  {
    customerId: 'demo-layla',
    country: 'ae',
    past: [
      { daysAgo: 320, items: { sofa: 'sand', cushion: 'teal' } },
      { daysAgo: 291, items: { carpet: 'ivory' } },
      { daysAgo: 203, items: { 'dining-set': 'oak' }, status: 'Canceled' },
      {
        daysAgo: 150,
        items: { recliner: 'cognac' },
        payment: 'payfort',
        storePurchase: 'delivered',
      },
      { daysAgo: 84, items: { bed: 'oatmeal', bedding: 'sage' } },
      { daysAgo: 60, items: { vase: 'white' }, payment: 'payfort', storePurchase: 'carried' },
      { daysAgo: 47, items: { wardrobe: 'oak' }, payment: 'payfort' },
      { daysAgo: 9, items: { curtain: 'ivory', mirror: 'brass' }, qty: 2 },
      { daysAgo: 4, items: { 'coffee-table': 'marble' }, status: 'Out For Delivery', dueIn: 0 },
      {
        daysAgo: 3,
        items: { bookshelf: 'white' },
        status: 'Delivery Scheduled',
        dueIn: 2,
        payment: 'payfort',
        storePurchase: 'delivered',
      },
      { daysAgo: 2, items: { 'tv-unit': 'oak' }, status: 'Delivery Scheduled', dueIn: 2 },
      { daysAgo: 0.2, items: { armchair: 'mustard' }, status: 'Processing' },
    ],
  },
];

/** Skips deleted customers. */
export const pastOrders = (shop: Shop): Order[] =>
  histories
    .flatMap(({ customerId, country, past }) => {
      // Numbers are given after this step, so they have no gaps, but they shift when a customer is
      // missing. Normally demo-noor has 100001, demo-yousef 100002 and 100003, and demo-layla
      // starts at 100004.
      const customer = customers(shop).get(customerId);
      return customer ? past.map((each) => ({ ...each, customer, country })) : [];
    })
    .map((each, index) => createPastOrder(shop, 100_001 + index, each));

/**
 * Keeps the owner with each entry once the histories are flattened.
 */
type OwnedPastOrder = PastOrder & { customer: Customer; country: Country };

function createPastOrder(shop: Shop, number: number, past: OwnedPastOrder): Order {
  const { customer, daysAgo, dueIn, status = 'Delivered', payment, storePurchase } = past;
  const placedAt = new Date(shop.now().getTime() - daysAgo * DAY);
  // Only the copy has the old clock. Due dates below still need the real time from shop.
  const pastShop: Shop = { ...shop, now: () => placedAt };
  const cart = toCart(past, number);
  const order = createOrder(pastShop, cart, calculateTotals(pastShop, cart), {
    number,
    email: customer.email,
    language: 'en',
  });

  // Orders due on delivery are placed too, although no payment is recorded for them.
  order.state = 'placed';
  // Prepaid orders get one transaction for the sum of the bill; the others keep the empty list
  // from createOrder.
  if (payment) addTransaction(pastShop, order.payment, { amount: sumOf(order.bill), type: 'paid' });
  for (const shipment of order.shipments) {
    // Counted from today and not from the purchase: an order placed 1 day ago and due in 3 arrives
    // 4 days after it was placed. The check is for undefined because 0 means due today.
    const day = dueIn === undefined ? shipment.expectedOn : addDays(shop.now(), dueIn);
    Object.assign(shipment, { status, expectedOn: day });
    if (status !== 'Processing') Object.assign(shipment, { day, time: '09:00-13:00' });
    // Appending the time works because the day is a plain date without a time.
    if (status === 'Delivered') shipment.deliveredAt = `${day}T08:20:00.000Z`;
  }
  if (status === 'Canceled') cancelAll(order);
  // The recliner, seventh in the list, becomes SO100007 with pickup number AWS100007. Purchases
  // carried home get the reference and title, but no pickup number.
  if (storePurchase) {
    order.isFromStore = true;
    order.reference = `SO${number}`;
    order.payment.title = text('Paid in store', 'تم الدفع في المتجر');
    if (storePurchase === 'delivered') order.pickupNumber = `AWS${number}`;
  }
  return order;
}

/**
 * The first saved address is spread last, so its fields win over the name, phone and store address
 * set before it; without one, those remain. "satisfies" checks the cart but keeps the address
 * known to be present, which createOrder requires.
 */
function toCart(
  { customer, country, items, qty = 1, payment, pickup }: OwnedPastOrder,
  number: number,
) {
  const store = stores.find(({ code }) => code === pickup);
  return {
    _id: `past-${number}`,
    customerId: customer._id,
    country,
    delivery: store ? 'clickandcollect' : 'duduzov',
    storeCode: pickup,
    payment: payment ?? 'cashondelivery',
    assemblySellers: [],
    address: {
      ...blankAddress,
      firstName: customer.firstName,
      lastName: customer.lastName,
      telephone: customer.mobiles[country] ?? '',
      address1: store?.address.en ?? '',
      ...customer.addresses[0],
    },
    lines: Object.entries(items).map(([kind, finish]) => ({
      _id: `past-${number}-${kind}`,
      sku: skuOf(kind, finish),
      qty,
      options: [],
    })),
  } satisfies Cart;
}

function cancelAll(order: Order) {
  // The order was created with the old clock, so both times are the moment of purchase. The lines
  // share this one array, so changing it through one claim changes it for the others.
  const reached = [order.createdAt, order.createdAt];
  const resolution = 'cashondelivery';
  for (const line of linesOf(order)) {
    // A line with a cancellation counts as 0 in keptQuantitiesOf, whatever its quantity.
    line.cancellation = { kind: 'cancel', reason: 'No reason', resolution, refunds: [], reached };
  }
}
