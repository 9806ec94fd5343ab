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
import { recordRefunds } from './refunds';
import type { ShipmentStatus } from './shipmentStatus';

/** What the demo customers bought before today; one of them may have left already. */
export const pastOrders = (shop: Shop): Order[] =>
  history
    .filter(({ customerName }) => customers(shop).has(`demo-${customerName}`))
    .map((past) => writePast(shop, past));

function writePast(shop: Shop, past: Past): Order {
  const { no, customerName, country, days, due, status, items, till, pickup } = past;
  const customer = customers(shop).get(`demo-${customerName}`)!;
  const store = stores.find(({ code }) => code === pickup);
  const isPrepaid = Boolean(store ?? till ?? past.isPaidByCard);
  const address = store ? pickupAddress(customer, store) : customer.addresses[0]!;
  const then = new Date(shop.now().getTime() - days * DAY);
  const shopThen: Shop = { ...shop, now: () => then };
  const cart: Cart & { address: typeof address } = {
    _id: `past-${no}`,
    customerId: customer._id,
    country,
    createdAt: then.toISOString(),
    updatedAt: then.toISOString(),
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
  const order = createOrder(shopThen, cart, calculateTotals(shopThen, cart), {
    number: no,
    email: customer.email,
    language: 'en',
  });
  order.state = 'placed';
  if (till) order.payment = { code: 'store', title: atTill, transactions: [] };
  if (isPrepaid)
    addTransaction(shopThen, order.payment, { amount: sumOf(order.bill), type: 'paid' });
  for (const shipment of order.shipments) {
    shipment.status = status;
    if (due !== undefined) shipment.expectedOn = addDays(shop.now(), due);
    if (status !== 'Processing') shipment.day = shipment.expectedOn;
    if (status !== 'Processing') shipment.time = '09:00-13:00';
    if (status === 'Delivered') shipment.deliveredAt = `${shipment.expectedOn}T08:20:00.000Z`;
  }
  if (status === 'Canceled') callOffAll(shopThen, order);
  if (!till) return order;
  return {
    ...order,
    reference: `SO${no}`,
    isFromStore: true,
    pickupNumber: till === 'delivered' ? `AWS${no}` : undefined,
  };
}

function callOffAll(shop: Shop, order: Order) {
  const reached = [shop.now().toISOString(), shop.now().toISOString()];
  const claim = { kind: 'cancel', reason: 'No reason', resolution: 'cashondelivery' } as const;
  for (const line of linesOf(order)) line.cancellation = { ...claim, refunds: [], reached };
  recordRefunds(shop, order);
}

const atTill = text('Paid in store', 'تم الدفع في المتجر');

/** Who picks an order up, at the store's address. */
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

interface Past {
  /** Part of its reference. */
  no: number;
  customerName: 'layla' | 'yousef' | 'noor';
  country: Country;
  /** How long ago it was placed, and in how many days it comes. */
  days: number;
  due?: number;
  status: ShipmentStatus;
  items: [kind: string, finish: string, qty?: number][];
  /** Bought in a store, and carried home or delivered from there. */
  till?: 'carried' | 'delivered';
  /** The store it is picked up from. */
  pickup?: string;
  isPaidByCard?: boolean;
}

const layla = { customerName: 'layla', country: 'ae' } as const;
const yousef = { customerName: 'yousef', country: 'om' } as const;

const history: Past[] = [
  {
    no: 100001,
    ...layla,
    days: 320,
    status: 'Delivered',
    items: [
      ['sofa', 'sand'],
      ['cushion', 'teal', 4],
    ],
  },
  { no: 100002, ...layla, days: 291, status: 'Delivered', items: [['carpet', 'ivory']] },
  {
    no: 100003,
    ...layla,
    days: 244,
    status: 'Delivered',
    items: [
      ['bed', 'oatmeal'],
      ['bedding', 'sage', 2],
    ],
  },
  { no: 100004, ...layla, days: 203, status: 'Canceled', items: [['dining-set', 'oak']] },
  {
    no: 100005,
    ...layla,
    days: 171,
    status: 'Delivered',
    items: [
      ['dining-table', 'oak'],
      ['dining-chair', 'oak', 6],
    ],
  },
  {
    no: 100006,
    ...yousef,
    days: 130,
    status: 'Delivered',
    items: [
      ['desk', 'oak'],
      ['office-chair', 'grey'],
    ],
  },
  {
    no: 100007,
    ...layla,
    days: 118,
    status: 'Delivered',
    items: [
      ['floor-lamp', 'brass'],
      ['plant', 'fern'],
    ],
  },
  {
    no: 100008,
    ...layla,
    days: 84,
    status: 'Delivered',
    items: [
      ['cookware', 'sage'],
      ['dinner-set', 'white'],
    ],
  },
  {
    no: 100009,
    ...layla,
    days: 47,
    status: 'Delivered',
    items: [['wardrobe', 'oak']],
    isPaidByCard: true,
  },
  {
    no: 100010,
    ...layla,
    days: 9,
    status: 'Delivered',
    items: [
      ['curtain', 'ivory', 2],
      ['mirror', 'brass'],
    ],
  },
  { no: 100011, ...yousef, days: 11, status: 'Delivered', items: [['table-lamp', 'sage', 2]] },
  {
    no: 100012,
    ...layla,
    days: 4,
    due: 0,
    status: 'Out For Delivery',
    items: [['coffee-table', 'marble']],
  },
  {
    no: 100013,
    ...layla,
    days: 2,
    due: 2,
    status: 'Delivery Scheduled',
    items: [
      ['tv-unit', 'oak'],
      ['vase', 'sage'],
    ],
  },
  {
    no: 100014,
    ...yousef,
    days: 1,
    due: 3,
    status: 'Delivery Scheduled',
    items: [['bookshelf', 'oak']],
  },
  { no: 100015, ...layla, days: 0.2, status: 'Processing', items: [['armchair', 'mustard']] },
  {
    no: 100016,
    ...layla,
    days: 150,
    status: 'Delivered',
    items: [['recliner', 'cognac']],
    till: 'delivered',
  },
  {
    no: 100017,
    ...layla,
    days: 60,
    status: 'Delivered',
    items: [['vase', 'white', 2]],
    till: 'carried',
  },
  {
    no: 100018,
    ...layla,
    days: 3,
    due: 2,
    status: 'Delivery Scheduled',
    items: [['bookshelf', 'white']],
    till: 'delivered',
  },
  {
    no: 100019,
    customerName: 'noor',
    country: 'qa',
    days: 1,
    status: 'Processing',
    items: [['cushion', 'mustard', 2]],
    pickup: 'QA01',
  },
];
