/*
 * Answers store order lookups and takes in enquiries over REST. Each handler calls
 * `requireServiceToken` before it reads the body. The two order routes search the orders of
 * `context.shop` and shape them with the record helpers inside `withResultCode`, while the lead
 * route condenses the enquiry into one line of text and sends it to `CUSTOMER_CARE`.
 */
import type { EnquiryLead } from '#/services/leads';

import { restService } from '../http/rest';
import { findOrder, storeOrdersOf } from '../shop/orders';
import { CUSTOMER_CARE, send } from '../shop/outbox';
import { storesIn } from '../shop/stores';
import type { Country } from '../shop/types';
import { countryOf, requireFound, asString, withResultCode } from './responses';
import { toListItem, toOrderRecord } from './orders/records';
import { requireServiceToken } from './serviceTokens';

/** Store orders and enquiries. */
export const leadsService = restService('leads', '/leads', {
  'POST /api/v1/lsapi/order/list': withResultCode((context) => {
    requireServiceToken(context, 'KQS_ACCESS_TOKEN');
    const mobile = asString(context.body.mobileNumber);
    const orderList = storeOrdersOf(context.shop, mobile, countryOf(context)).map((order) =>
      toListItem(order, context),
    );
    return { data: { orderList, recordsTotal: orderList.length } };
  }),

  'POST /api/v1/lsapi/order/basic-order-details': withResultCode((context) => {
    requireServiceToken(context, 'KQS_ACCESS_TOKEN');
    const number = asString(context.body.awsNo);
    // The `awsNo` of the request is compared with the pickup number of each order. A search
    // without a match passes through `requireFound` before `toOrderRecord` reads the order.
    const order = findOrder(context.shop, ({ pickupNumber }) => pickupNumber === number);
    return { data: toOrderRecord(requireFound(order), context) };
  }),

  'POST /api/v1/webapi/lead/add': (context) => {
    requireServiceToken(context, 'KQS_ACCESS_TOKEN');
    const lead = context.body as unknown as EnquiryLead;
    send(context.shop, CUSTOMER_CARE, describeEnquiry(lead, context.country));
    return { resdata: { code: '100' } };
  },
});

type LeadProduct = Partial<Record<'name' | 'title' | 'sku' | 'area', string | number>>;

function describeEnquiry({ product_features: features, ...lead }: EnquiryLead, country: Country) {
  // Wrapping and flattening lets one product object and an array of products take the same path.
  const products = [features as LeadProduct | LeadProduct[]].flat();
  // Empty parts are dropped, so no stray commas appear: title `Sofa`, no SKU and area 12 give
  // `Sofa, 12 m²`. `name` wins over `title`.
  const subjects = products.map(({ name, title, sku, area }) =>
    [name ?? title, sku, area && `${area} m²`].filter(Boolean).join(', '),
  );
  const sender = `${lead.first_name} ${lead.last_name}, ${lead.mobile}, ${lead.email}`;
  const store = storesIn(country).find(({ code }) => code === lead.store);
  return `Enquiry (${[lead.lead_type, ...subjects].join('; ')}) from ${sender} for ${store?.name.en}: ${lead.comments}`;
}
