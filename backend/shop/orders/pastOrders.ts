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
import type { Store } from '../stores';
import type { Address, Country, Customer } from '../types';
import { linesOf, createOrder } from './order';
import type { Order } from './order';
import type { ShipmentStatus } from './shipmentStatus';

/** The order history of the demo customers. Skips deleted ones. */
export const pastOrders = (shop: Shop): Order[] =>
  pastOrderData
    .filter(({ customerName }) => customers(shop).has(`demo-${customerName}`))
    .map((past) => createPastOrder(shop, past));

function createPastOrder(shop: Shop, past: PastOrder): Order {
  const { no, customerName, country, daysAgo, dueInDays, status, items, storePurchase, pickup } =
    past;
  const customer = customers(shop).get(`demo-${customerName}`)!;
  const store = stores.find(({ code }) => code === pickup);
  const isPrepaid = Boolean(store ?? storePurchase ?? past.isPaidByCard);
  const address = store ? pickupAddress(customer, store) : customer.addresses[0]!;
  const placedAt = new Date(shop.now().getTime() - daysAgo * DAY);
  const pastShop: Shop = { ...shop, now: () => placedAt };
  const cart: Cart & { address: typeof address } = {
    _id: `past-${no}`,
    customerId: customer._id,
    country,
    createdAt: placedAt.toISOString(),
    updatedAt: placedAt.toISOString(),
    delivery: store ? 'clickandcollect' : 'duduzov',
    storeCode: pickup,
    payment: store ? 'tap' : isPrepaid ? 'payfort' : 'cashondelivery',
    assemblySellers: [],
    address,
    lines: items.map(([kind, finish, qty = 1], line) => ({
      _id: `past-${no}-${line}`,
      sku: skuOf(kind, finish),
      qty,
      options: [],
    })),
  };
  const order = createOrder(pastShop, cart, calculateTotals(pastShop, cart), {
    number: no,
    email: customer.email,
    language: 'en',
  });
  order.state = 'placed';
  if (storePurchase) order.payment = { code: 'store', title: paidInStore, transactions: [] };
  if (isPrepaid)
    addTransaction(pastShop, order.payment, { amount: sumOf(order.bill), type: 'paid' });
  for (const shipment of order.shipments) {
    shipment.status = status;
    if (dueInDays !== undefined) shipment.expectedOn = addDays(shop.now(), dueInDays);
    if (status !== 'Processing') shipment.day = shipment.expectedOn;
    if (status !== 'Processing') shipment.time = '09:00-13:00';
    if (status === 'Delivered') shipment.deliveredAt = `${shipment.expectedOn}T08:20:00.000Z`;
  }
  if (status === 'Canceled') {
    const reached = [placedAt.toISOString(), placedAt.toISOString()];
    for (const line of linesOf(order)) {
      const resolution = 'cashondelivery';
      line.cancellation = { kind: 'cancel', reason: 'No reason', resolution, refunds: [], reached };
    }
  }
  if (!storePurchase) return order;
  return {
    ...order,
    reference: `SO${no}`,
    isFromStore: true,
    pickupNumber: storePurchase === 'delivered' ? `AWS${no}` : undefined,
  };
}

const paidInStore = text('Paid in store', 'تم الدفع في المتجر');

/** The customer’s contact details at the store’s address. */
const pickupAddress = ({ firstName, lastName, mobiles }: Customer, store: Store): Address => ({
  ...blankAddress,
  _id: store.code,
  firstName,
  lastName,
  telephone: mobiles[store.country] ?? '',
  address1: store.name.en,
  address2: store.address.en,
  city: store.city,
  region: store.region,
});

interface PastOrder {
  /** Used in the order reference. */
  no: number;
  customerName: 'layla' | 'yousef' | 'noor';
  country: Country;
  daysAgo: number;
  dueInDays?: number;
  status: ShipmentStatus;
  items: [kind: string, finish: string, qty?: number][];
  /** Bought in a store, and taken home or delivered. */
  storePurchase?: 'carried' | 'delivered';
  /** Code of the pickup store. */
  pickup?: string;
  isPaidByCard?: boolean;
}

const layla = { customerName: 'layla', country: 'ae' } as const;
const yousef = { customerName: 'yousef', country: 'om' } as const;

const pastOrderData: PastOrder[] = [
  {
    no: 100001,
    ...layla,
    daysAgo: 320,
    status: 'Delivered',
    items: [
      ['sofa', 'sand'],
      ['cushion', 'teal', 4],
    ],
  },
  { no: 100002, ...layla, daysAgo: 291, status: 'Delivered', items: [['carpet', 'ivory']] },
  {
    no: 100003,
    ...layla,
    daysAgo: 244,
    status: 'Delivered',
    items: [
      ['bed', 'oatmeal'],
      ['bedding', 'sage', 2],
    ],
  },
  { no: 100004, ...layla, daysAgo: 203, status: 'Canceled', items: [['dining-set', 'oak']] },
  {
    no: 100005,
    ...layla,
    daysAgo: 171,
    status: 'Delivered',
    items: [
      ['dining-table', 'oak'],
      ['dining-chair', 'oak', 6],
    ],
  },
  {
    no: 100006,
    ...yousef,
    daysAgo: 130,
    status: 'Delivered',
    items: [
      ['desk', 'oak'],
      ['office-chair', 'grey'],
    ],
  },
  {
    no: 100007,
    ...layla,
    daysAgo: 118,
    status: 'Delivered',
    items: [
      ['floor-lamp', 'brass'],
      ['plant', 'fern'],
    ],
  },
  {
    no: 100008,
    ...layla,
    daysAgo: 84,
    status: 'Delivered',
    items: [
      ['cookware', 'sage'],
      ['dinner-set', 'white'],
    ],
  },
  {
    no: 100009,
    ...layla,
    daysAgo: 47,
    status: 'Delivered',
    items: [['wardrobe', 'oak']],
    isPaidByCard: true,
  },
  {
    no: 100010,
    ...layla,
    daysAgo: 9,
    status: 'Delivered',
    items: [
      ['curtain', 'ivory', 2],
      ['mirror', 'brass'],
    ],
  },
  { no: 100011, ...yousef, daysAgo: 11, status: 'Delivered', items: [['table-lamp', 'sage', 2]] },
  {
    no: 100012,
    ...layla,
    daysAgo: 4,
    dueInDays: 0,
    status: 'Out For Delivery',
    items: [['coffee-table', 'marble']],
  },
  {
    no: 100013,
    ...layla,
    daysAgo: 2,
    dueInDays: 2,
    status: 'Delivery Scheduled',
    items: [
      ['tv-unit', 'oak'],
      ['vase', 'sage'],
    ],
  },
  {
    no: 100014,
    ...yousef,
    daysAgo: 1,
    dueInDays: 3,
    status: 'Delivery Scheduled',
    items: [['bookshelf', 'oak']],
  },
  { no: 100015, ...layla, daysAgo: 0.2, status: 'Processing', items: [['armchair', 'mustard']] },
  {
    no: 100016,
    ...layla,
    daysAgo: 150,
    status: 'Delivered',
    items: [['recliner', 'cognac']],
    storePurchase: 'delivered',
  },
  {
    no: 100017,
    ...layla,
    daysAgo: 60,
    status: 'Delivered',
    items: [['vase', 'white', 2]],
    storePurchase: 'carried',
  },
  {
    no: 100018,
    ...layla,
    daysAgo: 3,
    dueInDays: 2,
    status: 'Delivery Scheduled',
    items: [['bookshelf', 'white']],
    storePurchase: 'delivered',
  },
  {
    no: 100019,
    customerName: 'noor',
    country: 'qa',
    daysAgo: 1,
    status: 'Processing',
    items: [['cushion', 'mustard', 2]],
    pickup: 'QA01',
  },
];
