/*
 * Serves the app's settings as a flat map of strings, kept as state for each shop. Payment methods
 * are nested data, so they are worked out for each country and stored as JSON text. The state's
 * initial values use a constant defined below them, so they can't be created until the module has
 * loaded.
 */
import { inEachCountry } from '../data/prices';
import { countries } from '../http/requestContext';
import { restService } from '../http/rest';
import { methodsIn, freePaymentMethod } from '../shop/cart/paymentMethods';
import { defineState } from '../shop/state';

/** All values are strings, including JSON. */
const remoteValues = defineState((): Record<string, string> => ({
  new_app_enabled: '1',
  countries: countries.join(),
  language: 'en,ar',
  in_app_review_enabled: '1',
  in_app_review_enabled_pdp: '0',
  showCouponCodeBelowPayment: '0',
  showCouponCodePlacementMyCart: 'belowCrossSell',
  showgiftCardBelowPayment: '1',
  showProductsInCheckoutScreen: '1',
  enableGeoInWebView: '1',
  videoCallFlag: '1',
  welcomeSignupBannerVersion: '1',
  paymentMethodOrder: JSON.stringify({ countries: paymentMethodsByCountry }),
}));

/**
 * Returns all values at once. The country of the request plays no part, so the app has to pick its
 * own entry from the payment methods.
 */
export const remoteConfigService = restService('remoteConfig', '/remote-config', {
  'GET /': ({ shop }) => remoteValues(shop),
});

/** The app shows only these payment methods, in this order. */
const paymentMethodsByCountry = inEachCountry((country) =>
  [...methodsIn(country), freePaymentMethod].map(({ code }) => ({ method: code, enabled: true })),
);
