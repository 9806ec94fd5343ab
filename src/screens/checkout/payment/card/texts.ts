import {
  COMPONENT_NAME_BANK_PROMOTION_COMPONENT,
  PAYMENT_METHOD_COMPONENT,
} from '#/core/constants/componentKeys';
import { SCREEN_NAME_CHECKOUT } from '#/core/constants/screens';
import { type ByCountry, useConfig, useTexts } from '#/core/settings';
import { useAppSelector } from '#/core/store';
import { getCardBin } from '#/screens/account/cards/savedCard';

const labels = {
  info: 'Card ending in {lastfour}',
  installmentSubTitle: 'Installment plans available',
  rememberCardHeader: 'Remember this card',

  /** The logo size by the bank’s English name. */
  emiIssuerLogo: {} as Partial<Record<string, { width: number; height: number }>>,
  installmentRateHeader: '{interestRate}% interest installment available',
  installmentTitle: '{numberOfInstallment} Months',
  perMonth: '/Month',
  interest: '{interestFee}% interest',
  fixed: '{currency} {interestFee} Fixed',
  plusProcessingFee: '+ {currency} {feeAmount} processing fee',
  plusProcessingFeeInPercentage: '+ {feeAmount}% processing fee',
  planDescription:
    'By clicking place order, I agree to pay my order with an EMI of {currencyCode} {amountPerMonth} per month for {noOfInstallments} months and one time fee of {currencyCode}{processingFeeAmount}',
  pre_TermsAndConditions: "I acknowledge that this EMI plan is subject to bank's",
  postTermsAndConditions: 'T&Cs',

  CardNumber: 'Card number',
  ExpiryDate: 'MM/YY',
  CVV: 'CVV',
  cardError: 'Please check the card number',
  expiryError: 'Please check the expiry date',
  cvvError: 'Please check the CVV',
};

const defaults = {
  payfortLabels: {} as Partial<typeof labels>,
  errors: {} as { cardError?: string; expiryError?: string; cvvError?: string },
  expiredLabel: 'Expired',
  addNewCardLabel: '+ Add New Card',
  saveCardLabel:
    'Velmora will securely store this card for a faster payment experience. Your CVV number will not be stored.',
};

export function useCardTexts() {
  const settingsKey = [SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT] as const;
  const { payfortLabels, errors, ...texts } = useTexts(
    ...settingsKey,
    defaults,
    'mobileAppSpecific',
  );
  return { ...texts, ...labels, ...payfortLabels, ...errors };
}

const defaultConfig = {
  validateCreditCard: false,
  enableCreditCardValidation: false,
  cvvLengthMap: { visa: 3, americanexpress: 4 } as Partial<Record<string, number>>,
  saveCardMobileAppV2: {} as ByCountry<boolean>,
};

/** Card options of the store’s country. */
export function useCardConfig() {
  const country = useAppSelector((state) => state.auth.country);
  const config = useConfig(SCREEN_NAME_CHECKOUT, PAYMENT_METHOD_COMPONENT, defaultConfig);
  return {
    ...config,
    canSaveCards: !!config.saveCardMobileAppV2[country],
    hasBlockedCards: country === 'om' && config.enableCreditCardValidation,
  };
}

const blockedCardTexts = {
  validationError: 'The card number provided is invalid. Please use a credit card.',
};
const blockedCardConfig = { cardValidationList: [] as (number | string)[] };

/** Returns a function that gives the error message for a blocked card number. */
export function useBlockedCardError() {
  const settingsKey = [SCREEN_NAME_CHECKOUT, COMPONENT_NAME_BANK_PROMOTION_COMPONENT] as const;
  const { validationError } = useTexts(...settingsKey, blockedCardTexts);
  const { cardValidationList } = useConfig(...settingsKey, blockedCardConfig);
  const { hasBlockedCards } = useCardConfig();
  return (cardNumber: string) => {
    const bin = hasBlockedCards && getCardBin(cardNumber);
    return bin && cardValidationList.map(String).includes(bin) ? validationError : undefined;
  };
}
