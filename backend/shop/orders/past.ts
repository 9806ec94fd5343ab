/*
 * Turns a fixed table of purchases into complete orders for the demo customers. Each entry becomes
 * a cart, which is billed and written as an order under a clock set back to the day of purchase.
 * The shipments are then moved to the status in the table, and store purchases get their own
 * reference. Dates are relative to the shop's current time, so the history moves along with it,
 * while numbers and ids follow the position in the table.
 */
import { skuOf } from '../../data/products';
import { blankAddress } from '../cart';
import type { Cart } from '../cart';
import { customers } from '../customers';
import { writeOrder } from './order';
import type { Order, ShipmentStatus } from './order';
import { DAY } from '../days';
import type { Shop } from '../state';
import { stores } from '../stores';
import type { Store } from '../stores';
import { billCart } from '../cart/totals';
import type { Address, Country, Customer } from '../types';

/** What the demo customers bought before today. */
export function pastOrders(shop: Shop): Order[] {
  return history.map(({ who, country, days, status, goods, till, pickup }, index) => {
    // The customer must exist in the shop and, unless the order is picked up, have at least one
    // address.
    const customer = customers(shop).get(`demo-${who}`)!;
    const store = stores.find(({ code }) => code === pickup);
    const address = store ? pickupAddress(customer, store) : customer.addresses[0]!;
    // Fractions work too: 0.2 days is a little under five hours ago.
    const then = new Date(shop.now().getTime() - days * DAY);
    // A shallow copy with a fixed clock, so billing and writing the order see the day of purchase.
    // The other fields are still shared with the real shop.
    const past: Shop = { ...shop, now: () => then };
    const cart: Cart & { address: typeof address } = {
      _id: `past-${index}`,
      customerId: customer._id,
      country,
      createdAt: then.toISOString(),
      updatedAt: then.toISOString(),
      delivery: store ? 'clickandcollect' : 'duduzov',
      storeCode: pickup,
      payment: store ? 'tap' : 'cashondelivery',
      assembly: [],
      address,
      lines: goods.map(([kind, finish, qty = 1], line) => ({
        _id: `past-${index}-${line}`,
        sku: skuOf(kind, finish),
        qty,
        options: [],
      })),
    };
    // Numbers count from 100001 by position and not by age: the recliner bought 150 days ago is
    // the 16th entry and gets 100016, after the armchair bought today with 100015.
    const order = writeOrder(past, cart, billCart(past, cart), {
      number: 100_001 + index,
      email: customer.email,
      language: 'en',
    });
    for (const shipment of order.shipments) {
      // Replaces the status from writeOrder, in place, so the copy returned for store purchases
      // below has it too.
      shipment.status = status;
      // Cancelled orders get a day and time as well; only those in processing keep what writeOrder
      // gave them.
      if (status !== 'Processing') shipment.day = shipment.expectedOn;
      if (status !== 'Processing') shipment.time = '09:00-13:00';
      // 08:20 UTC is 12:20 in the Emirates and Oman and 11:20 in Qatar, so it falls within the
      // slot above.
      if (status === 'Delivered') shipment.deliveredAt = `${shipment.expectedOn}T08:20:00.000Z`;
    }
    // The reference and pickup number are replaced only for store purchases. The recliner becomes
    // SO100016 with AWS100016, while the vases that were carried home have no pickup number.
    if (!till) return order;
    return {
      ...order,
      reference: `SO${100_001 + index}`,
      isFromStore: true,
      pickupNumber: till === 'delivered' ? `AWS${100_001 + index}` : undefined,
    };
  });
}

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
  who: 'layla' | 'yousef' | 'noor';
  country: Country;
  days: number;
  status: ShipmentStatus;
  /**
   * A missing quantity counts as 1.
   */
  goods: [kind: string, finish: string, qty?: number][];
  /** Bought in a store, and carried home or delivered from there. */
  till?: 'carried' | 'delivered';
  /** The store it is picked up from. */
  pickup?: string;
}

/**
 * Without "as const" the values would widen to string and no longer fit the literal types of Past
 * once spread.
 */
const layla = { who: 'layla', country: 'ae' } as const;
const yousef = { who: 'yousef', country: 'om' } as const;

/**
 * New entries belong at the end, because inserting one shifts the numbers and ids of those after
 * it.
 */
const history: Past[] = [
  {
    ...layla,
    days: 320,
    status: 'Delivered',
    goods: [
      ['sofa', 'sand'],
      ['cushion', 'teal', 4],
    ],
  },
  { ...layla, days: 291, status: 'Delivered', goods: [['carpet', 'ivory']] },
  {
    ...layla,
    days: 244,
    status: 'Delivered',
    goods: [
      ['bed', 'oatmeal'],
      ['bedding', 'sage', 2],
    ],
  },
  { ...layla, days: 203, status: 'Canceled', goods: [['dining-set', 'oak']] },
  {
    ...layla,
    days: 171,
    status: 'Delivered',
    goods: [
      ['dining-table', 'oak'],
      ['dining-chair', 'oak', 6],
    ],
  },
  {
    ...yousef,
    days: 130,
    status: 'Delivered',
    goods: [
      ['desk', 'oak'],
      ['office-chair', 'grey'],
    ],
  },
  {
    ...layla,
    days: 118,
    status: 'Delivered',
    goods: [
      ['floor-lamp', 'brass'],
      ['plant', 'fern'],
    ],
  },
  {
    ...layla,
    days: 84,
    status: 'Delivered',
    goods: [
      ['cookware', 'sage'],
      ['dinner-set', 'white'],
    ],
  },
  { ...layla, days: 47, status: 'Delivered', goods: [['wardrobe', 'oak']] },
  {
    ...layla,
    days: 9,
    status: 'Delivered',
    goods: [
      ['curtain', 'ivory', 2],
      ['mirror', 'brass'],
    ],
  },
  { ...yousef, days: 11, status: 'Delivered', goods: [['table-lamp', 'sage', 2]] },
  { ...layla, days: 4, status: 'Out For Delivery', goods: [['coffee-table', 'marble']] },
  {
    ...layla,
    days: 2,
    status: 'Delivery Scheduled',
    goods: [
      ['tv-unit', 'oak'],
      ['vase', 'sage'],
    ],
  },
  { ...yousef, days: 1, status: 'Delivery Scheduled', goods: [['bookshelf', 'oak']] },
  { ...layla, days: 0.2, status: 'Processing', goods: [['armchair', 'mustard']] },
  {
    ...layla,
    days: 150,
    status: 'Delivered',
    goods: [['recliner', 'cognac']],
    till: 'delivered',
  },
  { ...layla, days: 60, status: 'Delivered', goods: [['vase', 'white', 2]], till: 'carried' },
  {
    ...layla,
    days: 3,
    status: 'Delivery Scheduled',
    goods: [['bookshelf', 'white']],
    till: 'delivered',
  },
  {
    who: 'noor',
    country: 'qa',
    days: 1,
    status: 'Processing',
    goods: [['cushion', 'mustard', 2]],
    pickup: 'QA01',
  },
];
