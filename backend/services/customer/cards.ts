/*
 * Lists, saves and deletes the payment cards of the current customer. Saving and deleting replace
 * the customer's array of cards, and cardsOf turns it into the reply for the country of the
 * request. A card is recognised by its token when saved, but by its ID when deleted.
 */
import type { introspection_types as Types } from '#/core/graphql/generated/customer';

import { text } from '../../data/text';
import type { RequestContext } from '../../http/requestContext';
import type { Resolvers, SchemaType } from '../../http/graphql';
import { newId, requireCustomer } from '../../shop/customers';
import { ApiError } from '../../shop/state';
import type { Card } from '../../shop/types';
import { cardsOf } from './records';

type Input<Name extends keyof Types> = { input: SchemaType<Types, Name> };

export const cards = {
  getCustomerCards: (_: unknown, context: RequestContext) =>
    cardsOf(requireCustomer(context), context.country),

  updateCustomerCards({ input }: Input<'CustomerCardInfoInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const { cardToken, cardNo, cardHolderName, cardExpiry } = input;
    if (!cardToken || !cardNo)
      throw new ApiError(text('We couldn’t save this card.', 'لا يمكن حفظ هذه البطاقة.'));
    // The number is stored with its first six and last four digits: "1234567890123456" becomes
    // "123456******3456". There are six asterisks whatever the length of the number.
    const card: Card = {
      _id: newId(),
      country: context.country,
      holder: cardHolderName ?? '',
      maskedNumber: cardNo.replace(/^(\d{6}).*(\d{4})$/, '$1******$2'),
      expiry: cardExpiry ?? '',
      token: cardToken,
    };
    // The newest card comes first. Saving a token again replaces the earlier card instead of
    // adding a duplicate, and gives it a new ID.
    customer.cards = [card, ...customer.cards.filter(({ token }) => token !== cardToken)];
    return cardsOf(customer, context.country);
  },

  deleteCustomerCards({ input }: Input<'deleteCustomerCardInput'>, context: RequestContext) {
    const customer = requireCustomer(context);
    const remaining = customer.cards.filter(({ _id }) => _id !== input.cardId);
    // A shorter list means that a card was removed. An unknown ID isn't an error here: the list
    // stays the same and the reply has success set to false.
    const success = remaining.length < customer.cards.length;
    customer.cards = remaining;
    const message = success ? cardDeleted : cardNotFound;
    return { success, message: message[context.language] };
  },
} satisfies Resolvers<Types>['Mutation'];

const cardDeleted = text('The card has been deleted.', 'حُذفت البطاقة.');
const cardNotFound = text('We couldn’t find this card.', 'لم نعثر على هذه البطاقة.');
