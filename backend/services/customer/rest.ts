/*
 * Serves the REST side of the customer service: looking up a store order, and linking and reading
 * a loyalty membership. Linking takes two calls, getscreen to send a code and verifyotp to check
 * it and attach the membership to the customer. The data and transaction routes then work from
 * customer.loyalty, whose transactions are the source of the balance. Every route starts with
 * requireMember, and amounts are turned into points by dividing by POINT_VALUE.
 */
import { restService } from '../../http/rest';
import type { RestContext } from '../../http/rest';
import { balanceOf } from '../../shop/balanceAccounts';
import type { Transaction } from '../../shop/balanceAccounts';
import { requireCustomer } from '../../shop/customers';
import { sendCode, verifyCode } from '../../shop/customers/codes';
import { unlinkedMemberships } from '../../shop/customers/demo';
import { POINT_VALUE, currencies, formatAmount } from '../../shop/money';
import { findOrder } from '../../shop/orders';
import { pendingPoints } from '../../shop/orders/pendingTransactions';
import { ApiError } from '../../shop/state';
import { requireFound, asString, withResultCode } from '../responses';
import { toOrderRecord } from '../orders/records';
import { requireRequestToken } from './requestToken';

/** Store orders and the loyalty programme. The app expects status 201 from the latter. */
export const customerRestService = restService('customer', '/customer/rest', {
  'POST /orders/reference': withResultCode((context) => {
    const { _id } = requireMember(context);
    const { soNumber, mobile } = context.body;
    // All three have to match: the reference, the signed-in customer and the receiver's phone
    // number. The comparison is strict, so a number in another notation doesn't find the order.
    const order = findOrder(
      context.shop,
      ({ reference, customerId, receiver }) =>
        reference === soNumber && customerId === _id && receiver.telephone === mobile,
    );
    return { data: toOrderRecord(requireFound(order), context) };
  }),

  'POST /tovra/getscreen': (context) => {
    requireMember(context);
    const mobile = asString(context.body.MobileNumber);
    // No code is sent for a number without a waiting membership.
    if (!unlinkedMemberships[mobile]) return created({ screen: 'RegisterScreen' });
    // The purpose and number given here have to match those that verifyotp passes to verifyCode.
    sendCode(context.shop, 'loyalty', mobile, context.language);
    return created({ screen: 'OtpScreen' });
  },

  'POST /tovra/verifyotp': (context) => {
    const { shop, body } = context;
    const customer = requireMember(context);
    const mobile = asString(body.MobileNumber);
    try {
      // This throws on a wrong code, so the membership below is attached only after the check. The
      // catch returns a plain object rather than using created, which keeps the status from being
      // 201.
      verifyCode(shop, 'loyalty', mobile, asString(body.PIN));
    } catch (error) {
      // Only status 201 is a success.
      return { data: (error as ApiError).in(context.language) };
    }
    // The points are split off because a membership stores transactions, not a total. They become
    // one opening "earned" transaction: 180 points are stored as 180 times POINT_VALUE, and
    // gettovradata divides that back to 180.
    const { points, ...membership } = unlinkedMemberships[mobile]!;
    const amount = points * POINT_VALUE;
    customer.loyalty = {
      ...membership,
      transactions: [{ amount, type: 'earned', at: shop.now() }],
    };
    return created({});
  },

  'POST /tovra/gettovradata': (context) => {
    const customer = requireMember(context);
    const { loyalty } = customer;
    // Customers can read only their own membership. Having none and asking for another number give
    // the same error.
    if (!loyalty || loyalty.number !== context.body.tovraNumber) throw new ApiError(noMembership);
    const balance = balanceOf(loyalty);
    const pending = pendingPoints(context.shop, customer);
    return created({
      data: {
        AvailablePoints: balance / POINT_VALUE,
        AvailableAmount: formatAmount(balance, context.country),
        PendingPoints: pending / POINT_VALUE,
        PendingAmount: formatAmount(pending, context.country),
        Currency: currencies[context.country],
        TierName: loyalty.tier.toLowerCase(),
        TovraId: loyalty.number,
      },
    });
  },

  'POST /tovra/gettransactions': (context) => {
    const { loyalty } = requireMember(context);
    if (!loyalty || loyalty.number !== context.body.tovraNumber) throw new ApiError(noMembership);
    // Points are sent without a sign, as the type already tells whether they were gained or spent.
    // Dates are cut from the UTC timestamp, so 2024-05-07T22:30Z becomes "2024/05/07" whatever the
    // customer's time zone.
    return created({
      data: loyalty.transactions.map(({ type: transactionType, amount, at }) => ({
        type: transactionTypes[transactionType],
        Date: at.toISOString().slice(0, 10).replaceAll('-', '/'),
        Points: Math.abs(amount) / POINT_VALUE,
        MerchantName: 'Velmora Home',
      })),
    });
  },
});

/**
 * The Record type makes the compiler demand an entry here when a new transaction type is
 * introduced.
 */
const transactionTypes: Record<Transaction['type'], 'reward' | 'redeem' | 'return'> = {
  loaded: 'reward',
  earned: 'reward',
  refunded: 'reward',
  paid: 'redeem',
  reversed: 'return',
};

const noMembership = 'There is no such membership.';

/**
 * The request token is checked first, so a request that lacks both it and a sign-in fails with the
 * token error.
 */
function requireMember(context: RestContext) {
  requireRequestToken(context);
  return requireCustomer(context);
}

const created = (body: object) => Response.json(body, { status: 201 });
