import { restService } from '../frame/rest';
import { plainMobile } from '../shop/customers';
import { takeEnquiry } from '../shop/enquiries';
import { findOrder, storeOrdersOf } from '../shop/orders';
import { Refusal } from '../shop/state';
import { countryOf, requireFound, textOf, withCode } from './answers';
import { toListItem, toOrderRecord } from './orders/records';
import { requireService } from './serviceTokens';

/** Orders from the stores' tills, pickups, and shoppers who want to be advised. */
export const leadsService = restService('leads', '/leads', {
  'POST /api/v1/lsapi/order/list': withCode((call) => {
    requireService(call, 'KQS_ACCESS_TOKEN');
    const mobile = plainMobile(textOf(call.body.mobileNumber));
    const orderList = storeOrdersOf(call.shop, mobile, countryOf(call)).map((order) =>
      toListItem(order, call),
    );
    return { data: { orderList, recordsTotal: orderList.length } };
  }),

  'POST /api/v1/lsapi/order/basic-order-details': withCode((call) => {
    requireService(call, 'KQS_ACCESS_TOKEN');
    const number = textOf(call.body.awsNo);
    const order = findOrder(call.shop, ({ pickupNumber }) => pickupNumber === number);
    return { data: toOrderRecord(requireFound(order), call) };
  }),

  'POST /api/v1/webapi/lead/add': (call) => {
    requireService(call, 'KQS_ACCESS_TOKEN');
    const { body } = call;
    try {
      takeEnquiry(call.shop, countryOf(call), {
        name: [body.first_name, body.last_name].map(textOf).filter(Boolean).join(' '),
        mobile: textOf(body.mobile),
        email: textOf(body.email),
        comments: textOf(body.comments),
        store: textOf(body.store),
        kind: textOf(body.lead_type),
        goods: [body.product_features ?? []].flat(),
      });
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
      return { resdata: { code: '400', message: error.message } };
    }
    return { resdata: { code: '100' } };
  },
});
