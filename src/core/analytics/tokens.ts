/** What callers hand over as `EventToken`: the attribution service's names for their events. */
export const eventTokens = {
  click: 'f4qyhb',
  callBackClick: 'k8w2zt',
  promotionClick: 'p3nv7c',
  productList: 'h6xd9m',
  pushOptIn: 'r5jt2e',
  pushOptOut: 'w9bk4s',
  chooseCountry: 'm2gq8y',
};
