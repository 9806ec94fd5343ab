import { useEffect } from 'react';

import { discardDraft, useDraft, useForm } from '#/components';
import { reportClick } from '#/core/analytics';
import { getCardBin } from '#/screens/account/cards/savedCard';
import type { CardInput } from '#/services/payments/cards';

import { cardValidators, normalizeExpiry } from './cardFormat';
import { useBlockedCardError, useCardConfig } from './texts';

const emptyCard = { number: '', expiry: '', cvc: '', shouldSave: false };

const DRAFT_KEY = 'card';
const SELECTION_DRAFT_KEY = 'selected card';

/** Keeps the card details in memory while the form is hidden, but only until the screen closes. */
export const useDiscardCardOnClose = () =>
  useEffect(() => () => [DRAFT_KEY, SELECTION_DRAFT_KEY].forEach(discardDraft), []);

/** The ID of the selected saved card, which is also kept. */
export const useSelectedCard = () => useDraft<string | undefined>(SELECTION_DRAFT_KEY, undefined);

/** The card form. `onSubmit` is only called with a valid card. */
export function useCardForm(
  onSubmit: (card: CardInput) => void,
  { cardError, expiryError, cvvError }: Record<'cardError' | 'expiryError' | 'cvvError', string>,
) {
  const errorMessages = { number: cardError, expiry: expiryError, cvc: cvvError };
  const { validateCreditCard } = useCardConfig();
  const getBlockedCardError = useBlockedCardError();
  const isFieldValid = (name: keyof CardInput) => (card: CardInput) =>
    cardValidators[name](card).isValid;

  const form = useForm(
    emptyCard,
    ({ number }) => [
      // Unless validation is enabled, the gateway validates the number.
      {
        name: 'number',
        requiredMessage: cardError,
        invalidMessage: cardError,
        isValid: (card) => !validateCreditCard || isFieldValid('number')(card),
      },
      {
        name: 'number',
        invalidMessage: getBlockedCardError(number),
        isValid: () => !getBlockedCardError(number),
      },
      {
        name: 'expiry',
        normalize: normalizeExpiry,
        requiredMessage: expiryError,
        invalidMessage: expiryError,
        isValid: isFieldValid('expiry'),
      },
      {
        name: 'cvc',
        requiredMessage: cvvError,
        invalidMessage: cvvError,
        isValid: isFieldValid('cvc'),
      },
    ],
    { onSubmit, draftKey: DRAFT_KEY },
  );
  const { values } = form;

  /** Errors that further input can’t fix, shown while typing. */
  function getInputError(name: keyof CardInput) {
    if (name === 'number' && getBlockedCardError(values.number))
      return getBlockedCardError(values.number);
    return cardValidators[name](values).isPotentiallyValid ? undefined : errorMessages[name];
  }
  return {
    ...form,
    submit() {
      const { isValid } = cardValidators.number(values);
      if (!values.number || (validateCreditCard && !isValid)) reportInvalidCard(values);
      form.submit();
    },
    bin: getCardBin(values.number),
    isComplete: Object.values(cardValidators).every((check) => check(values).isValid),
    field(name: keyof CardInput, normalize?: (text: string) => string) {
      const field = form.field(name, normalize);
      return { ...field, errorMessage: field.errorMessage ?? getInputError(name) };
    },
  };
}

function reportInvalidCard(card: CardInput) {
  const { isValid, isPotentiallyValid } = cardValidators.number(card);
  const partialStatus = isPotentiallyValid ? 'incomplete' : 'invalid';
  reportClick('invalid_credit_card_entered', {
    is_empty: !card.number,
    valid_status: isValid ? 'valid' : partialStatus,
  });
}

export type CardForm = ReturnType<typeof useCardForm>;
