import { useForm } from '#/components';
import { reportClick } from '#/core/analytics';
import { getCardBin } from '#/screens/account/cards/savedCard';
import type { CardInput } from '#/services/payments/cards';

import { cardValidators } from './cardFormat';
import { useBlockedCardError, useCardConfig } from './texts';

const nothingTyped: CardInput = { number: '', expiry: '', cvc: '' };

/** A card being typed. `onSubmit` gets one whose three fields are right. */
export function useCardForm(
  onSubmit: (card: CardInput) => void,
  { cardError, expiryError, cvvError }: Record<'cardError' | 'expiryError' | 'cvvError', string>,
) {
  const words = { number: cardError, expiry: expiryError, cvc: cvvError };
  const { validateCreditCard } = useCardConfig();
  const blocked = useBlockedCardError();
  const isRight = (name: keyof CardInput) => (card: CardInput) =>
    cardValidators[name](card).isValid;

  const form = useForm<CardInput>(
    nothingTyped,
    ({ number }) => [
      // Without the switch the gateway judges the number.
      {
        name: 'number',
        requiredMessage: cardError,
        invalidMessage: cardError,
        isValid: (card) => !validateCreditCard || isRight('number')(card),
      },
      { name: 'number', invalidMessage: blocked(number), isValid: () => !blocked(number) },
      {
        name: 'expiry',
        requiredMessage: expiryError,
        invalidMessage: expiryError,
        isValid: isRight('expiry'),
      },
      { name: 'cvc', requiredMessage: cvvError, invalidMessage: cvvError, isValid: isRight('cvc') },
    ],
    { onSubmit },
  );
  const { values } = form;

  /** What is wrong already, whatever is typed next. */
  function mistakeIn(name: keyof CardInput) {
    if (name === 'number' && blocked(values.number)) return blocked(values.number);
    return cardValidators[name](values).isPotentiallyValid ? undefined : words[name];
  }
  return {
    ...form,
    submit() {
      const { isValid } = cardValidators.number(values);
      if (!values.number || (validateCreditCard && !isValid)) reportRefused(values);
      form.submit();
    },
    bin: getCardBin(values.number),
    isComplete: Object.values(cardValidators).every((check) => check(values).isValid),
    field(name: keyof CardInput, clean?: (text: string) => string) {
      const field = form.field(name, clean);
      return { ...field, errorMessage: field.errorMessage ?? mistakeIn(name) };
    },
  };
}

/** Tells analytics of a press with a card number that is none. */
function reportRefused(card: CardInput) {
  const { isValid, isPotentiallyValid } = cardValidators.number(card);
  const begun = isPotentiallyValid ? 'incomplete' : 'invalid';
  reportClick('invalid_credit_card_entered', {
    is_empty: !card.number,
    valid_status: isValid ? 'valid' : begun,
  });
}

export type CardForm = ReturnType<typeof useCardForm>;
