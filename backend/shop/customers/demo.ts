/*
 * Builds the sample customers with their addresses, cards, loyalty points and wallets. All dates
 * of customers and transactions are counted back from the given time, so the accounts look equally
 * recent whenever they are created. Each customer starts from the blank record made by account and
 * overrides what differs. Balances aren't stored: wallets and points consist of transactions whose
 * amounts have to add up to the intended sum.
 */
import type { BalanceAccount, Transaction } from '../balanceAccounts';
import { DAY } from '../days';
import { POINT_VALUE, toMinorUnits } from '../money';
import type { MinorUnits } from '../money';
import type { Address, Card, Country, Customer, Membership } from '../types';
import { hashPassword } from './passwords';

/** Shown on the /outbox page. */
export const DEMO_PASSWORD = 'Majlis-2030';

/**
 * Kept between calls, so the password is hashed once, on first use, and the customers share the
 * result.
 */
let passwordHash: string | undefined;

/** A loyalty member, a customer with an unlinked membership and a new customer. */
export function demoCustomers(now: Date): Customer[] {
  passwordHash ??= hashPassword(DEMO_PASSWORD);
  // A negative number of days gives a date in the future.
  const daysAgo = (days: number) => new Date(now.getTime() - days * DAY);
  // Takes points rather than money and converts them with POINT_VALUE. Points that were spent or
  // reversed have to be passed as negative numbers.
  const points = (
    type: Transaction['type'],
    daysBefore: number,
    pointCount: number,
  ): Transaction => ({
    type,
    amount: pointCount * POINT_VALUE,
    at: daysAgo(daysBefore),
  });

  // The loyalty transactions are listed newest first and add up to 310 - 500 - 70 + 620 + 880 =
  // 1240 points.
  return [
    {
      ...account('layla', 'Layla', 'Haddad', daysAgo(700)),
      mobiles: { ae: '501234567', bh: '33123456' },
      addresses: [home, office],
      cards,
      loyalty: {
        number: '7100045521',
        tier: 'Gold',
        earningRatio: 0.05,
        transactions: [
          points('earned', 9, 310),
          points('paid', 41, -500),
          points('reversed', 66, -70),
          points('earned', 80, 620),
          points('earned', 160, 880),
        ],
      },
      wallets: {
        ae: wallet('W-AE-1001', toMinorUnits(325.5, 'ae')),
        bh: wallet('W-BH-1001', toMinorUnits(12.25, 'bh')),
      },
    },
    {
      ...account('yousef', 'Yousef', 'Al Balushi', daysAgo(90)),
      mobiles: { om: '92123456' },
      addresses: [muscat],
    },
    {
      ...account('noor', 'Noor', 'Al Kuwari', daysAgo(2)),
      mobiles: { qa: '55123456' },
    },
  ];

  /**
   * Each past refund was spent on the next order, except for the latest. One was a promotional
   * credit.
   */
  function wallet(number: string, currentBalance: MinorUnits): BalanceAccount {
    // Twelve refunds that grow from 3000 to 19500 minor units.
    const refunds = Array.from({ length: 12 }, (_, index) => (index + 2) * 1500);
    // Newest first, so each payment stands before the refund it used up: the balance, -3000, 3000,
    // -4500, 4500 and so on. The pairs cancel out, which leaves exactly currentBalance as the sum
    // of the 25 amounts.
    const amounts = [currentBalance, ...refunds.flatMap((refund) => [-refund, refund])];
    // Transactions are nine days apart, the latest nine days ago. The spread comes last so that it
    // can replace the type: the third one, 3000 from 27 days ago, becomes "loaded" and expires in
    // 60 days.
    const transactions = amounts.map((amount, index): Transaction => ({
      amount,
      type: amount < 0 ? 'paid' : 'refunded',
      at: daysAgo((index + 1) * 9),
      ...(index === 2 && { type: 'loaded', expiresAt: daysAgo(-60) }),
    }));
    return { number, transactions };
  }

  // Creates new arrays and objects on each call, so customers don't share a wishlist or wallets.
  // Fields that are set after the spread replace these blanks.
  function account(id: string, firstName: string, lastName: string, createdAt: Date): Customer {
    return {
      _id: `demo-${id}`,
      createdAt: createdAt.toISOString(),
      firstName,
      lastName,
      email: `${id}@example.com`,
      passwordHash,
      mobiles: {},
      addresses: [],
      cards: [],
      wishlist: [],
      wallets: {},
      stores: {},
    };
  }
}

/** Loyalty memberships that customers can link to their account, by mobile number. */
export const unlinkedMemberships: Partial<
  Record<string, Omit<Membership, 'transactions'> & { points: number }>
> = {
  '92123456': { number: '7100098834', tier: 'Silver', points: 180, earningRatio: 0.03 },
};

/**
 * The telephone number is the "ae" mobile of the first customer.
 */
const home: Address = {
  _id: 'demo-home',
  firstName: 'Layla',
  lastName: 'Haddad',
  telephone: '501234567',
  address1: 'Al Wasl Road - Jumeirah 1 - Dubai - United Arab Emirates',
  address2: 'Al Wasl Road - Jumeirah 1 - Dubai - United Arab Emirates',
  mapData: 'Al Wasl Road - Jumeirah 1 - Dubai - United Arab Emirates',
  city: 'Dubai',
  region: 'Dubai',
  country: 'AE',
  countryCode: 'ae',
  latitude: '25.2195',
  longitude: '55.2577',
  plusCode: '7HQQ6795+R3',
  addressType: 'home',
  flatNo: 'Villa 14',
  isVerifiedAddress: true,
  isDefault: true,
};

/**
 * Copies the name, telephone and city from home, which therefore has to be declared first.
 * isDefault is reset because home is already the default address.
 */
const office: Address = {
  ...home,
  _id: 'demo-office',
  address1: 'Sheikh Zayed Road - Business Bay - Dubai - United Arab Emirates',
  address2: 'Sheikh Zayed Road - Business Bay - Dubai - United Arab Emirates',
  mapData: 'Sheikh Zayed Road - Business Bay - Dubai - United Arab Emirates',
  latitude: '25.1857',
  longitude: '55.2639',
  plusCode: '7HQQ57P7+7H',
  addressType: 'work',
  flatNo: '2204',
  companyName: 'Haddad Studio LLC',
  taxNumber: '100234567800003',
  billCompany: true,
  isVerifiedAddress: false,
  isDefault: false,
};

/**
 * The telephone number is also the second customer's mobile and the key in unlinkedMemberships.
 * Change all three together, or the customer no longer has a membership to link.
 */
const muscat: Address = {
  _id: 'demo-muscat',
  firstName: 'Yousef',
  lastName: 'Al Balushi',
  telephone: '92123456',
  address1: 'Al Kharjiyah Street - Shati Al Qurum - Muscat - Oman',
  address2: 'Al Kharjiyah Street - Shati Al Qurum - Muscat - Oman',
  mapData: 'Al Kharjiyah Street - Shati Al Qurum - Muscat - Oman',
  city: 'Muscat',
  region: 'Muscat',
  country: 'OM',
  countryCode: 'om',
  latitude: '23.6105',
  longitude: '58.4572',
  plusCode: '7HMWJF64+6V',
  addressType: 'home',
  flatNo: '3',
  isVerifiedAddress: true,
  isDefault: true,
};

/**
 * The last four digits make up the ID and the token, so they have to differ between cards. The
 * rest comes last in order to override defaults, as for the card whose masked number has 15
 * characters instead of 16.
 */
const card = (country: Country, first: string, last: string, rest: Partial<Card>): Card => ({
  _id: `demo-card-${last}`,
  country,
  holder: 'LAYLA HADDAD',
  maskedNumber: `${first}******${last}`,
  expiry: '3009',
  token: `tok_demo_${last}`,
  ...rest,
});

/**
 * Covers different cases: several schemes, differing expiry values, a card without a scheme and
 * one for a second country.
 */
const cards = [
  card('ae', '411111', '1111', { scheme: 'VISA' }),
  card('ae', '512345', '2346', { scheme: 'MASTERCARD', expiry: '2912' }),
  card('ae', '378282', '0005', { scheme: 'AMERICAN EXPRESS', maskedNumber: '378282*****0005' }),
  card('ae', '400555', '0001', { scheme: 'VISA', expiry: '2403' }),
  card('ae', '636390', '4417', {}),
  card('bh', '450875', '1019', { scheme: 'VISA' }),
];
