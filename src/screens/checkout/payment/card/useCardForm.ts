import { useForm } from '#/components';
import { reportClick } from '#/core/analytics';
import { binOf } from '#/screens/account/cards/savedCard';
import type { TypedCard } from '#/services/payments/cards';

import { checks } from './entry';
import { useBlockedCards, useCardSwitches } from './texts';

const nothingTyped: TypedCard = { number: '', expiry: '', cvc: '' };

/** A card being typed. `onSubmit` gets one whose three fields are right. */
export function useCardForm(
  onSubmit: (card: TypedCard) => void,
  { cardError, expiryError, cvvError }: Record<'cardError' | 'expiryError' | 'cvvError', string>,
) {
  const words = { number: cardError, expiry: expiryError, cvc: cvvError };
  const { validateCreditCard } = useCardSwitches();
  const blocked = useBlockedCards();
  const isRight = (name: keyof TypedCard) => (card: TypedCard) => checks[name](card).isValid;

  const form = useForm<TypedCard>(
    nothingTyped,
    ({ number }) => [
      // Without the switch the gateway judges the number.
      {
        name: 'number',
        empty: cardError,
        invalid: cardError,
        isRight: (card) => !validateCreditCard || isRight('number')(card),
      },
      { name: 'number', invalid: blocked(number), isRight: () => !blocked(number) },
      { name: 'expiry', empty: expiryError, invalid: expiryError, isRight: isRight('expiry') },
      { name: 'cvc', empty: cvvError, invalid: cvvError, isRight: isRight('cvc') },
    ],
    { onSubmit },
  );
  const { values } = form;

  /** What is wrong already, whatever is typed next. */
  function mistakeIn(name: keyof TypedCard) {
    if (name === 'number' && blocked(values.number)) return blocked(values.number);
    return checks[name](values).isPotentiallyValid ? undefined : words[name];
  }
  return {
    ...form,
    submit() {
      const { isValid } = checks.number(values);
      if (!values.number || (validateCreditCard && !isValid)) reportRefused(values);
      form.submit();
    },
    bin: binOf(values.number),
    isComplete: Object.values(checks).every((check) => check(values).isValid),
    field(name: keyof TypedCard, clean?: (text: string) => string) {
      const field = form.field(name, clean);
      return { ...field, errorMessage: field.errorMessage ?? mistakeIn(name) };
    },
  };
}

/** Tells analytics of a press with a card number that is none. */
function reportRefused(card: TypedCard) {
  const { isValid, isPotentiallyValid } = checks.number(card);
  const begun = isPotentiallyValid ? 'incomplete' : 'invalid';
  reportClick('invalid_credit_card_entered', {
    is_empty: !card.number,
    valid_status: isValid ? 'valid' : begun,
  });
}

export type CardForm = ReturnType<typeof useCardForm>;
