/*
 * Maps each event name to the functions that send it, with the name and param changes for each
 * service built into them. `Analytics_Events` looks up the list and calls its functions one after
 * another with the same event, so the order within a list is the order of sending. `signout`
 * depends on this: marketing gets the event before `clearIdentity` is called. An empty list makes
 * an event known to the type checker without sending it. The keys have to equal the names that
 * loggers pass, as a name without an entry is sent nowhere.
 */
import { toAttribution } from './attribution';
import {
  clearIdentity,
  toMarketing,
  toMarketingWithLabel,
  withOrder,
  withImage,
  withProduct,
  withSearchTermOnly,
} from './marketing';
import {
  toAnalytics,
  toAnalyticsUnfiltered,
  toAnalyticsAsCustomEvent,
  withCampaign,
  withoutImage,
  withSearchTerm,
} from './productAnalytics';
import type { EventDestination } from './types';

/**
 * For events that keep their own name in all three services, such as `scan_products`. Many entries
 * share this one array, so changing it in place would change all of them; an event that needs a
 * different name or params gets a list of its own. Attribution still needs a token, either from
 * `attributionTokens` or from the caller’s `EventToken`.
 */
const allDestinations = [toAnalyticsUnfiltered, toMarketing(), toAttribution];

/** The destinations of each event, with its name and params there. */
export const events = {
  // App
  'App Launch': [toMarketing()],
  'App updated': [toMarketing()],
  app_att: allDestinations,
  AppTracking_OptIn: allDestinations,
  AppTracking_OptOut: allDestinations,
  AppPush_OptIn: allDestinations,
  AppPush_OptOut: allDestinations,
  Choose_Country: allDestinations,
  deffered_deeplink: [toAnalyticsUnfiltered, toMarketingWithLabel],
  Nav_Change_Via_External_Link: allDestinations,
  campaign: [toAnalytics('campaign_details', withCampaign), toMarketing(), toAttribution],

  // Screens
  Screen_View: [toAnalytics('screen_view'), toMarketing(), toAttribution],
  Screen_View_Complete: allDestinations,
  Screen_View_Error: [toAnalyticsUnfiltered, toMarketingWithLabel],
  custom_click: [toAnalyticsAsCustomEvent, toMarketing(), toAttribution],
  Promotions_Impressions: [toAnalytics('view_promotion'), toMarketingWithLabel],
  Promotion_Clicks: [toAnalytics('select_promotion'), toMarketing(), toAttribution],

  // Lists and search
  'category viewed': [toMarketing()],
  Product_Impressions: [toAnalytics('view_item_list'), toMarketing(), toAttribution],
  Product_Clicks: [toAnalytics('select_item'), toMarketing(), toAttribution],
  search: [toAnalytics('search'), toMarketing('Product Search', withSearchTermOnly), toAttribution],
  search_results: [
    toAnalytics('view_search_results', withSearchTerm),
    toMarketing('Product Search Results'),
    toAttribution,
  ],
  scan_products: allDestinations,

  // Products and wishlist
  Product_View_Item: [
    toAnalytics('view_item', withoutImage),
    toMarketing('Product View', withImage),
    toAttribution,
  ],
  product_not_found: allDestinations,
  Pdp_Share: [toAnalyticsAsCustomEvent, toMarketing('custom_click'), toAttribution],
  generate_lead: [toAnalyticsUnfiltered],
  Add_To_Wishlist: [
    toAnalytics('add_to_wishlist'),
    toMarketing('Add to Wishlist', withProduct),
    toAttribution,
  ],
  Remove_From_Wishlist: [
    toAnalyticsAsCustomEvent,
    toMarketing('Remove from Wishlist', withProduct),
    toAttribution,
  ],

  // Cart
  Add_To_Cart: [toAnalytics('add_to_cart'), toMarketing('Add To Cart', withProduct), toAttribution],
  Add_To_Cart_Error: [toAnalyticsAsCustomEvent],
  Remove_From_Cart: [
    toAnalytics('remove_from_cart'),
    toMarketing('Remove From Cart', withProduct),
    toAttribution,
  ],
  View_Cart: [toAnalytics('view_cart'), toMarketing('view_cart'), toAttribution],
  coupon_success: allDestinations,
  coupon_failure: allDestinations,

  // Checkout and order
  Checkout: [toAnalytics('begin_checkout'), toMarketing(), toAttribution],
  Add_shipping_information: [toAnalytics('add_shipping_info'), toMarketing(), toAttribution],
  Add_Payment_Info: [toAnalytics('add_payment_info'), toMarketing(), toAttribution],
  set_checkout_option: allDestinations,
  'Place Order': [toMarketing()],
  'Checkout Failed': [toMarketing()],
  Payment_Failed: allDestinations,
  Payment_User_Aborted: allDestinations,
  Purchase: [toAnalytics('purchase'), toMarketing('Product Purchase', withOrder), toAttribution],

  // Account and feedback
  Signup: [toAnalytics('sign_up'), toMarketing('signup'), toAttribution],
  Signup_Failed: allDestinations,
  Login: [toAnalytics('login'), toMarketing('signin'), toAttribution],
  signout: [toMarketing('sign_out'), clearIdentity],
  in_app_review: allDestinations,

  // Not sent anywhere yet
  Checkout_Payment_Failure: [],
  reviewSubmit: [],
  reviewClose: [],
} satisfies Record<string, EventDestination[]>;

/**
 * The union of the keys above, available because `satisfies` checks the object without widening
 * its type; annotating it as a `Record<string, …>` would make this plain `string`. A new event is
 * added by adding its key, and renaming one turns up the typed callers that still use the old
 * name.
 */
export type EventName = keyof typeof events;
