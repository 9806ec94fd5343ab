import { restService } from '../http/rest';
import { normalizeMobile } from '../shop/customers';
import { sendEnquiry } from '../shop/enquiries';
import { findOrder, storeOrdersOf } from '../shop/orders';
import { ApiError } from '../shop/state';
import { countryOf, requireFound, asString, withResultCode } from './responses';
import { toListItem, toOrderRecord } from './orders/records';
import { requireServiceToken } from './serviceTokens';

/** Store orders and enquiries. */
export const leadsService = restService('leads', '/leads', {
  'POST /api/v1/lsapi/order/list': withResultCode((context) => {
    requireServiceToken(context, 'KQS_ACCESS_TOKEN');
    const country = countryOf(context);
    const mobile = normalizeMobile(asString(context.body.mobileNumber), country);
    const orderList = storeOrdersOf(context.shop, mobile, country).map((order) =>
      toListItem(order, context),
    );
    return { data: { orderList, recordsTotal: orderList.length } };
  }),

  'POST /api/v1/lsapi/order/basic-order-details': withResultCode((context) => {
    requireServiceToken(context, 'KQS_ACCESS_TOKEN');
    const number = asString(context.body.awsNo);
    const order = findOrder(context.shop, ({ pickupNumber }) => pickupNumber === number);
    return { data: toOrderRecord(requireFound(order), context) };
  }),

  'POST /api/v1/webapi/lead/add': (context) => {
    requireServiceToken(context, 'KQS_ACCESS_TOKEN');
    const { body } = context;
    try {
      sendEnquiry(context.shop, countryOf(context), {
        name: [body.first_name, body.last_name].map(asString).filter(Boolean).join(' '),
        mobile: asString(body.mobile),
        email: asString(body.email),
        comments: asString(body.comments),
        store: asString(body.store),
        kind: asString(body.lead_type),
        products: [body.product_features ?? []].flat(),
      });
    } catch (error) {
      if (!(error instanceof ApiError)) throw error;
      return { resdata: { code: '400' } };
    }
    return { resdata: { code: '100' } };
  },
});
