import { toAttribution } from './attribution';
import {
  clearIdentity,
  toMarketing,
  toMarketingTwiceNamed,
  withOrder,
  withPicture,
  withProduct,
  withTermAlone,
} from './marketing';
import {
  toAnalytics,
  toAnalyticsAsItIs,
  toAnalyticsByName,
  withCampaign,
  withoutPicture,
  withSearchTerm,
} from './productAnalytics';
import { eventTokens } from './tokens';
import type { Recipient } from './types';

const everyone = (token?: string) => [toAnalyticsAsItIs, toMarketing(), toAttribution(token)];

/**
 * Who hears of an event, and in which form. `toAttribution` takes the name that the event has in the
 * retailer's account there; an event without one goes by the `EventToken` of its caller.
 */
export const events = {
  // App
  'App Launch': [toMarketing()],
  'App updated': [toMarketing()],
  app_att: everyone('ujzde8'),
  AppTracking_OptIn: everyone('j08xui'),
  AppTracking_OptOut: everyone('6d39zz'),
  AppPush_OptIn: everyone('gxbeny'),
  AppPush_OptOut: everyone('jqwx4h'),
  Choose_Country: everyone('h5344t'),
  deffered_deeplink: [toAnalyticsAsItIs, toMarketingTwiceNamed],
  Nav_Change_Via_External_Link: everyone(),
  campaign: [toAnalytics('campaign_details', withCampaign), toMarketing(), toAttribution('pzz5fk')],

  // Screens
  Screen_View: [toAnalytics('screen_view'), toMarketing(), toAttribution('f10epf')],
  Screen_View_Complete: everyone('gxd6nc'),
  Screen_View_Error: [toAnalyticsAsItIs, toMarketingTwiceNamed],
  custom_click: [toAnalyticsByName, toMarketing(), toAttribution()],
  Promotions_Impressions: [toAnalytics('view_promotion'), toMarketingTwiceNamed],
  Promotion_Clicks: [
    toAnalytics('select_promotion'),
    toMarketing(),
    toAttribution(eventTokens.promotionClick),
  ],

  // Lists and search
  'category viewed': [toMarketing()],
  Product_Impressions: [toAnalytics('view_item_list'), toMarketing(), toAttribution('vdgaj8')],
  Product_Clicks: [toAnalytics('select_item'), toMarketing(), toAttribution('vdgaj8')],
  search: [
    toAnalytics('search'),
    toMarketing('Product Search', withTermAlone),
    toAttribution('4edt2s'),
  ],
  search_results: [
    toAnalytics('view_search_results', withSearchTerm),
    toMarketing('Product Search Results'),
    toAttribution('ywb3wk'),
  ],
  scan_products: everyone(),

  // Products and wishlist
  Product_View_Item: [
    toAnalytics('view_item', withoutPicture),
    toMarketing('Product View', withPicture),
    toAttribution('2z9ri1'),
  ],
  product_not_found: everyone(),
  Pdp_Share: [toAnalyticsByName, toMarketing('custom_click'), toAttribution()],
  generate_lead: [toAnalyticsAsItIs],
  Add_To_Wishlist: [
    toAnalytics('add_to_wishlist'),
    toMarketing('Add to Wishlist', withProduct),
    toAttribution('s0j8ht'),
  ],
  Remove_From_Wishlist: [
    toAnalyticsByName,
    toMarketing('Remove from Wishlist', withProduct),
    toAttribution(),
  ],

  // Cart
  Add_To_Cart: [
    toAnalytics('add_to_cart'),
    toMarketing('Add To Cart', withProduct),
    toAttribution('zdoc9i'),
  ],
  Add_To_Cart_Error: [toAnalyticsByName],
  Remove_From_Cart: [
    toAnalytics('remove_from_cart'),
    toMarketing('Remove From Cart', withProduct),
    toAttribution(),
  ],
  View_Cart: [toAnalytics('view_cart'), toMarketing('view_cart'), toAttribution('plpft7')],
  coupon_success: everyone('5v2seh'),
  coupon_failure: everyone('60kvj5'),

  // Checkout and order
  Checkout: [toAnalytics('begin_checkout'), toMarketing(), toAttribution('9lgmxg')],
  Add_shipping_information: [
    toAnalytics('add_shipping_info'),
    toMarketing(),
    toAttribution('jfljoo'),
  ],
  Add_Payment_Info: [toAnalytics('add_payment_info'), toMarketing(), toAttribution('h5dnsi')],
  set_checkout_option: everyone('9r0wyo'),
  'Place Order': [toMarketing()],
  'Checkout Failed': [toMarketing()],
  Payment_Failed: everyone('0ce9uv'),
  Payment_User_Aborted: everyone('w53efr'),
  Purchase: [
    toAnalytics('purchase'),
    toMarketing('Product Purchase', withOrder),
    toAttribution('91dhod'),
  ],

  // Account and feedback
  Signup: [toAnalytics('sign_up'), toMarketing('signup'), toAttribution('9edn58')],
  Signup_Failed: everyone(),
  Login: [toAnalytics('login'), toMarketing('signin'), toAttribution('1u33xt')],
  signout: [toMarketing('sign_out'), clearIdentity],
  in_app_review: everyone('a5lqsa'),

  // Told to nobody yet
  Checkout_Payment_Failure: [],
  reviewSubmit: [],
  reviewClose: [],
} satisfies Record<string, Recipient[]>;

export type EventName = keyof typeof events;
