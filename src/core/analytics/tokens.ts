/** What the attribution service calls our events, in the retailer's account there. */
export const ATTRIBUTION_EVENT_TOKEN_MAPPING: Partial<Record<string, string>> = {
  app_att: 'ujzde8',
  Screen_View_Complete: 'gxd6nc',
  Screen_View: 'f10epf',
  Purchase: '91dhod',
  Add_To_Cart: 'zdoc9i',
  Add_To_Wishlist: 's0j8ht',
  Checkout: '9lgmxg',
  Signup: '9edn58',
  Login: '1u33xt',
  View_Cart: 'plpft7',
  coupon_success: '5v2seh',
  coupon_failure: '60kvj5',
  Payment_Failed: '0ce9uv',
  Payment_User_Aborted: 'w53efr',
  search: '4edt2s',
  search_results: 'ywb3wk',
  Add_Payment_Info: 'h5dnsi',
  campaign: 'pzz5fk',
  Product_View_Item: '2z9ri1',
  set_checkout_option: '9r0wyo',
  Add_shipping_information: 'jfljoo',
  in_app_review: 'a5lqsa',
  AppTracking_OptIn: 'j08xui',
  AppTracking_OptOut: '6d39zz',
};

/**
 * Names for single purposes of an event, such as one kind of click. Callers pass them as
 * `EventToken`.
 */
export const eventTokens = {
  click: 'f4qyhb',
  callBackClick: 'zzg4zd',
  promotionClick: 'men2kh',
  productList: 'vdgaj8',
  pushOptIn: 'gxbeny',
  pushOptOut: 'jqwx4h',
  chooseCountry: 'h5344t',
};
