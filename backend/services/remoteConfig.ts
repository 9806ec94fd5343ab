import { restService } from '../frame/rest';
import { part } from '../shop/state';
import type { Country } from '../shop/types';

/** Every value is a text, records too. */
const remoteValues = part((): Record<string, string> => ({
  new_app_enabled: '1',
  countries: 'ae,qa,bh,om',
  language: 'en,ar',
  in_app_review_enabled: '1',
  in_app_review_enabled_pdp: '0',
  showCouponCodeBelowPayment: '0',
  showCouponCodePlacementMyCart: 'belowCrossSell',
  showgiftCardBelowPayment: '1',
  showProductsInCheckoutScreen: '0',
  enableGeoInWebView: '1',
  videoCallFlag: '0',
  welcomeSignupBannerVersion: '1',
  paymentMethodOrder: JSON.stringify({ countries: inOrder }),
}));

export const remoteConfigService = restService('remoteConfig', '/remote-config', {
  'GET /': ({ shop }) => remoteValues(shop),
});

const offered = (...methods: string[]) => methods.map((method) => ({ method, enabled: true }));

/** Cash at the door is taken in every country. */
const inOrder: Record<Country, { method: string; enabled: boolean }[]> = {
  ae: offered('tabby', 'payfort', 'cashew', 'apple_pay', 'tamara', 'cashondelivery', 'free'),
  bh: offered('tap', 'cashondelivery', 'free', 'checkout'),
  qa: offered('tap', 'cashondelivery', 'spotiipay', 'free'),
  om: offered('oman_net', 'tap', 'cashondelivery', 'free', 'checkout'),
};
