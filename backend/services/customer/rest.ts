import { restService } from '../../frame/rest';
import type { RestCall } from '../../frame/rest';
import { contactOf, requireCustomer } from '../../shop/customers';
import { beginLinking, linkMembership, pointWorth } from '../../shop/customers/loyalty';
import { currencies } from '../../shop/money';
import { findOrder } from '../../shop/orders';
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
    const isKnown = beginLinking(call.shop, contactIn(call));
    return created({ screen: isKnown ? 'OtpScreen' : 'RegisterScreen' });
  },

  'POST /tovra/verifyotp': (call) => {
    const customer = memberOf(call);
    linkMembership(call.shop, customer, contactIn(call), textOf(call.body.PIN));
    return created({ data: 'success' });
  },

  'POST /tovra/gettovradata': (call) => {
    const { loyalty } = memberOf(call);
    if (!loyalty || loyalty.number !== call.body.tovraNumber) throw new Refusal(noMembership);
    const worth = pointWorth[call.country];
    return created({
      data: {
        AvailablePoints: loyalty.points,
        AvailableAmount: Number((loyalty.points * worth).toFixed(3)),
        PendingPoints: 0,
        PendingAmount: 0,
        Currency: currencies[call.country],
        TierName: loyalty.tier,
        TovraId: loyalty.number,
      },
    });
  },

  'POST /tovra/gettransactions': (call) => {
    const { loyalty } = memberOf(call);
    if (!loyalty || loyalty.number !== call.body.tovraNumber) throw new Refusal(noMembership);
    return created({
      data: loyalty.history.map(({ type, date, points, merchant }) => ({
        type,
        Date: date.toISOString().slice(0, 10).replaceAll('-', '/'),
        Points: points,
        MerchantName: merchant,
      })),
    });
  },
});

const noMembership = 'There is no such membership.';

function memberOf(call: RestCall) {
  requireRequestToken(call);
  return requireCustomer(call);
}

const contactIn = (call: RestCall) => contactOf(textOf(call.body.MobileNumber), countryOf(call));

const created = (body: object) => Response.json(body, { status: 201 });
