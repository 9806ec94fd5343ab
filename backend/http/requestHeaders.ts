/**
 * Tells which request headers browsers may send to a path, by looking it up in an ordered table of
 * prefixes. A longer prefix has to stand before a shorter one that it begins with: with `/orders`
 * first, the invoice entry would never be reached.
 */
const deviceHeaders = ['version', 'platform', 'os', 'osversion', 'user_agent'];
const withToken = [...deviceHeaders, 'authorization'];

/**
 * The headers that the services in production accept, by the beginning of the path. The first match
 * applies. Other services accept all headers.
 */
const acceptedHeaders: [path: string, headers: string[]][] = [
  ['/customer/rest', [...withToken, 'country', 'vlrc-token']],
  ['/customer', [...withToken, 'country', 'vlrc-token', 'referralcode']],
  ['/cart', [...withToken, 'country', 'language']],
  ['/catalogue', withToken],
  ['/cms', withToken],
  ['/content', deviceHeaders],
  ['/listing', deviceHeaders],
  ['/ads', deviceHeaders],

  ['/orders/webapi/v1/orders/invoice', []],
  ['/orders/webapi/v1/return/create', []],
  ['/orders/webapi/v1/callback', ['authorization', 'country']],
  ['/orders/webapi/v1/return/list', ['authorization']],
  ['/orders/webapi/v1/orders/get-available-', ['authorization']],
  ['/orders/webapi/v1/orders/delivery-reschdule', ['authorization']],
  ['/orders/webapi/v1/orders/delivered-orders-list', ['authorization']],
  ['/orders/webapi/v1/delivery-rating', ['authorization']],
  ['/orders/mobapi/v2/orders/details', ['authorization']],
  ['/orders/api/v1/payments', ['authorization']],
  ['/orders', withToken],

  ['/leads', [...withToken, 'country']],
  ['/delivery', withToken],
  ['/seller', withToken],
  ['/stores', withToken],
  ['/wallet', withToken],
  ['/location', deviceHeaders],
  ['/payments/gateway/v2/payfort/tokenization-update', deviceHeaders],
  ['/payments/gateway', []],
  ['/areas', []],
  ['/maps', []],
];

/** For preflight requests. Undefined if the service accepts all headers. */
export function getAllowedHeaders(path: string) {
  // `/customer/rest/x` stops at the first entry and gets no `referralcode`, while `/customer/x`
  // gets it from the second.
  const headers = acceptedHeaders.find(([start]) => path.startsWith(start))?.[1];
  // An empty list is truthy, so `/areas` still yields `content-type` alone; only a path without an
  // entry yields undefined.
  return headers && ['content-type', ...headers];
}
