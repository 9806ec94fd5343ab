import { queueRecord } from '#/platform/collector';
import { device } from '#/platform/device';

/** Events that the analytics service defines, with fixed parameters. */
export type StandardEvent =
  | 'add_payment_info'
  | 'add_shipping_info'
  | 'add_to_cart'
  | 'add_to_wishlist'
  | 'begin_checkout'
  | 'campaign_details'
  | 'login'
  | 'purchase'
  | 'remove_from_cart'
  | 'screen_view'
  | 'search'
  | 'select_item'
  | 'select_promotion'
  | 'sign_up'
  | 'view_cart'
  | 'view_item'
  | 'view_item_list'
  | 'view_promotion'
  | 'view_search_results';

let isEnabled = false;

export const productAnalytics = {
  setEnabled(enabled: boolean) {
    isEnabled = enabled;
  },

  /** The analytics service’s ID for the installation. */
  appInstanceId: () => device.uniqueId(),

  logStandardEvent: (event: StandardEvent, params: object) => log({ event, known: true, params }),
  log: (event: string, params: object) => log({ event, params }),
};

function log(record: object) {
  if (isEnabled) queueRecord('analytics', record);
}
