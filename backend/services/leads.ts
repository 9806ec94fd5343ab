import { restService } from '../frame/rest';
import { plainMobile } from '../shop/customers';
import { findOrder, storeOrdersOf } from '../shop/orders';
import { CUSTOMER_CARE, send } from '../shop/outbox';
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
    const { first_name, last_name, mobile, email, lead_type, comments } = call.body;
    if (!first_name || !mobile)
      return { resdata: { code: '400', message: 'Please tell your name' } };
    const who = [first_name, last_name, mobile, email].map(textOf).filter(Boolean).join(', ');
    send(call.shop, CUSTOMER_CARE, `Enquiry (${textOf(lead_type)}) of ${who}: ${textOf(comments)}`);
    return { resdata: { code: '100' } };
  },
});
