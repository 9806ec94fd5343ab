import { PAYMENT_METHOD_COMPONENT, PLACE_ORDER } from '#/core/constants/componentKeys';
import { forEveryCountry } from '#/core/constants/countries';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';

const defaults = {
  shippingChargeswarningMessage: 'Shipping charges may apply according to your payment selection',
  change: 'Change',
  collectionStore: 'Collection Store',
  clickAndCollectDays: 'Collect in store from 1 - 2 days ',
  receiverInfo: 'Receiver Information',
  editLabel: 'Edit',
  shipTo: 'Ship To',
  youOrderSummary: 'Your Order Summary',
  noPaymentMethodSelect: 'Select payment method',
};
export const useCheckoutTexts = () =>
  useTexts(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaults);

const allCountries: ByCountry<boolean> = forEveryCountry(true);
const defaultConfig = {
  showShippingChargeWarning: false,
  enableVelmoraWallet: true,
  couponCodeConfigCheckout: allCountries,
  giftCardConfigsCheckout: allCountries,
  doNotNavigateToCartIfPlaceOrderUnsuccessFull: false,
};
export const useCheckoutConfig = () =>
  useConfig(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaultConfig);

const placeOrderDefaults = { header: 'Total', subLabel: 'You saved', buttonLabel: 'PLACE ORDER' };
export const usePlaceOrderTexts = () =>
  useTexts(SCREEN_NAME_CHECKOUT, PLACE_ORDER, placeOrderDefaults);
