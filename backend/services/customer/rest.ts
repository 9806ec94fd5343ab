import { restService } from '../../http/rest';
import type { RestContext } from '../../http/rest';
import { balanceOf } from '../../shop/balanceAccounts';
import type { Transaction } from '../../shop/balanceAccounts';
import { normalizeContact, requireCustomer } from '../../shop/customers';
import { sendMembershipCode, linkMembership } from '../../shop/customers/loyalty';
import { POINT_VALUE, currencies, formatAmount } from '../../shop/money';
import { findOrder } from '../../shop/orders';
import { pendingPoints } from '../../shop/orders/pendingTransactions';
import { ApiError } from '../../shop/state';
import { countryOf, requireFound, asString, withResultCode } from '../responses';
import { toOrderRecord } from '../orders/records';
import { requireRequestToken } from './requestToken';

/** Orders from a store's till, and the loyalty programme: its answers count only with status 201. */
export const customerRestService = restService('customer', '/customer/rest', {
  'POST /orders/reference': withResultCode((call) => {
    const { _id } = memberOf(call);
    const { soNumber, mobile } = call.body;
    const order = findOrder(
      call.shop,
      ({ reference, customerId, receiver }) =>
        reference === soNumber && customerId === _id && receiver.telephone === mobile,
    );
    return { data: toOrderRecord(requireFound(order), call) };
  }),

  'POST /tovra/getscreen': (call) => {
    memberOf(call);
    const isKnown = sendMembershipCode(call.shop, contactIn(call), call.language);
    return created({ screen: isKnown ? 'OtpScreen' : 'RegisterScreen' });
  },

  'POST /tovra/verifyotp': (call) => {
    const customer = memberOf(call);
    linkMembership(call.shop, customer, contactIn(call), asString(call.body.PIN));
    return created({ data: 'success' });
  },

  'POST /tovra/gettovradata': (call) => {
    const customer = memberOf(call);
    const { loyalty } = customer;
    if (!loyalty || loyalty.number !== call.body.tovraNumber) throw new ApiError(noMembership);
    const balance = balanceOf(loyalty);
    const pending = pendingPoints(call.shop, customer);
    return created({
      data: {
        AvailablePoints: balance / POINT_VALUE,
        AvailableAmount: formatAmount(balance, call.country),
        PendingPoints: pending / POINT_VALUE,
        PendingAmount: formatAmount(pending, call.country),
        Currency: currencies[call.country],
        TierName: loyalty.tier.toLowerCase(),
        TovraId: loyalty.number,
      },
    });
  },

  'POST /tovra/gettransactions': (call) => {
    const { loyalty } = memberOf(call);
    if (!loyalty || loyalty.number !== call.body.tovraNumber) throw new ApiError(noMembership);
    return created({
      data: loyalty.transactions.map(({ type: why, amount, at }) => ({
        type: moveTypes[why],
        Date: at.toISOString().slice(0, 10).replaceAll('-', '/'),
        Points: Math.abs(amount) / POINT_VALUE,
        MerchantName: 'Velmora Home',
      })),
    });
  },
});

const moveTypes: Record<Transaction['type'], 'reward' | 'redeem' | 'return'> = {
  loaded: 'reward',
  earned: 'reward',
  refunded: 'reward',
  paid: 'redeem',
  reversed: 'return',
};

const noMembership = 'There is no such membership.';

function memberOf(call: RestContext) {
  requireRequestToken(call);
  return requireCustomer(call);
}

const contactIn = (call: RestContext) =>
  normalizeContact(asString(call.body.MobileNumber), countryOf(call));

const created = (body: object) => Response.json(body, { status: 201 });
