/*
 * Puts together the settings of checkout, store collection and order confirmation when the module
 * loads. Addresses grow from one gateway prefix through small string helpers, and the payments
 * object is both spread into the payment configuration and read for its log endpoint. Figures that
 * vary by country are computed by handing functions to inEachCountry, so charges and bank offers
 * follow the same payment method rules as the cart code they are imported from. The helpers are
 * constants used during loading, so they must stay above the objects that call them.
 */
import { forEveryCountry } from '#/core/constants/countries';

import { countries } from '../../http/requestContext';
import { findMethod, hasBankOffers } from '../../shop/cart/paymentMethods';
import type { Country } from '../../shop/types';
import { inEachCountry } from '../prices';
import { text } from '../text';
import { enabledInAllCountries, perCountry } from './screen';
import type { Screen } from './screen';

/**
 * The braces have no dollar sign, so {shop} remains a literal placeholder in whatever is built
 * from this prefix: `${gateway}/tokenization` becomes {shop}/payments/tokenization.
 */
const gateway = '{shop}/payments';

/** Endpoints and credentials of the payment gateway. */
export const payments = {
  payfortTokenizationUrl: `${gateway}/tokenization`,
  payfortTokenizationReturnUrl: `{website}/payfort/payment/tokenization/success`,
  payfortPurchaseUrlV2: `${gateway}/gateway/v2/payfort/purchase`,
  payfortSignatureEndpoint: `${gateway}/gateway/payfortsignature`,
  payfortGetInstallmentsApi: `${gateway}/gateway/installments/list`,
  orderLogsApiEndpoint: `${gateway}/gateway/logs/push`,
  payfortAccessCode: 'local-access-code',
  payfortMerchantIdentifier: 'local-merchant',

  payfortApplePayPurchaseUrl: `${gateway}/payfort/purchase`,
  payfortApplePayMerchantIdentifier: 'local-merchant',
  applePayMerchantIdentifier: 'merchant.com.velmorahome.shop',
  payfortApplePayAccessCode: 'local-wallet-code',
  payfortApplePayRequestPhrase: 'local-request-phrase',
  payfortApplePayResponsePhrase: 'local-response-phrase',
};

/**
 * Yields 0 when the method is not found, has no charge table or has no entry for the country.
 * Because ?? replaces only null and undefined, a charge set to 0 is kept as it is. The amount is
 * read once per country while checkout is being built, not again for each order.
 */
const cashCharge = (country: Country) => ({
  value: findMethod('cashondelivery')?.charge?.[country] ?? 0,
});

const icon = (name: string) => `{shop}/media/icons/${name}.svg`;
/**
 * Card and provider logos live under the payment gateway, unlike the general icons above, so the
 * two helpers are not interchangeable.
 */
const brand = (name: string) => `${gateway}/brands/${name}.svg`;

/** Icons on the left of each payment method, and provider logos on the right. */
const paymentIcons = {
  tap: icon('card'),
  checkout: icon('card'),
  oman_net: icon('card'),
  benefit: icon('card'),
  cashOnDelivary: icon('cash'),
  tabby: icon('pay-later'),
  tamaraLeft: icon('pay-later'),
  cashew: icon('pay-later'),
  right: { tabby: brand('tabby'), tamara: brand('tamara'), cashew: brand('cashew') },
};

/**
 * The ae entry follows the forEveryCountry spread so that it wins over an ae key from there, and
 * it repeats payments because a later key replaces the whole object instead of merging with it.
 * Button keys read against their wording: cancel says 'Continue payment' and OK says 'Cancel
 * payment', which fits the question whether to cancel the payment. Card logo names come from the
 * id in lower case without its space; replace with a string removes only the first one, so a
 * three-word name would keep a space in its file name.
 */
export const checkout: Screen = {
  'Checkout Delivery': {
    english: {
      scheduledBetween: ' Scheduled for {date}, {time}',
      pickADeliveryTime: 'Please select a convenient delivery time',
      yourOrderContains:
        'Your items ship from different locations. Don’t worry: you’ll receive them all, and you can track each delivery in My Account.',
      progressingLabel: '{current} of {total} time slots chosen',
      whyWouldIReceive: 'Why is my order arriving in several deliveries?',
    },
    config: { isMobileEnabled: true, enabledCountriesV2: countries },
  },
  'Assembly charges': {
    english: {
      howApplies: 'How assembly charges apply',
      freeAssemblyAvailable: 'Free assembly and installation',
      freeAssemblyDescription: 'We’ll assemble and install your order for free',
      footNote: 'We’ll assemble or install your items within 48 hours of delivery',
    },
    config: {
      assemblyChargesEnabledV3: true,
      showAssemblyChargeInOrderSummaryV3: true,
      enableFootNote: true,
    },
  },
  'Payment Method Component': {
    english: {
      clickAndCollectDays: 'Ready in 1 to 2 days ',
      cancel: 'Continue payment',
      OK: 'Cancel payment',
      checkoutPaymentInvalidCvv: 'Invalid CVV',
      payfortLabels: {
        installmentSubTitle: 'Instalment plans available',
        installmentRateHeader: 'Monthly instalments from {interestRate}% interest',
        installmentTitle: '{numberOfInstallment} months',
        perMonth: '/month',
        fixed: '{currency} {interestFee} fixed interest',
        planDescription:
          'By placing this order, I agree to pay {currencyCode} {amountPerMonth} a month for {noOfInstallments} months, plus a one-time fee of {currencyCode}{processingFeeAmount}.',
        pre_TermsAndConditions: 'These instalments are subject to the',
        postTermsAndConditions: "bank's terms",
      },
    },
    texts: {
      codMessage: text(
        'Cash on delivery charge: {currency} {amount}',
        'الدفع نقداً يكلف {amount} {currency}',
      ),
      acceptedCardIcons: ['Visa', 'Mastercard', 'American Express'].map((id) => ({
        id,
        icon: brand(id.replace(' ', '').toLowerCase()),
      })),
      icons: paymentIcons,
    },
    config: {
      codCharge: perCountry({}, inEachCountry(cashCharge)),
      ipCheckUrl: `${gateway}/ip`,
      saveCardMobileAppV2: enabledInAllCountries,
      cardPromotionConfigApp: inEachCountry(hasBankOffers),
      validateCreditCard: true,
      vlPaymentBaseUrl: `${gateway}/gateway`,
      orderLogsApiEndpoint: payments.orderLogsApiEndpoint,
      omanNetV2PurcahseUrl: `${gateway}/omannetV2/index.html`,
      benefitPurcahseUrl: `${gateway}/benefit/index.html`,
      ...forEveryCountry(payments),
      ae: { ...payments, installmentsAvailable: true, installmentMinAmount: 500 },
    },
  },
  'Checkout Place Order Component': {
    english: {
      walletBalanceDesc: 'Available to spend',
      expireOn: 'Expires on',
      emptyDesc: 'Your wallet transactions will appear here.',
    },
    texts: {
      descriptionHeader: text('Your balance and transactions', 'رصيدك وحركاته'),
    },
  },
  'Bank Promotion Component': {},
  'Payment Declined Toast': {
    english: {
      confirmPaymentDescription: 'Do you want to cancel the payment?',
    },
  },
  'Payment Processing Modal': {
    texts: {
      description: text('Please don’t close the app', 'يرجى عدم إغلاق التطبيق'),
    },
  },
  'Google Map Component': {
    config: {
      defaultLocations: {
        ae: { latitude: 25.2048, longitude: 55.2708 },
        bh: { latitude: 26.2235, longitude: 50.5876 },
        qa: { latitude: 25.324, longitude: 51.53 },
        om: { latitude: 23.592, longitude: 58.425 },
      } satisfies Record<Country, unknown>,
    },
  },
};

/**
 * The waiting time of 1 to 2 days is also stated by clickAndCollectDays in the payment settings,
 * so change both together, along with the Arabic text.
 */
export const clickAndCollect: Screen = {
  'Click And Collect Data': {
    texts: {
      collectMsg: text('Ready in 1 to 2 days', 'جاهز خلال يوم إلى يومين'),
      contactInfoInstruction: text(
        'Please bring a photo ID to the store.',
        'يرجى إحضار بطاقة هوية إلى المتجر.',
      ),
    },
  },
};

/**
 * Despite its key, setInstallmentLabel is about installing the goods, not about paying in
 * instalments, and it belongs with enableInstallationButton.
 */
export const orderConfirmation: Screen = {
  'Order Confirmation Data': {
    english: {
      arrivedBy: 'Arrives on',
      shipOrderSoon: 'We will ship your order in multiple deliveries',
      companyInfoMobile: 'Company Info',
      companyName: 'Company Name',
      setInstallmentLabel: 'Set installation date',
      shippingAddress: 'Delivery address',
      paymentMethod: 'Payment',
    },
    config: { enableInstallationButton: true },
  },
};
