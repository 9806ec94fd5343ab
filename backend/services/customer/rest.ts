import { restService } from '../../frame/rest';
import type { RestCall } from '../../frame/rest';
import { balanceOf } from '../../shop/accounts';
import type { Move } from '../../shop/accounts';
import { contactOf, requireCustomer } from '../../shop/customers';
import { beginLinking, linkMembership } from '../../shop/customers/loyalty';
import { POINT, currencies, writeAmount } from '../../shop/money';
import { findOrder } from '../../shop/orders';
import { pointsOnTheWay } from '../../shop/orders/pendingMoney';
import { Refusal } from '../../shop/state';
import { countryOf, requireFound, textOf, withCode } from '../answers';
import { toOrderRecord } from '../orders/records';
import { requireRequestToken } from './requestToken';

/** Orders from a store's till, and the loyalty programme: its answers count only with status 201. */
export const customerRestService = restService('customer', '/customer/rest', {
  'POST /orders/reference': withCode((call) => {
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
    const isKnown = beginLinking(call.shop, contactIn(call), call.language);
    return created({ screen: isKnown ? 'OtpScreen' : 'RegisterScreen' });
  },

  'POST /tovra/verifyotp': (call) => {
    const customer = memberOf(call);
    linkMembership(call.shop, customer, contactIn(call), textOf(call.body.PIN));
    return created({ data: 'success' });
  },

  'POST /tovra/gettovradata': (call) => {
    const customer = memberOf(call);
    const { loyalty } = customer;
    if (!loyalty || loyalty.number !== call.body.tovraNumber) throw new Refusal(noMembership);
    const balance = balanceOf(loyalty);
    const pending = pointsOnTheWay(call.shop, customer);
    return created({
      data: {
        AvailablePoints: balance / POINT,
        AvailableAmount: writeAmount(balance, call.country),
        PendingPoints: pending / POINT,
        PendingAmount: writeAmount(pending, call.country),
        Currency: currencies[call.country],
        TierName: loyalty.tier.toLowerCase(),
        TovraId: loyalty.number,
      },
    });
  },

  'POST /tovra/gettransactions': (call) => {
    const { loyalty } = memberOf(call);
    if (!loyalty || loyalty.number !== call.body.tovraNumber) throw new Refusal(noMembership);
    return created({
      data: loyalty.moves.map(({ why, amount, at }) => ({
        type: moveTypes[why],
        Date: at.toISOString().slice(0, 10).replaceAll('-', '/'),
        Points: Math.abs(amount) / POINT,
        MerchantName: 'Velmora Home',
      })),
    });
  },
});

const moveTypes: Record<Move['why'], 'reward' | 'redeem' | 'return'> = {
  loaded: 'reward',
  earned: 'reward',
  'given back': 'reward',
  paid: 'redeem',
  'taken back': 'return',
};

const noMembership = 'There is no such membership.';

function memberOf(call: RestCall) {
  requireRequestToken(call);
  return requireCustomer(call);
}

const contactIn = (call: RestCall) => contactOf(textOf(call.body.MobileNumber), countryOf(call));

const created = (body: object) => Response.json(body, { status: 201 });
